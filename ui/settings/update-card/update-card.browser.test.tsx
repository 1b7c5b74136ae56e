/*
 * Draws the update card in a browser beside a faked desktop host, and works it with pushed
 * statuses, mouse and keyboard. `drawCard` sets up a start of 1.3.6 after 1.3.5 and returns a
 * function that speaks for the host, by default about version 1.3.7. Each test plays a sequence
 * through it or through the learner's input, then checks what the card shows, where the focus
 * rests, or how it gets along with open dialogs.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { UpdateErrorKind, UpdateStatus } from '@/shared/contracts/bridge/updates'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { Dialog, DialogContent, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { useAfterClosing } from '@/ui/kit/popups/use-after-closing'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { onOpenChangelog } from '@/ui/settings/release-notes/open-changelog'
import { DesktopUpdateLiveActivity } from './DesktopUpdateLiveActivity'

afterEach(() => {
  vi.unstubAllGlobals()
  localStorage.clear()
})

const QR = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

/** The card on a computer that last ran 1.3.5, and what tells it how the update stands. */
function drawCard(beside?: React.ReactNode) {
  // Does nothing until the card subscribes, so a status told before that is lost. The returned
  // function reads the variable on each call and therefore reaches the listener set later.
  let tell = (_status: UpdateStatus) => {}
  // Differs from the version the host reports below, so the start settles as 'updated' and the
  // card opens with that message.
  localStorage.setItem('quorvane:last-launch-version:v1', '1.3.5')
  vi.stubGlobal('desktop', {
    ...fakeHost(() => success({ enabled: true, customer_service_qr_url: QR })),
    getAppVersion: async () => '1.3.6',
    onUpdateStatus(listener: typeof tell) {
      tell = listener
      return () => {}
    },
    // The answer alone takes the card from the offer to the download; no status needs to be pushed
    // for it.
    startDownload: async () => ({ status: 'downloading', version: '1.3.7', progress: 0 }),
  })
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <DesktopUpdateLiveActivity />
      <Toaster />
      {beside}
    </QueryClientProvider>,
  )
  return (status: UpdateStatus['status'], facts: Partial<UpdateStatus> = {}) =>
    tell({ status, version: '1.3.7', ...facts })
}

/**
 * Locators search the page anew each time they are used, so they can be made before any card is
 * drawn.
 */
const card = page.getByRole('region', { name: '应用更新' })
const cardButton = (name: string) => card.getByRole('button', { name, exact: true })
const failed = (kind: UpdateErrorKind): Partial<UpdateStatus> => ({ error: { kind, message: 'sha512' } })

