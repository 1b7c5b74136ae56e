/*
 * Maps error codes to what a learner reads and how it is shown. Codes that have a client failure
 * kind take severity, display and retry from that kind through messageEntryForKindCode, so only
 * their wording is set here; the others state everything themselves. The tables are built once on
 * import and merged into ERROR_MESSAGES. Look-ups try a screen's own table first, then the merged
 * one, and messageEntryOrUnknown ends with the general entry.
 */
import { type DisplayStrategy, dispositionForCode, type FailureSeverity } from './client-failure-kinds'
import { faultRecordedPhrase } from './recorded-phrase'
import { BUILT_REPORTING_DSN } from './reporting-endpoint'

/** What a learner reads about a failure, and how. */
export interface ErrorMessageEntry {
  readonly userMessage: string
  readonly suggestion?: string
  readonly severity: FailureSeverity
  readonly displayStrategy: DisplayStrategy
  /** Absent: a screen offers no retry, but the request may still be repeated by itself. */
  readonly retryable?: boolean
  /** The outbox gives up a judgment that was refused with this code, whatever the status. */
  readonly offlineReplay?: 'fail'
}

/** Messages by code. The codes are open: the server sends some that no table of ours lists. */
export type ErrorMessageTable = Readonly<Record<string, ErrorMessageEntry>>

/** The texts given, with severity, display and retry as the code's failure kind has them. */
export function messageEntryForKindCode(
  code: string,
  userMessage: string,
  suggestion?: string,
): ErrorMessageEntry {
  // For NETWORK_TIMEOUT this yields severity 'warning', display 'dialog' and retryable true. The
  // kind's own message is not used; the caller's text takes its place.
  const disposition = dispositionForCode(code)
  // The tables below call this while the module loads, so a code without a kind stops the import
  // instead of surfacing when the failure first occurs.
  if (!disposition) throw new Error(`messageEntryForKindCode: 码 ${code} 没有对应的失败类型`)
  const { severity, displayStrategy, retryable } = disposition
  // A missing or empty suggestion spreads to nothing, which leaves the key out rather than setting
  // it to undefined.
  return { userMessage, ...(suggestion && { suggestion }), severity, displayStrategy, retryable }
}

/**
 * Fixed when the module loads: the phrases about recording depend on whether an endpoint was built
 * in, and the texts below embed them as finished strings.
 */
const reportingAvailable = BUILT_REPORTING_DSN !== ''
const eventRecorded = faultRecordedPhrase(reportingAvailable, 'event')
const problemRecorded = faultRecordedPhrase(reportingAvailable, 'problem')

const RETRY_THEN_SUPPORT = '稍后重试通常可以恢复。反复出现时，复制报错信息发给客服。'

export const NETWORK_ERROR_MESSAGES: ErrorMessageTable = {
  NETWORK_OFFLINE: messageEntryForKindCode('NETWORK_OFFLINE', '网络连接已断开', '检查网络设置后重新连接。'),
  NETWORK_TIMEOUT: messageEntryForKindCode('NETWORK_TIMEOUT', '网络超时', '检查网络连接后重试。'),
  SERVER_UNREACHABLE: messageEntryForKindCode(
    'SERVER_UNREACHABLE',
    '无法连接服务器',
    '网络不稳定，数据没有正确收到。检查网络连接后再试。',
  ),
}

export const LOCAL_STORAGE_FULL_MESSAGE = '这台电脑的存储空间不足，刚才的操作还没保存好'

/**
 * Holds no `retryable`, so each row that spreads it must state its own. AUDIO_UNAVAILABLE shares
 * the wording but sets it to false.
 */
const serverBusy = {
  userMessage: '服务器暂时无法响应，一般很快恢复',
  suggestion: '你已完成的判断已记录在本机，恢复后会自动同步。稍后重试。',
  severity: 'critical',
  displayStrategy: 'dialog',
} as const

const SERVER_ERROR_MESSAGES: ErrorMessageTable = {
  INTERNAL_SERVER_ERROR: {
    userMessage: `服务器发生了内部错误，${eventRecorded}`,
    suggestion: RETRY_THEN_SUPPORT,
    severity: 'critical',
    displayStrategy: 'dialog',
    retryable: true,
  },
  BAD_GATEWAY: { ...serverBusy, retryable: true },
  SERVICE_UNAVAILABLE: { ...serverBusy, retryable: true },
  AUDIO_UNAVAILABLE: { ...serverBusy, retryable: false },
  GATEWAY_TIMEOUT: { ...serverBusy, retryable: true },
}

/**
 * Kept as a constant of its own because messageEntryOrUnknown must return an entry for certain,
 * while a look-up in the open table may give undefined. The table lists the same object, so both
 * ways lead to one identical entry.
 */
const UNKNOWN_ERROR_MESSAGE: ErrorMessageEntry = {
  userMessage: `出现了预期外的问题，${eventRecorded}`,
  suggestion: RETRY_THEN_SUPPORT,
  severity: 'error',
  displayStrategy: 'dialog',
}

/**
 * Where `retryable` is left out, a screen offers no retry, yet that is not the same as false: the
 * request may still be repeated automatically. CONTENT_NEW_QUOTA_EXCEEDED sets false, and its
 * offlineReplay also makes the outbox give up the judgment.
 */
