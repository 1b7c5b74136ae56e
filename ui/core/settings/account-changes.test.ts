/*
 * Runs password and nickname changes against a fake host that gives prepared answers in turn.
 * Counting the requests sent and the session renewals shows which refusals lead to a second
 * attempt.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { registerSessionAdapter } from '@/ui/core/api/session-adapter'
import { endSessionBoundary, forceSessionBoundary } from '@/ui/core/api/session-generation'
import { isLocalPasswordFormError, updateNickname, updatePassword } from './account-changes'

/**
 * Registered once for all tests, so its calls are cleared after each of them.
 */
const refreshToken = vi.fn(async () => true)
registerSessionAdapter({
  refreshToken,
  scheduleSessionRefresh: () => undefined,
  cancelScheduledRefresh: () => undefined,
  setSessionExpiry: () => undefined,
  onAuthFailure: async () => undefined,
  onSessionRevoked: () => undefined,
})
const change = { old_password: 'Old12345', new_password: 'New12345' }
const expired = refusal(401, 'SESSION_EXPIRED', { message: '登录已过期' })

afterEach(() => {
  vi.unstubAllGlobals()
  refreshToken.mockClear()
})

function answerInTurn(...answers: FakeAnswer[]) {
  // When the answers run out, a further request is refused as expired, so an unplanned one cannot
  // pass as a success.
  const host = fakeHost(() => answers.shift() ?? expired)
  vi.stubGlobal('desktop', host)
  return host
}

test('a mistyped old password costs no session', async () => {
  const host = answerInTurn(refusal(401, 'INVALID_CREDENTIALS', { message: '旧密码不正确' }))
  const failure = await updatePassword(change).catch((error: unknown) => error)
  expect(isLocalPasswordFormError(failure)).toBe(true)
  expect(refreshToken).not.toHaveBeenCalled()
  expect(host.sent).toHaveLength(1)
})

test('an expired session is renewed once, and the change sent once more', async () => {
  const host = answerInTurn(expired, success({}))
  await updatePassword(change)
  expect(refreshToken).toHaveBeenCalledOnce()
  expect(host.sent).toHaveLength(2)

  // The second attempt is refused too, and its error reaches the caller without another renewal.
  // The count of two is one renewal for each updatePassword call in this test.
  answerInTurn(expired, expired)
  const failure = await updatePassword(change).catch((error: unknown) => error)
  expect(failure).toBeInstanceOf(APIError)
  expect(isLocalPasswordFormError(failure)).toBe(false)
  expect(refreshToken).toHaveBeenCalledTimes(2)
})

test('the passwords never go to the account that signed in meanwhile', async () => {
  const host = answerInTurn(expired, success({}))
  // The renewal reports success, but the session has changed while it ran. The captured session is
  // then no longer current, so the prepared success is never fetched.
  refreshToken.mockImplementationOnce(async () => {
    forceSessionBoundary()
    endSessionBoundary()
    return true
  })
  await expect(updatePassword(change)).rejects.toMatchObject({ code: 'SESSION_EXPIRED' })
  expect(host.sent).toHaveLength(1)
})

test('a nickname counts as changed only in the form that the server stored', async () => {
  answerInTurn(success({ nickname: '小明' }), success(null))
  expect(await updateNickname(' 小明 ')).toEqual({ nickname: '小明' })
  // The second answer holds no nickname, so the call fails although the request itself succeeded.
  await expect(updateNickname('小红')).rejects.toThrow('更新昵称失败')
})