test('a download that was collapsed stays small until it is complete', async () => {
  const tell = drawCard()
  await expect.element(card).toHaveTextContent('已更新到 v1.3.6')
  tell('available')
  // A check under way keeps the last actionable status on screen, so the offer must survive it.
  tell('checking')
  await expect.element(cardButton('下载更新')).toBeVisible()
  await userEvent.keyboard('{Tab}{Enter}')
  await expect.element(card).toHaveTextContent('正在下载 v1.3.7')
  // A running download can be made small but not closed.
  expect(cardButton('关闭更新提示').elements()).toEqual([])
  await expect.element(cardButton('收起更新提示')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(cardButton('下载中 0%')).toHaveFocus()
  // The percent is no part of what counts as news: 'downloading:1.3.7' stays the same from 0 to
  // 40, and the card stays small.
  tell('downloading', { progress: 40 })
  await expect.element(cardButton('下载中 40%')).toBeVisible()
  // A restart is told even for a version that was collapsed, so this expands the card again.
  tell('downloaded')
  await expect.element(card).toHaveTextContent('v1.3.7 已就绪')
})

test('a greeting comes back after other news, but not once it was closed', async () => {
  const tell = drawCard()
  tell('available')
  await expect.element(card).toHaveTextContent('发现新版本 v1.3.7')
  // Drops the offer and uncovers the launch message. 'updated:1.3.6' differs from
  // 'available:1.3.7', which was presented last, so it expands as news.
  tell('not-available')
  await expect.element(card).toHaveTextContent('已更新到 v1.3.6')
  await userEvent.click(cardButton('关闭更新提示'))
  await expect.poll(() => card.elements()).toEqual([])
  tell('error', failed('offline'))
  await userEvent.click(cardButton('关闭更新提示'))
  await expect.poll(() => card.elements()).toEqual([])
  tell('not-available')
  // The failure was presented last, so the offer counts as news again although it was shown
  // before.
  tell('available')
  await expect.element(card).toHaveTextContent('发现新版本 v1.3.7')
})

test('an update stays on offer after a failure that was made small and then closed', async () => {
  const tell = drawCard()
  tell('available')
  await userEvent.click(cardButton('收起更新提示'))
  // Version 1.3.7 was collapsed as an offer, so its failure arrives small and has to be opened
  // before it can be closed.
  tell('error', failed('timeout'))
  await userEvent.click(cardButton('更新失败'))
  await userEvent.click(cardButton('关闭更新提示'))
  await expect.poll(() => card.elements()).toEqual([])
  // The offer can expand only if 1.3.7 no longer counts as collapsed; opening or closing the
  // failure has to lift that.
  tell('available')
  await expect.element(cardButton('下载更新')).toBeVisible()
})

/** In place of the release notes, which another dialog may follow. */
function Notes() {
  const [shown, setShown] = useState<'更新日志' | '设置'>()
  const { afterClosing, onOpenChangeComplete } = useAfterClosing()
  useEffect(() => onOpenChangelog(() => setShown('更新日志')), [])
  const follow = () => {
    // Queued before the first dialog is told to close, so the second opens only once that closing
    // is complete.
    afterClosing(() => setShown('设置'))
    setShown(undefined)
  }
  // Both dialogs stay mounted and share one `shown` value, so at most one is open and the other
  // can finish closing.
  return (['更新日志', '设置'] as const).map((name) => (
    <Dialog
      key={name}
      open={shown === name}
      onOpenChange={() => setShown(undefined)}
      onOpenChangeComplete={onOpenChangeComplete}
    >
      <DialogContent>
        <DialogTitle>{name}</DialogTitle>
        <button type="button" onClick={follow}>
          去设置
        </button>
      </DialogContent>
    </Dialog>
  ))
}

test('the card makes way for dialogs, and grows again after the last of them', async () => {
  drawCard(<Notes />)
  const notesButton = cardButton('查看更新内容')
  const pill = cardButton('已更新到 v1.3.6')
  await expect.element(notesButton).toBeVisible()
  await userEvent.keyboard('{Tab}{Enter}')
  await expect.element(pill).toBeVisible()
  await expect.element(notesButton).not.toBeInTheDocument()

  const grown = vi.fn()
  // Looks at every change inside the card while one dialog follows the other, and reports any
  // moment without the pill. A check at the end alone would miss a card that grew briefly and
  // shrank again.
  const observer = new MutationObserver(() => pill.query() ?? grown())
  observer.observe(card.element(), { childList: true, subtree: true })
  await userEvent.click(page.getByText('去设置'))
  await expect.element(page.getByRole('dialog', { name: '设置' })).toBeVisible()
  expect(grown).not.toHaveBeenCalled()
  observer.disconnect()

  // The focus comes back to where it was, not to the pill that it passes meanwhile.
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}')
  await expect.element(pill).toHaveFocus()
  // Tab leads back into the dialog, where Escape closes it. The card then grows, and the focus
  // returns to the button that opened the notes.
  await userEvent.keyboard('{Tab}{Escape}')
  await expect.element(notesButton).toHaveFocus()
  await userEvent.click(cardButton('收起更新提示'))
  await userEvent.click(pill)
  await expect.element(notesButton).toBeVisible()
})

