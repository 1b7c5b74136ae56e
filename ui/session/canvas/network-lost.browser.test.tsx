/*
 * Checks the dialog that holds a session while the network is gone: one attempt to reconnect at a
 * time, a message when it fails, the focus it takes or leaves alone, and the button for reporting
 * a fault. The connectivity module is replaced by a plain object, and each attempt stays open
 * until the test ends it.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { APIError } from '@/shared/contracts/failures/api-error'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { Dialog, DialogContentCustomClose, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { NetworkLostDialog } from './NetworkLostDialog'

/**
 * Hoisted because `vi.mock` is moved above the imports, and its factory needs this object to exist
 * by then.
 */
const connection = vi.hoisted(() => ({ snapshot: {}, reported: [] as unknown[] }))
vi.mock('@/ui/core/connectivity/network-status', () => ({
  getConnectivitySnapshot: () => connection.snapshot,
  // Never announces a change, so a new `snapshot` has to be set before the draw that should show
  // it.
  subscribeConnectivity: () => () => {},
  reportRequestFailure: (error: unknown) => connection.reported.push(error),
}))

/** Ends the attempt under way. */
let fail = (_: Error) => {}
/**
 * Each call returns a promise that stays pending and hands its `reject` to `fail`, which therefore
 * ends the latest attempt only.
 */
const onReconnect = vi.fn(
  () =>
    new Promise((_, reject) => {
      fail = reject
    }),
)
const draw = (open = true) =>
  drawOnPage(<NetworkLostDialog open={open} onReconnect={onReconnect} context="session" pausedLabel="学习" />)
const reconnect = page.getByRole('button', { name: '重新连接' })
const names = () =>
  page
    .getByRole('button')
    .elements()
    .map((button) => button.textContent)

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // Clears the calls but keeps the implementation that sets `fail`.
  onReconnect.mockClear()
})

it('joins the attempt under way, and says when it has failed', async () => {
  draw()
  await expect.element(reconnect).toHaveFocus()
  // Escape must not close the dialog; the text is still expected afterwards.
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByText('学习已暂停，已完成的判断已保存；恢复网络后可以继续。')).toBeVisible()
  const button = document.activeElement
  // Both clicks arrive while the first attempt is still pending, so the second has to join it
  // instead of starting another.
  for (let press = 0; press < 2; press++) button?.dispatchEvent(new MouseEvent('click', { bubbles: true }))
  expect(onReconnect).toHaveBeenCalledOnce()

  const place = button?.getBoundingClientRect()
  const failure = new Error('offline')
  fail(failure)
  await expect
    .element(page.getByRole('alert'))
    .toHaveTextContent('仍然没有连上网络，确认网络恢复后再试一次。')
  await expect.element(page.getByText('检查网络设置后重新连接。')).toBeVisible()
  // The message must not push the button away from under the pointer.
  expect(button?.getBoundingClientRect()).toEqual(place)
  expect(connection.reported).toEqual([failure])
  await userEvent.click(reconnect)
  expect(onReconnect).toHaveBeenCalledTimes(2)
  // A new attempt takes the old message away at once, before its own result is known.
  expect(page.getByRole('alert').elements()).toEqual([])

  fail(failure)
  await expect.element(page.getByRole('alert')).toBeVisible()
  // Closing stands for the end of the outage. The next one opens without the failure of the last.
  draw(false)
  draw()
  expect(page.getByRole('alert').elements()).toEqual([])
})

it('leaves the learner in another dialog, and comes once that has closed', async () => {
  const screen = (isSettingsOpen: boolean) =>
    drawOnPage(
      <>
        <Dialog open={isSettingsOpen}>
          <DialogContentCustomClose>
            <DialogTitle>设置</DialogTitle>
            <input aria-label="昵称" />
          </DialogContentCustomClose>
        </Dialog>
        <NetworkLostDialog open={isLost} onReconnect={onReconnect} context="session" pausedLabel="学习" />
      </>,
    )
  // `screen` reads this at every call, so setting it shows nothing until the next draw.
  let isLost = false
  screen(true)
  const nickname = page.getByRole('textbox', { name: '昵称' })
  await userEvent.click(nickname)
  isLost = true
  screen(true)
  await expect.element(nickname).toHaveFocus()
  // The network is lost by now, but the open settings keep both the focus and the screen.
  expect(reconnect.elements()).toEqual([])
  screen(false)
  await expect.element(reconnect).toHaveFocus()
})

it('offers the report of a fault, and of nothing else', () => {
  // A refusal for too many requests offers only the reconnect button, while the internal error
  // below adds the one that copies a report.
  connection.snapshot = { failure: normalizeError(new APIError('', 'TOO_MANY_REQUESTS', 429)) }
  draw()
  expect(names()).toEqual(['重新连接'])
  draw(false)
  connection.snapshot = { failure: normalizeError(new APIError('', 'INTERNAL_ERROR', 500)) }
  draw()
  expect(names()).toEqual(['复制报错信息', '重新连接'])
})
