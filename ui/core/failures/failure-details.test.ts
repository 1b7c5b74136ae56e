/*
 * Checks how the structured details of a failure become something a screen can show: messages
 * placed at form fields, a quota read back from an error, the error for one item of a batch, and a
 * title joined with its reason. Quotas and field messages are compared as whole values, so an
 * extra or lost part fails the test.
 */
import { expect, test, vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { batchItemError } from './batch-item-error'
import { contentQuotaDetailOf, contentQuotaError } from './content-quota'
import { applyApiFormErrors } from './form-errors'
import { normalizeError } from './normalize-error'
import { joinSceneReason, meaningfulReason } from './scene-reason'

// The last step of the path that is not a request part names the field, so items, 0, email lands
// at email. In the second row the text has no Chinese and type x has no sentence, which leaves the
// general one, and new_password is found as newPassword. The last two rows name no field of the
// form.
test.each([
  { loc: ['body', 'email'], msg: '邮箱格式不正确', type: 'x', placed: ['email', '邮箱格式不正确'] },
  {
    loc: ['body', 'new_password'],
    msg: 'Too weak',
    type: 'x',
    placed: ['newPassword', '输入内容不符合要求'],
  },
  { loc: ['body', 'items', 0, 'email'], msg: '', type: 'missing', placed: ['email', '该字段为必填项'] },
  { loc: ['body'], msg: '', type: 'missing', placed: null },
  { loc: ['body', 'captcha'], msg: '', type: 'missing', placed: null },
])('an issue at $loc of type $type is shown at $placed', ({ placed, ...issue }) => {
  const setError = vi.fn()
  const form = { getValues: () => ({ email: '', newPassword: '' }), setError }
  const refusal = new APIError('', 'VALIDATION_ERROR', 422, { detail: [issue] })
  expect(applyApiFormErrors(form)(refusal)).toBe(placed !== null)
  // An issue that finds no field must cause no call at all, so the entire call list is compared.
  expect(setError.mock.calls).toEqual(placed ? [[placed[0], { type: 'server', message: placed[1] }]] : [])
})

test('only a list of issues says anything about a form', () => {
  const form = { getValues: () => ({}), setError: vi.fn() }
  for (const error of [new Error('x'), new APIError('', 'X', 422, { detail: { msg: 'x' } })]) {
    expect(applyApiFormErrors(form)(error)).toBe(false)
  }
})

test('a quota is read from an error and from an answer alike, and only whole', () => {
  const detail = { category: 'full_word', window: '1h', resume_at: '2026-03-05T06:05:00Z', policy_version: 1 }
  const quota = { ...detail, scope: 'category' }
  const code = 'CONTENT_NEW_QUOTA_EXCEEDED'
  const read = contentQuotaDetailOf(new APIError('', code, 403, { detail }))
  expect(read).toEqual(quota)
  // Turning the detail into an error and reading it again must lose nothing.
  expect(read && contentQuotaDetailOf(contentQuotaError(read))).toEqual(quota)
  expect(contentQuotaDetailOf({ code, detail: { ...detail, extra: 1 } })).toEqual(quota)
  // An unknown window spoils the whole detail, while the unknown key above is merely dropped.
  expect(contentQuotaDetailOf({ code, detail: { ...detail, window: '2h' } })).toBeNull()
  expect(contentQuotaDetailOf({ code: 'FORBIDDEN', detail })).toBeNull()
})

test('one failed item of a batch is an ordinary refusal unless it says otherwise', () => {
  const failure = batchItemError({ code: 'CONFLICT', detail: { request_id: 'x' } }, '没有保存')
  expect(failure).toMatchObject({ message: '没有保存', code: 'CONFLICT', failureOrigin: 'batch-item' })
  expect(normalizeError(failure).verdict.isFault).toBe(false)
  expect(batchItemError('broken', '没有保存')).not.toBeInstanceOf(APIError)
})

test.each([
  ['保存失败', ' 网络超时 ', '保存失败，网络超时'],
  ['保存失败', '笔记保存失败', '笔记保存失败'],
  ['保存失败', '保存失败', '保存失败'],
  ['保存失败', null, '保存失败'],
])('%s because of %s', (title, reason, sentence) => {
  expect(joinSceneReason(title, reason)).toBe(sentence)
  expect(meaningfulReason(' 稍后重试 ')).toBeUndefined()
})