const CLIENT_ERROR_MESSAGES: ErrorMessageTable = {
  UNAUTHORIZED: {
    userMessage: '登录已过期',
    suggestion: '重新登录后可以继续。',
    severity: 'warning',
    displayStrategy: 'toast',
  },
  SESSION_REVOKED: { userMessage: '当前登录已结束', severity: 'warning', displayStrategy: 'silent' },
  REQUEST_SIGNATURE_INVALID: {
    userMessage: '内容安全校验没有通过',
    suggestion: '重新登录后重试。仍然失败时，复制报错信息发给客服。',
    severity: 'warning',
    displayStrategy: 'dialog',
  },
  DEVICE_ID_UNAVAILABLE: messageEntryForKindCode(
    'DEVICE_ID_UNAVAILABLE',
    '暂时获取不到这台设备的信息',
    '重新打开岚帆。仍然失败时，关闭安全软件后重试；问题依旧时，复制报错信息发给客服。',
  ),
  SIGNATURE_MODULE_UNAVAILABLE: messageEntryForKindCode(
    'SIGNATURE_MODULE_UNAVAILABLE',
    '客户端组件未能加载',
    '常见原因是被安全软件或 Windows「智能应用控制」误判拦截。请把岚帆加入安全软件信任，或关闭智能应用控制，然后重新安装。也可以导出诊断文件发给客服。',
  ),
  LOCAL_CLOCK_SKEW_EXCESSIVE: messageEntryForKindCode(
    'LOCAL_CLOCK_SKEW_EXCESSIVE',
    '本机时间与标准时间相差过大',
    '在系统设置中开启自动设置时间后重试。',
  ),
  REVIEW_MODE_LOCKED: { userMessage: '复习阶段暂时关闭了', severity: 'warning', displayStrategy: 'silent' },
  FORBIDDEN: {
    userMessage: '这个账号没有这项操作的权限',
    suggestion: '需要开通这项权限时，联系客服确认。',
    severity: 'error',
    displayStrategy: 'alert',
  },
  PLATFORM_BAN: {
    userMessage: '账号已封禁',
    suggestion: '封禁期间不能学习。联系客服查询处理进度。',
    severity: 'warning',
    displayStrategy: 'dialog',
  },
  CONTENT_BOOK_REQUIRED: {
    userMessage: '需要先选择一本词书才能查看该内容',
    suggestion: '选择要学习的词书之后可以打开这个内容。',
    severity: 'warning',
    displayStrategy: 'dialog',
  },
  APP_VERSION_UNSUPPORTED: {
    userMessage: '这个版本已经不能继续使用',
    severity: 'critical',
    displayStrategy: 'silent',
  },
  NOT_FOUND: {
    userMessage: '这个内容找不到了',
    suggestion: '它可能已经下架或被删除。返回上一页继续。',
    severity: 'warning',
    displayStrategy: 'alert',
  },
  CONFLICT: {
    userMessage: '这条记录刚被更新过',
    suggestion: '重新提交一次，会使用最新的数据。',
    severity: 'error',
    displayStrategy: 'alert',
  },
  OPERATION_SUPERSEDED: messageEntryForKindCode(
    'OPERATION_SUPERSEDED',
    '上一次操作已被新的操作取代',
    '需要继续时，重新点击一次。',
  ),
  SESSION_BOUNDARY_ABORTED: messageEntryForKindCode('SESSION_BOUNDARY_ABORTED', '会话已结束，这次请求作废。'),
  TOO_MANY_REQUESTS: {
    userMessage: '操作过于频繁，稍后重试',
    severity: 'warning',
    displayStrategy: 'toast',
    retryable: true,
  },
  CONTENT_NEW_QUOTA_EXCEEDED: {
    userMessage: '新增内容暂限，稍后自动恢复。',
    severity: 'warning',
    displayStrategy: 'silent',
    retryable: false,
    offlineReplay: 'fail',
  },
  UNKNOWN_ERROR: UNKNOWN_ERROR_MESSAGE,
}

/**
 * A code present in two of these tables would silently take the later entry; unlike
 * buildCodeIndexedMap, spreading reports no duplicate.
 */
export const ERROR_MESSAGES: ErrorMessageTable = {
  ...NETWORK_ERROR_MESSAGES,
  LOCAL_STORAGE_FAILED: messageEntryForKindCode('LOCAL_STORAGE_FAILED', LOCAL_STORAGE_FULL_MESSAGE),
  ...SERVER_ERROR_MESSAGES,
  ...CLIENT_ERROR_MESSAGES,
}

/** For a request that the application itself built wrongly. */
export const INVALID_REQUEST_MESSAGE: ErrorMessageEntry = {
  userMessage: '应用发出了一个无效请求',
  suggestion: `这不是你的操作造成的，${problemRecorded}。稍后重试；持续出现时，复制报错信息发给客服。`,
  severity: 'error',
  displayStrategy: 'dialog',
  retryable: false,
}

function entryIn(table: ErrorMessageTable | undefined, code: string | number): ErrorMessageEntry | undefined {
  // Codes come from the server too, so only own keys count: 'constructor' would otherwise return
  // an inherited function as an entry. A numeric code is looked up by its string form, and a
  // missing table gives undefined.
  return table && Object.hasOwn(table, code) ? table[code] : undefined
}

/** The message of a code; a screen can word some codes for itself. */
export function messageEntryFor(
  code: string | number,
  overrides?: ErrorMessageTable,
): ErrorMessageEntry | undefined {
  // An override replaces the whole entry and is not merged with the general one. If it has no
  // suggestion, none is shown, even when ERROR_MESSAGES has one for that code.
  return entryIn(overrides, code) ?? entryIn(ERROR_MESSAGES, code)
}

export function messageEntryOrUnknown(
  code: string | number,
  overrides?: ErrorMessageTable,
): ErrorMessageEntry {
  // Use this where something must be shown; messageEntryFor lets the caller notice that a code is
  // not listed.
  return messageEntryFor(code, overrides) ?? UNKNOWN_ERROR_MESSAGE
}
