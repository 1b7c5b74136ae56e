/*
 * Mounts useSettingsPage, gives one fake answer to the requests of a password save and looks at
 * the toast that follows. Errors that isLocalPasswordFormError recognises bring none; the others
 * are told by saveOrTell.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { useSettingsPage } from './use-settings-page'

let root: Root
let page: ReturnType<typeof useSettingsPage>

function Page() {
  page = useSettingsPage()
  return null
}

beforeEach(() => {
  root = createRoot(document.createElement('div'))
  // Rendered synchronously, so that page is set before a test reads it.
  flushSync(() =>
    root.render(
      <QueryClientProvider client={new QueryClient()}>
        <Page />
      </QueryClientProvider>,
    ),
  )
})
afterEach(() => {
  flushSync(() => root.unmount())
  toast.dismiss()
  vi.unstubAllGlobals()
})

const issue = { loc: ['body', 'new_password'], msg: '太弱', type: 'too_small' }

test.each<[string, FakeAnswer, string | undefined]>([
  ['a changed password', success({}), '密码已更新'],
  ['a wrong old password', refusal(401, 'INVALID_CREDENTIALS', { message: '旧密码不正确' }), undefined],
  ['a weak new password', refusal(422, 'VALIDATION_ERROR', { detail: [issue] }), undefined],
  ['a server in trouble', refusal(500, 'INTERNAL_SERVER_ERROR'), '保存失败'],
])('%s is told where it belongs', async (_, answer, title) => {
  vi.stubGlobal(
    'desktop',
    fakeHost(() => answer),
  )
  // Only what the save adds counts; a toast for a failed load may already be there.
  const before = toast.getToasts().length
  // saveOrTell passes failures on to its caller, so without the catch the refused cases would end
  // here, before their toasts are looked at.
  await page.handlePasswordSave('Old12345', 'New12345').catch(() => undefined)
  const [told] = toast.getToasts().slice(before)
  expect(told && 'title' in told ? told.title : undefined).toBe(title)
})
