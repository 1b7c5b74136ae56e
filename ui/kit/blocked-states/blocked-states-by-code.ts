/*
 * Turns a failure's code, and what its detail tells, into the title, text, actions and support
 * offer that take the place of content. A map holds a rule for each known code;
 * blockedStateForCode runs it, and a rule may still decline with null. A failed load goes through
 * blockedStateForError, which lets transient codes pass first, then tries the rule, then uses the
 * failure's own message. blockedStateOrForbidden falls back to the FORBIDDEN state instead, so its
 * callers get a state for any code.
 */
import { messageEntryOrUnknown } from '@/shared/contracts/failures/error-messages'
import { formatBusinessDateTime } from '@/ui/core/dates/date-texts'
import { parseContentQuotaDetail } from '@/ui/core/failures/content-quota'
import { errorDetailObject } from '@/ui/core/failures/error-detail'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import type { BlockedState, BlockedStateAction, CopyableField } from './blocked-state'
import { contentQuotaState } from './content-quota-state'

/** What is known of the failure besides its code. */
export interface BlockedStateContext {
  /** When the refusal ends. */
  readonly resumeAt?: string | null | undefined
  /**
   * Data of unknown shape: the rules read it through errorDetailObject or parseContentQuotaDetail
   * and must expect fields to be missing.
   */
  readonly detail?: unknown
  /** For an account that unlocks by itself. */
  readonly lockSecondsRemaining?: number | null | undefined
  /**
   * Only the ACCOUNT_MERGED rule reads this and `suggestion`; the rules built on messageState take
   * their words from the message table.
   */
  readonly userMessage?: string | undefined
  readonly suggestion?: string | undefined
  /** The book that was asked for. */
  readonly bookName?: string | null | undefined
}

/** The surface keeps its content: these pass by themselves. */
export const TRANSIENT_BLOCK_CODES: ReadonlySet<string> = new Set([
  'NETWORK_OFFLINE',
  'NETWORK_TIMEOUT',
  'SERVER_UNREACHABLE',
  'INTERNAL_SERVER_ERROR',
  'BAD_GATEWAY',
  'SERVICE_UNAVAILABLE',
  'GATEWAY_TIMEOUT',
])

/**
 * Blank text counts as absent, so `??` can move on to the next candidate; filled text comes back
 * untrimmed.
 */
const filledText = (value: unknown): string | null =>
  typeof value === 'string' && value.trim() !== '' ? value : null

const resumeText = (resumeAt: string | null | undefined) =>
  formatBusinessDateTime(resumeAt, { minutes: true })

function supportState(
  title: string,
  description: string | undefined,
  ...actions: readonly BlockedStateAction[]
): BlockedState {
  return { title, description, actions, showSupportContact: true }
}

/**
 * The code is passed too, so that one rule can serve several entries. Null means that this context
 * needs no cover although the code is in the map.
 */
type StateRule = (context: BlockedStateContext, code: string) => BlockedState | null

/** The words of the message table. */
function messageState(code: string, ...actions: readonly BlockedStateAction[]): BlockedState {
  const { userMessage, suggestion } = messageEntryOrUnknown(code)
  return supportState(userMessage, suggestion, ...actions)
}

const inOwnWords: StateRule = (_, code) => messageState(code)
const withExport: StateRule = (_, code) => messageState(code, 'export-diagnostics')
/**
 * The default keeps a missing suggestion from being printed as "undefined" before the added
 * sentence. Both codes with this rule are transient, so it serves callers that ask by code, not
 * blockedStateForError.
 */
const withRetry: StateRule = (_, code) => {
  const { title, description = '' } = messageState(code)
  return supportState(title, `${description}多次重试仍不行，可以联系客服。`, 'retry')
}

/** The id under which support finds the case. */
function appealField(detail: unknown): readonly CopyableField[] | undefined {
  // A missing or blank code gives no field at all, rather than a label with nothing to copy.
  const appealCode = filledText(errorDetailObject(detail)?.appeal_code)
  return appealCode ? [{ label: '反馈编号', value: appealCode }] : undefined
}

function suspendedState({ detail }: BlockedStateContext): BlockedState {
  const { resume_at, restricted_until } = errorDetailObject(detail) ?? {}
  // `resume_at` wins, but a blank one such as ' ' gives way to `restricted_until`.
  const resumeTime = resumeText(filledText(resume_at) ?? filledText(restricted_until))
  // An empty time passes through `&&` unchanged and leaves this sentence out. The template below
  // would spell out a null as text, so "no time" has to arrive here as an empty string.
  const resumption = resumeTime && `${resumeTime} 后自动恢复。`
  return {
    ...supportState(
      '内容读取已暂停',
      `这个账号的内容读取暂时停用。${resumption}学习进度已保留，复制反馈编号后联系客服核实。`,
    ),
    copyableFields: appealField(detail),
  }
}

function mergedState({ detail, userMessage = '', suggestion = '' }: BlockedStateContext): BlockedState {
  const survivor = errorDetailObject(errorDetailObject(detail)?.survivor)
  const email = filledText(survivor?.email)
  const description = `${email ? `用 ${email} 登录。` : ''}${suggestion}`
  return supportState(userMessage, description || undefined, 'acknowledge')
}

/**
 * Reads `resumeAt`, not the detail: a caller that passes only a detail gets the wording without a
 * time.
 */
function rateLimitedState({ resumeAt }: BlockedStateContext): BlockedState {
  const resumeTime = resumeText(resumeAt)
  return {
    title: '内容读取较频繁',
    description: `${resumeTime ? `${resumeTime} 后` : '稍后'}可以继续，学习进度已保留。`,
    actions: [],
    showSupportContact: false,
  }
}