test('over a dialog the card is in reach of mouse and keyboard, and first to hear Escape', async () => {
  const tell = drawCard(<Notes />)
  await userEvent.click(cardButton('查看更新内容'))
  const notes = page.getByRole('dialog')
  await expect.element(notes).toBeVisible()
  const pill = cardButton('已更新到 v1.3.6')
  await expect.element(pill).toBeVisible()
  // A press that slips off the card is none beside the dialog.
  const outside = page.elementLocator(document.querySelector('[data-slot=dialog-overlay]') as Element)
  await userEvent.dragAndDrop(pill, outside, { targetPosition: { x: 9, y: 9 } })
  // News brings the card forward over the open dialog. That dialog is noted as already there, so
  // the card doesn't make way for it again.
  tell('available')
  await expect.element(cardButton('下载更新')).toBeVisible()

  // The keyboard goes through the card where it would begin anew in the dialog.
  const last = notes.getByText('去设置')
  last.element().focus()
  await userEvent.keyboard('{Tab}')
  await expect.element(cardButton('下载更新')).toHaveFocus()
  // The first Tab reaches the card's collapse button, the second leaves the card for the dialog's
  // close button.
  await userEvent.keyboard('{Tab}{Tab}')
  await expect.element(notes.getByRole('button', { name: '关闭' })).toHaveFocus()
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}')
  await expect.element(cardButton('收起更新提示')).toHaveFocus()
  await userEvent.keyboard('{Shift>}{Tab}{Tab}{/Shift}')
  await expect.element(last).toHaveFocus()

  await userEvent.click(card.getByText('发现新版本 v1.3.7'))
  // The click gave the card the keyboard, so Escape shrinks the card and leaves the dialog open.
  await userEvent.keyboard('{Escape}')
  await userEvent.click(cardButton('新版本 v1.3.7'))
  await userEvent.click(cardButton('收起更新提示'))
  // Collapsing hands the focus back to the dialog, so the next Escape closes the dialog instead.
  await expect.element(last).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  await expect.element(notes).not.toBeInTheDocument()
  // The learner made the card small, so the end of the dialog doesn't make it grow.
  await expect.element(cardButton('新版本 v1.3.7')).toBeVisible()
})

test('a click on the card leaves the keyboard where the learner is at work', async () => {
  drawCard(<input aria-label="拼写" />)
  const field = page.getByRole('textbox', { name: '拼写' })
  await userEvent.click(field)
  await userEvent.click(cardButton('收起更新提示'))
  await expect.element(cardButton('已更新到 v1.3.6')).toBeVisible()
  // A click on a button would normally take the focus from the field, and typing would be cut
  // short.
  await expect.element(field).toHaveFocus()
})

test('a failure says whether it is tried again, and how to be helped', async () => {
  const tell = drawCard()
  tell('error', failed('timeout'))
  await expect.element(card).toHaveTextContent('连接更新服务器超时。')
  await expect.element(card).toHaveTextContent('会在后台自动重试')
  // The second failure replaces the first: a timeout is tried again in the background, while a
  // failed integrity check stops the retries.
  tell('error', failed('integrity'))
  await expect.element(card).toHaveTextContent('更新包校验没通过，已停止安装。')
  await expect.element(card).toHaveTextContent('已经停止后台自动重试')
  await userEvent.click(cardButton('联系客服'))
  await expect.element(card.getByRole('img', { name: '客服二维码' })).toBeVisible()

  // The clipboard refuses here, which has to end in a message that asks for a screenshot instead.
  const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new Error('denied'))
  await userEvent.click(cardButton('复制原因'))
  expect(writeText).toHaveBeenCalledWith('更新失败（integrity）｜sha512｜当前版本 v1.3.7')
  await expect.element(page.getByText('复制失败，请截图')).toBeVisible()
  // Restored by hand, since `afterEach` above undoes only stubbed globals and local storage.
  writeText.mockRestore()
})
