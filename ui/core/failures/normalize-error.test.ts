/*
 * Feeds normalizeError with failures of many origins and checks both halves of its result: the
 * words and display settings for the learner, and the rule that judges the failure. A table covers
 * the origins, from gateway answers to thrown values that cannot be read. The later tests cover
 * what a caller may override, the countdown of a lock, and the request id and time kept for
 * support.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { APIError, type FailureOrigin } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { HttpClientError } from '@/shared/contracts/failures/http-client-error'
import { normalizeError } from './normalize-error'

// One test below fakes the clock; without this the fixed time would leak into whatever runs after
// it.
afterEach(() => vi.useRealTimers())

function apiError(
  message: string,
  code: string | number,
  statusCode?: number,
  details?: unknown,
  failureOrigin?: FailureOrigin,
): APIError {
  // Object.assign ignores an undefined source, so without an origin the error stays as its
  // constructor made it.
  return Object.assign(new APIError(message, code, statusCode, details), failureOrigin && { failureOrigin })
}

/**
 * The empty msg makes the outcome depend on the type alone.
 */
const issue = (type: string) => [{ loc: ['body', 'x'], msg: '', type }]
/**
 * The shape that HttpClientError takes as its second argument: a status with its body, as opposed
 * to an APIError that already carries a code.
 */
const answer = (status: number, data: unknown) => ({ answer: { status, data, headers: {} } })

// Numbers as codes take different ways. 502 with empty details counts as a gateway's answer, while
// 418 with a code in its details counts as the server's own. 7001 lies outside 400 to 599 and so
// becomes BIZ_7001 instead of the name of a status.
test.each([
  {
    name: 'a gateway in front of the server',
    error: apiError('请求失败', 502, 502, {}),
    shown: { code: 'BAD_GATEWAY', userMessage: '服务器暂时无法响应，一般很快恢复', retryable: true },
    rule: 'P5',
  },
  {
    name: 'a number of the server',
    error: apiError('余额不足', 7001, 400, { code: 7001 }),
    shown: { code: 'BIZ_7001', userMessage: '余额不足', displayStrategy: 'dialog' },
    rule: 'P3',
  },
  {
    name: 'a status without a name',
    error: apiError('', 418, 418, { code: 418 }),
    shown: { code: 'HTTP_418', retryable: false },
    rule: 'P3',
  },
  {
    name: 'a fault that the server explains itself',
    error: apiError('题目正在修订', 'FORBIDDEN', 403, { detail: { internal_reason: 'x' } }),
    shown: { userMessage: '题目正在修订', displayStrategy: 'dialog', severity: 'error' },
    rule: 'P3',
  },
  {
    name: 'a code without words of ours',
    error: apiError('过去的日子不能请假', 'LEAVE_DATE_PAST', 409, { code: 'LEAVE_DATE_PAST' }),
    shown: { userMessage: '过去的日子不能请假', displayStrategy: 'dialog' },
    rule: 'P12',
  },
  {
    name: 'a request that the application built wrongly',
    error: apiError('bad', 'VALIDATION_ERROR', 422, { code: 'VALIDATION_ERROR', detail: issue('too_big') }),
    shown: { userMessage: '应用发出了一个无效请求' },
    rule: 'P4',
  },
  {
    name: 'a value equal to the current one',
    error: apiError('', 'VALIDATION_ERROR', 422, { detail: issue('same_as_current') }),
    shown: { userMessage: '输入内容不符合要求', displayStrategy: 'alert', severity: 'warning' },
    rule: 'P12',
  },
  {
    name: 'a host that cannot sign',
    error: apiError('x', 'SIGNATURE_MODULE_UNAVAILABLE', undefined, undefined, 'desktop-main'),
    shown: { userMessage: '客户端组件未能加载' },
    rule: 'P7',
  },
  {
    name: 'an unknown failure of the host',
    error: apiError('x', 'UNKNOWN_ERROR', undefined, undefined, 'desktop-main'),
    shown: { code: 'UNKNOWN_ERROR' },
    rule: 'P9',
  },
  {
    name: 'an ended session',
    error: createClientFailure('session-boundary'),
    shown: { displayStrategy: 'silent' },
    rule: 'P11',
  },
  {
    name: 'a server out of reach',
    error: createClientFailure('unreachable'),
    shown: { code: 'SERVER_UNREACHABLE', userMessage: '无法连接服务器', retryable: true },
    rule: 'P6',
  },
  {
    name: 'a full disk',
    error: createClientFailure('local-storage'),
    shown: { code: 'LOCAL_STORAGE_FAILED', displayStrategy: 'silent' },
    rule: 'P9',
  },
  {
    name: 'an answer that another client took for an error',
    error: new HttpClientError('x', answer(404, { code: 'NOT_FOUND' })),
    shown: { code: 'NOT_FOUND', rawDetail: { code: 'NOT_FOUND' } },
    rule: 'P12',
  },
  {
    name: 'a bug',
    error: new RangeError('out of range'),
    shown: { code: 'UNKNOWN_ERROR', debugInfo: { originalMessage: 'out of range' } },
    rule: 'P9',
  },
  {
    name: 'a thrown value that cannot be read',
    error: Object.create(null),
    shown: { code: 'UNKNOWN_ERROR' },
    rule: 'P9',
  },
])('$name is shown as it should be', ({ error, shown, rule }) => {
  const normalized = normalizeError(error)
  expect(normalized).toMatchObject(shown)
  // The rule is checked apart from the words because two failures can read alike and still be
  // recorded or reported differently.
  expect(normalized.verdict.rule).toBe(rule)
})

