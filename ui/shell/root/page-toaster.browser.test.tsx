/*
 * Checks where toasts appear and what they leave usable, with the real toast library and real
 * layout. Toasts are raised through calls outside React, so they can come before the toaster is
 * drawn, and they outlive a test unless dismissed. The second test measures boxes on screen, so it
 * has to wait until the toasts have mounted and stopped moving.
 */
import { toast } from 'sonner'
import { afterEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Dialog, DialogActionFooter, DialogContent, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { AfterPaint } from '@/ui/kit/surfaces/AfterPaint'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { PageToaster } from './PageToaster'

afterEach(() => toast.dismiss())

// One toast is raised before the toaster is rendered and one right after, while AfterPaint may
// still hold it back; both have to show up.
it('shows what was said before it was there', async () => {
  showErrorToast('登录状态没能保存到这台设备')
  drawOnPage(
    <AfterPaint>
      <PageToaster theme="light" />
    </AfterPaint>,
  )
  toast('注册成功')
  await expect.element(page.getByText('登录状态没能保存到这台设备')).toBeVisible()
  await expect.element(page.getByText('注册成功')).toBeVisible()
})

// The window size is fixed because the outcome depends on how close the dialog's footer comes to
// the bottom edge.
it('leaves the buttons of a high dialog free in the smallest window, wherever the mouse was', async () => {
  await page.viewport(1024, 680)
  const begin = vi.fn()
  drawOnPage(
    <>
      {/* In place of the update card, which is small under a dialog. */}
      <div className="fixed right-4 bottom-4 h-control-md w-36 [anchor-name:--live-activity]" />
      <PageToaster theme="light" />
      <Dialog defaultOpen>
        <DialogContent size="md">
          <DialogTitle>规划学习</DialogTitle>
          <div className="h-80" />
          <DialogActionFooter primary={{ label: '开始学习', onClick: begin }} />
        </DialogContent>
      </Dialog>
    </>,
  )
  showErrorToast('保存失败', { description: '服务器出错了，请稍后再试' })
  showErrorToast('同步失败', { description: '服务器出错了，请稍后再试' })
  const button = page.getByRole('button', { name: '开始学习' })
  const toasts = () => [...document.querySelectorAll('[data-sonner-toast]')]
  // The smallest top is the upper edge of the whole stack, so one comparison covers both toasts.
  const highest = () => Math.min(...toasts().map((shown) => shown.getBoundingClientRect().top))
  await expect.poll(() => toasts().filter((shown) => shown.matches('[data-mounted=true]')).length).toBe(2)
  // They rise into their place.
  await expect.poll(() => toasts().flatMap((shown) => shown.getAnimations()).length).toBe(0)
  expect(highest()).toBeGreaterThan(button.element().getBoundingClientRect().bottom)
  // Forced, because the toasts let the pointer through under a dialog and an ordinary hover would
  // wait for them to receive it.
  await userEvent.hover(page.getByText('同步失败'), { force: true })
  expect(toasts().filter((shown) => shown.matches('[data-expanded=true]'))).toEqual([])
  await userEvent.click(button)
  expect(begin).toHaveBeenCalled()
  // Buttons inside the toaster still take the pointer, so the toasts can be closed while the
  // dialog is open.
  await userEvent.click(page.getByRole('button', { name: '全部关闭' }))
  await expect.poll(toasts).toEqual([])
})
