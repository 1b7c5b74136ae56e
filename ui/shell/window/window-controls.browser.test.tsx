/*
 * Draws a dialog of several sizes inside the window chrome of a stubbed Windows desktop and checks
 * that it covers neither way out: the title bar still minimizes the window, and the dialog's own
 * button still closes it.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Dialog, DialogContent, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { WindowChrome } from './WindowChrome'

afterEach(() => vi.unstubAllGlobals())

it.each(['default', 'settings', 'near-fullscreen-snug', 'fullscreen'] as const)(
  'keeps the buttons of the title bar in reach beside an open dialog (%s)',
  async (size) => {
    const perform = vi.fn(async () => {})
    vi.stubGlobal('desktop', { platform: 'win32', windowControls: { perform } })
    drawOnPage(
      <WindowChrome>
        <Dialog defaultOpen>
          <DialogContent size={size}>
            <DialogTitle>学习计划</DialogTitle>
          </DialogContent>
        </Dialog>
      </WindowChrome>,
    )
    await expect.element(page.getByText('学习计划')).toBeVisible()
    // Assistive technology hears of the dialog alone meanwhile.
    await userEvent.click(page.getByRole('button', { name: '最小化窗口', includeHidden: true }))
    expect(perform).toHaveBeenCalledWith('minimize')
    // `exact` keeps the name from also matching longer ones that contain it.
    await userEvent.click(page.getByRole('button', { name: '关闭', exact: true }))
    // Polled, since the dialog may stay on the page for a moment after the click.
    await expect.poll(() => page.getByRole('dialog').elements()).toEqual([])
  },
)