test('a screen can have words of its own, and a stage outweighs what the failure was', () => {
  // Without "as const" the severity and strategy would widen to string and no longer fit the
  // message table.
  const ownWords = {
    CONFLICT: { userMessage: '名字已有人用', severity: 'info', displayStrategy: 'alert' },
  } as const
  const conflict = apiError('', 'CONFLICT', 409)
  // The two options do not touch each other: the map supplies the sentence, and the stage alone
  // leads to P10, although a 409 would otherwise be judged as an answer of the server.
  const normalized = normalizeError(
    conflict,
    {},
    { messageMap: ownWords, failureStage: 'offline_replay_failed' },
  )
  expect(normalized).toMatchObject({ userMessage: '名字已有人用', verdict: { rule: 'P10' } })
})

// Waits under a minute stay in seconds, and longer ones round up: 61 seconds is more than one
// minute, so it reads as 2 and the learner does not come back too early.
test.each([
  [59, '59 秒'],
  [61, '2 分钟'],
])('a lock of %i s tells when it ends', (lock_expires_in, text) => {
  const messageMap = {
    ACCOUNT_LOCKED: {
      userMessage: '账号已锁定',
      suggestion: '{countdown}后再试。',
      severity: 'warning',
      displayStrategy: 'alert',
    },
  } as const
  const locked = apiError('', 'ACCOUNT_LOCKED', 423, { detail: { lock_expires_in } })
  expect(normalizeError(locked, {}, { messageMap }).suggestion).toBe(`${text}后再试。`)
})

test('a failure keeps one id, the request’s where it has one, and tells the time in China', () => {
  // 16:05:07 UTC plus eight hours is 00:05:07 on the next day in China, which would expose a time
  // formatted in any nearer zone.
  vi.useFakeTimers({ now: new Date('2026-03-01T16:05:07Z') })
  const bug = new Error('bug')
  const { requestId, timestamp } = normalizeError(bug).debugInfo
  // The id belongs to the error object, so normalizing the same one again, perhaps on another
  // screen, leads support to the same record.
  expect(normalizeError(bug).debugInfo.requestId).toBe(requestId)
  // A string has no identity to attach an id to, so each call makes a new one.
  expect(normalizeError('x').debugInfo.requestId).not.toBe(normalizeError('x').debugInfo.requestId)
  expect(timestamp).toBe('00:05:07')

  // An id in the details wins over a generated one, and the endpoint comes from the context
  // because this error names none.
  const refused = apiError('', 'CONFLICT', 409, { request_id: '04HMASW9NF6Y' })
  expect(normalizeError(refused, { endpoint: '/api/v1/x' }).debugInfo).toMatchObject({
    requestId: '04HMASW9NF6Y',
    endpoint: '/api/v1/x',
    statusCode: 409,
  })
})
