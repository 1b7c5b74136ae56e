/*
 * Runs the notice against a stubbed desktop bridge and the browser's local storage, starting it
 * under two versions to show that a dismissal holds for one version only.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { OsSupportNotice } from './OsSupportNotice'

const notice = page.getByRole('alertdialog', { name: '建议升级电脑系统' })

/** Starts the application in this version, on a system that coming ones leave behind. */
function start(version: string, allowed = true) {
  vi.stubGlobal('desktop', {
    getAppVersion: async () => version,
    getOsSupport: async () => ({
      kind: 'ending',
      current: { name: 'macOS', version: '12.6' },
      required: { name: 'macOS', version: '13' },
      updatePath: '系统设置',
    }),
  })
  // A new key for each version makes React mount the notice afresh, so its initial state is read
  // from storage again.
  drawOnPage(
    <QueryClientProvider key={version} client={new QueryClient()}>
      <OsSupportNotice allowed={allowed} />
    </QueryClientProvider>,
  )
}

beforeEach(() => localStorage.clear())

it('tells the learner once in each version', async () => {
  // A stored value that equals no version counts as unseen, so the notice still opens.
  localStorage.setItem('quorvane:os-support-notice-seen:v1', ' ')
  start('1.3.6')
  // The system version 12.6 is told as its major number, 12.
  await expect.element(notice).toHaveTextContent('你的电脑系统是 macOS 12。')
  await userEvent.keyboard('{Escape}')
  await expect.element(notice).not.toBeInTheDocument()
  start('1.3.7')
  await expect.element(notice).toBeVisible()
  await userEvent.click(notice.getByRole('button', { name: '知道了' }))
  await expect.element(notice).not.toBeInTheDocument()
  expect(localStorage.getItem('quorvane:os-support-notice-seen:v1')).toBe('1.3.7')
})
