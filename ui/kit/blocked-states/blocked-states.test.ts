/*
 * Pins down the exact words, actions and support offer for failure codes, and which failed loads
 * cover their surface. The table asks blockedStateForCode directly with a hand-made context. The
 * second test starts from raw errors and goes through normalizeError, so it also covers the order
 * of transient check, rule and own message.
 */
import { expect, test } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import {
  type BlockedStateContext,
  blockedStateForCode,
  blockedStateForError,
  blockedStateOrForbidden,
} from './blocked-states-by-code'

/**
 * Shown as 14:05 on 5 March in the texts below, eight hours ahead of UTC.
 */
const resume_at = '2099-03-05T06:05:00Z'
/**
 * The rows below vary this: window '1h' writes the time as 3/5 14:05 and offers no support, while
 * '30d' writes 3/5 alone and offers it.
 */
const quota = { category: 'sentence_analysis', window: '1h', resume_at, policy_version: 1 }

/** What a learner sees of a state: title, description, actions, and whether support is offered. */
const seen = (code: string, context?: BlockedStateContext) => {
  const state = blockedStateForCode(code, context)
  // A null state is returned as null, so a row can expect that nothing is covered. An empty action
  // list joins to ''.
  return state && [state.title, state.description, state.actions.join(), state.showSupportContact]
}

// Some rows hold edges. A blank `resume_at` gives way to `restricted_until`; 'soon' is no readable
// time, so the text says 稍后; a detail with only the window 'week' doesn't count as a quota detail
// and gives the daily wording; 'toString' must not find an inherited method.
test.each<[string, BlockedStateContext | undefined, ReturnType<typeof seen>]>([
  [
    'CONTENT_BOOK_REQUIRED',
    {},
    ['需要先选择一本词书', '选好词书后才能打开这里的内容。', 'select-book', false],
  ],
  [
    'BOOK_NOT_RELEASED',
    { bookName: '四级核心' },
    ['「四级核心」还没有上线', undefined, 'select-book', false],
  ],
  ['BOOK_NOT_RELEASED', {}, ['这本词书还没有上线', undefined, 'select-book', false]],
  [
    'CONTENT_ACCESS_SUSPENDED',
    { detail: { restricted_until: resume_at, resume_at: ' ' } },
    [
      '内容读取已暂停',
      '这个账号的内容读取暂时停用。2099年3月5日 14:05 后自动恢复。学习进度已保留，复制反馈编号后联系客服核实。',
      '',
      true,
    ],
  ],
  ['ACCOUNT_LOCKED', {}, ['账号已被锁定', '联系客服解除锁定后可以继续登录。', '', true]],
  ['ACCOUNT_LOCKED', { lockSecondsRemaining: 120 }, null],
  [
    'ACCOUNT_MERGED',
    { userMessage: '账号已合并', suggestion: '数据都在。', detail: { survivor: { email: 'a@b.cn' } } },
    ['账号已合并', '用 a@b.cn 登录。数据都在。', 'acknowledge', true],
  ],
  ['ACCOUNT_MERGED', { userMessage: '账号已合并' }, ['账号已合并', undefined, 'acknowledge', true]],
  [
    'CONTENT_EXPORT_RATE_LIMITED',
    { resumeAt: 'soon' },
    ['内容读取较频繁', '稍后可以继续，学习进度已保留。', '', false],
  ],
  ['NETWORK_TIMEOUT', {}, ['网络超时', '检查网络连接后重试。多次重试仍不行，可以联系客服。', 'retry', true]],
  [
    'CONTENT_NEW_QUOTA_EXCEEDED',
    { detail: quota },
    ['新增内容暂限', '新的长难句与真题解析暂不可用，3/5 14:05后自动恢复；已获取内容仍可复习。', '', false],
  ],
  [
    'CONTENT_NEW_QUOTA_EXCEEDED',
    { detail: { ...quota, window: '30d' } },
    ['新增内容暂限', '新的长难句与真题解析暂不可用，3/5后自动恢复；已获取内容仍可复习。', '', true],
  ],
  [
    'CONTENT_NEW_QUOTA_EXCEEDED',
    { detail: { ...quota, scope: 'borrowed', resume_at: '' } },
    [
      '新增内容暂限',
      '通过链接和句子打开的新词条有点多，稍后可以继续打开。你书里的词和已经看过的词不受影响。',
      '',
      false,
    ],
  ],
  [
    'CONTENT_NEW_QUOTA_EXCEEDED',
    { detail: { window: 'week' } },
    ['本日新内容读取已达上限', '已获取内容仍可复习。新的内容明天会自动恢复。', '', false],
  ],
  ['NOT_FOUND', {}, null],
  ['toString', {}, null],
])('%s with %o covers a surface with %o', (code, context, expected) => {
  expect(seen(code, context)).toEqual(expected)
})

test('a failed load covers its surface unless it may pass by itself', () => {
  const stateOf = (error: unknown) => blockedStateForError(normalizeError(error))
  // Both are transient and give null, although SERVICE_UNAVAILABLE has a rule that
  // blockedStateForCode would use.
  expect(stateOf(createClientFailure('timeout'))).toBeNull()
  expect(stateOf(new APIError('', 'SERVICE_UNAVAILABLE', 503))).toBeNull()

  const suspended = { detail: { resume_at, appeal_code: 'A7K2' } }
  expect(stateOf(new APIError('', 'CONTENT_ACCESS_SUSPENDED', 403, suspended))?.copyableFields).toEqual([
    { label: '反馈编号', value: 'A7K2' },
  ])
  // This code has no rule, so the error's own message becomes the title and support is offered.
  expect(stateOf(new APIError('x', 'LEAVE_DATE_PAST', 409))).toMatchObject({
    title: 'x',
    showSupportContact: true,
  })
  // The same code gives null in the table above; here the FORBIDDEN state steps in.
  expect(blockedStateOrForbidden('NOT_FOUND').title).toBe('这个账号没有访问权限')
})
