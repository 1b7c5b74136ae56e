/*
 * Runs the account pane in a browser against a fake host whose answers the tests queue one by one.
 * The pane is joined to the real settings page hook, so requests, toasts, messages and focus are
 * checked together. Each test is one long story in which a step starts from the state and focus
 * that the step before left behind.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { useSettingsPage } from '@/ui/settings/rows/use-settings-page'
import { AccountSettings } from './AccountSettings'

/**
 * One answer is taken per request, in order; with none queued the host refuses with a 500. A
 * promise keeps its request open until the test resolves it.
 */
const answers: (FakeAnswer | Promise<FakeAnswer>)[] = []
let client: QueryClient
let host: ReturnType<typeof fakeHost>

function Pane() {
  const { preferences, saveNickname, handlePasswordSave } = useSettingsPage()
  return (
    <AccountSettings
      preferences={preferences}
      onNicknameSave={saveNickname}
      onPasswordSave={handlePasswordSave}
    />
  )
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const field = (name: string) => page.getByLabelText(name, { exact: true })
/**
 * The titles of the toasts sonner has at the moment; entries without a title are left out.
 */
const told = () => toast.getToasts().flatMap((shown) => ('title' in shown ? [shown.title] : []))

beforeEach(() => {
  // Emptied in place, so that an answer left over from an earlier test cannot reach this one.
  answers.length = 0
  host = fakeHost(() => answers.shift() ?? refusal(500))
  // In place before the pane is drawn, so that its calls find the fake host.
  vi.stubGlobal('desktop', host)
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // With no nickname the heading shows the email address, which is where the first test begins.
  useAuthStore.setState({ user: { id: '42', role: 'user', email: 'ann@mail.localhost', nickname: '' } })
  client = new QueryClient()
  drawOnPage(
    <QueryClientProvider client={client}>
      <Pane />
      <Toaster />
    </QueryClientProvider>,
  )
})
afterEach(() => {
  // Toasts and the signed-in user live outside the drawn page, so they have to be cleared by hand.
  toast.dismiss()
  useAuthStore.setState({ user: null })
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

it('keeps a new nickname in its field until the server has it', async () => {
  await expect.element(page.getByRole('heading', { name: 'ann@mail.localhost' })).toBeVisible()
  await userEvent.click(button('编辑资料'))
  await expect.element(field('昵称')).toHaveFocus()
  await expect.element(button('保存')).toBeDisabled()
  await userEvent.keyboard('安')
  await expect.element(field('昵称')).toHaveAccessibleDescription('昵称至少 2 个字')
  await expect.element(button('保存')).toBeDisabled()

  // Nothing is queued yet, so this save meets the 500. The field must then keep the text exactly,
  // down to the trailing space.
  await userEvent.keyboard('　娜 {Enter}')
  await expect.poll(told).toEqual(['保存失败'])
  await expect.element(button('复制报错信息')).toBeVisible()
  await expect.element(field('昵称')).toHaveValue('安　娜 ')
  await expect.element(page.getByText('已保存')).not.toBeInTheDocument()

  // This differs from what is typed and sent, so the heading below proves that the stored nickname
  // is the one shown.
  answers.push(success({ nickname: '安·娜' }))
  await expect.element(button('保存')).toBeEnabled()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('heading', { name: '安·娜' })).toBeVisible()
  await expect.element(page.getByText('已保存')).toBeVisible()
  expect(told()).toEqual([])
  await expect.element(button('编辑资料')).toHaveFocus()
  // The field held a wide space and a trailing one. The request has a plain space and nothing
  // after the name, so the text is normalized before it is sent.
  expect(host.sent.at(-1)?.body).toBe('{"nickname":"安 娜"}')

  // The focus is on the edit button, so Enter opens the editor again; the text filled in next is
  // dropped by cancelling.
  await userEvent.keyboard('{Enter}')
  await userEvent.fill(field('昵称'), '!')
  await userEvent.click(button('取消'))
  await expect.element(page.getByRole('heading', { name: '安·娜' })).toBeVisible()
})

const weak = { loc: ['body', 'new_password'], msg: '新密码太常见', type: 'too_common' }

it('says of a refused password what is wrong where it is wrong, and keeps neither of the two', async () => {
  await userEvent.click(button('修改'))
  await expect.element(field('当前密码')).toHaveFocus()
  await userEvent.keyboard('Old12345')
  await userEvent.fill(field('确认新密码'), 'New12345')
  // Seven characters, one short of the minimum, so the click on submit must send nothing; the
  // empty host.sent below confirms it.
  await userEvent.fill(field('新密码'), 'New1234')
  await expect.element(field('新密码')).toHaveAccessibleDescription('密码至少 8 位')
  await userEvent.click(button('提交修改'))
  await userEvent.fill(field('新密码'), 'New12345')
  expect(host.sent).toEqual([])

  const refusals: [FakeAnswer, string, string][] = [
    [refusal(401, 'INVALID_CREDENTIALS', { message: '旧密码不正确' }), '当前密码', '旧密码不正确'],
    [refusal(422, 'VALIDATION_ERROR', { detail: [weak] }), '新密码', '新密码太常见'],
  ]
  for (const [answer, name, message] of refusals) {
    answers.push(answer)
    // Enter needs a field with the focus: at first the new password just filled in, then the one
    // where the refusal before has put it.
    await userEvent.keyboard('{Enter}')
    await expect.element(field(name)).toHaveAccessibleDescription(message)
    await expect.element(field(name)).toHaveFocus()
  }
  expect(told()).toEqual([])

  // A 503 belongs to no field, so its message goes to the alert, the focus stays on the submit
  // button, and a toast appears, which the two refusals before did not cause.
  answers.push(refusal(503, 'SERVICE_UNAVAILABLE', { message: '服务暂停' }))
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('alert')).toHaveTextContent('服务暂停')
  await expect.element(button('提交修改')).toHaveFocus()
  await expect.poll(told).toEqual(['保存失败'])

  answers.push(success({}))
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(told()).toEqual(['密码已更新'])
  // The 401, the 422, the 503 and the success; the submit with the short password sent nothing.
  expect(host.sent).toHaveLength(4)
  // A mutation keeps its variables while it is cached, here the passwords, so the cache has to end
  // up empty.
  await expect.poll(() => client.getMutationCache().getAll()).toEqual([])

  await userEvent.click(button('修改'))
  await expect.element(field('当前密码')).toHaveValue('')
  // Holds the answer back, so that the dialog can be closed while the request is still on its way.
  const answer = later<FakeAnswer>()
  answers.push(answer.promise)
  for (const name of ['当前密码', '新密码', '确认新密码']) await userEvent.fill(field(name), 'New12345')
  await userEvent.keyboard('{Enter}')
  await expect.element(button('提交中…')).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  answer.resolve(refusal(401, 'INVALID_CREDENTIALS', { message: '旧密码不正确' }))
  // The form has gone, so the 401 that showed at its field earlier now has to come as a toast.
  await expect.poll(told).toContain('保存失败')
})