/** The failures that cover a surface, each with the state it gives. */
const statesByCode = new Map<string, StateRule>([
  [
    'CONTENT_BOOK_REQUIRED',
    () => ({
      title: '需要先选择一本词书',
      description: '选好词书后才能打开这里的内容。',
      actions: ['select-book'],
      showSupportContact: false,
    }),
  ],
  [
    'BOOK_NOT_RELEASED',
    ({ bookName }) => ({
      title: `${bookName ? `「${bookName}」` : '这本词书'}还没有上线`,
      actions: ['select-book'],
      showSupportContact: false,
    }),
  ],
  ['CONTENT_ACCESS_SUSPENDED', suspendedState],
  [
    'CONTENT_ACCESS_WARNING',
    ({ detail }) => ({
      ...supportState('内容读取异常提醒', '这个账号有一次异常的内容读取已被记录，内容仍然可以继续使用。'),
      copyableFields: appealField(detail),
    }),
  ],
  [
    'ACCOUNT_LOCKED',
    // With time left to count down, the failure's own words say so.
    ({ lockSecondsRemaining }) =>
      typeof lockSecondsRemaining === 'number'
        ? null
        : supportState('账号已被锁定', '联系客服解除锁定后可以继续登录。'),
  ],
  ['ACCOUNT_MERGED', mergedState],
  ['CONTENT_EXPORT_RATE_LIMITED', rateLimitedState],
  [
    'CONTENT_NEW_QUOTA_EXCEEDED',
    ({ detail, resumeAt }) => contentQuotaState(parseContentQuotaDetail(detail) ?? resumeAt),
  ],
  ['FORBIDDEN', () => supportState('这个账号没有访问权限', '这个账号不能打开这里的内容。')],
  ['PLATFORM_BAN', () => supportState('账号已封禁', '这个账号在封禁期间不能继续学习。')],
  [
    'PHONE_ALREADY_REGISTERED',
    () => supportState('该手机号已注册', '用注册时的邮箱登录。忘记邮箱时联系客服核对身份。', 'go-login'),
  ],
  ['DEVICE_ID_UNAVAILABLE', withExport],
  ['SIGNATURE_MODULE_UNAVAILABLE', withExport],
  ['SERVER_UNREACHABLE', withRetry],
  ['NETWORK_TIMEOUT', withRetry],
  ['LOCAL_CLOCK_SKEW_EXCESSIVE', inOwnWords],
  ['INTERNAL_SERVER_ERROR', inOwnWords],
  ['BAD_GATEWAY', inOwnWords],
  ['SERVICE_UNAVAILABLE', inOwnWords],
  ['GATEWAY_TIMEOUT', inOwnWords],
  ['UNKNOWN_ERROR', inOwnWords],
  ['REQUEST_SIGNATURE_INVALID', inOwnWords],
])

/** The state that a failure's code stands for; null for a failure that covers nothing. */
export function blockedStateForCode(code: string, context: BlockedStateContext = {}): BlockedState | null {
  // A Map finds nothing for a code such as 'toString', where a plain object would return an
  // inherited method.
  return statesByCode.get(code)?.(context, code) ?? null
}

/** Whether a failure with this code covers the surface that it left without content, in words of its own. */
export function isBlockedStateCode(code: string): boolean {
  // Looks at the code alone and doesn't run the rule, so ACCOUNT_LOCKED counts even where a
  // countdown makes its rule return null.
  return statesByCode.has(code) && !TRANSIENT_BLOCK_CODES.has(code)
}

export const UNKNOWN_BLOCKED_STATE: BlockedState = messageState('UNKNOWN_ERROR')

export function blockedStateOrForbidden(code: string, context?: BlockedStateContext): BlockedState {
  // NOT_FOUND, for example, has no rule and shows the FORBIDDEN state. That rule has no
  // conditions; the last fallback satisfies the type, since blockedStateForCode may return null.
  return blockedStateForCode(code, context) ?? blockedStateForCode('FORBIDDEN') ?? UNKNOWN_BLOCKED_STATE
}

/**
 * Checks only that the value is a string; blank or unreadable times are left to the date
 * formatters.
 */
export function resumeAtFromDetail(rawDetail: unknown): string | null {
  const resumeAt = errorDetailObject(rawDetail)?.resume_at
  return typeof resumeAt === 'string' ? resumeAt : null
}

/** The failure in its own words. */
export function blockedStateFromMessage({ userMessage, suggestion }: NormalizedError): BlockedState {
  return supportState(userMessage, suggestion)
}

/** What covers the surface whose content failed to load; null when it keeps what it has. */
export function blockedStateForError(
  failure: NormalizedError,
  { bookName }: Pick<BlockedStateContext, 'bookName'> = {},
): BlockedState | null {
  const { code, rawDetail: detail, userMessage, suggestion } = failure
  // Has to come before the lookup: codes such as NETWORK_TIMEOUT also have a rule, which would
  // otherwise cover content that is still there.
  if (TRANSIENT_BLOCK_CODES.has(code)) return null
  const resumeAt = resumeAtFromDetail(detail)
  // `lockSecondsRemaining` isn't passed on, so ACCOUNT_LOCKED gives its contact-support state
  // here. A code without a rule, or a rule that returns null, ends in the failure's own message.
  return (
    blockedStateForCode(code, { resumeAt, detail, userMessage, suggestion, bookName }) ??
    blockedStateFromMessage(failure)
  )
}
