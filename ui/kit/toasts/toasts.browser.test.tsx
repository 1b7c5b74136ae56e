/*
 * Tries the toasts in a real browser: closing them singly and together, errors that stay, the path
 * of the keyboard's focus, a dialog beneath them, and contrast. Toasts are raised through sonner's
 * global `toast` and appear in the `Toaster` that each test draws. They come and go
 * asynchronously, so the tests poll the page before they go on.
 */
import { toast } from 'sonner'
import { afterEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Dialog, DialogContent, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { contrastRatio, luminance, paintedColor } from '@/ui/kit/theme/color-contrast.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { isToastOnScreen, showPersistentErrorToast } from './error-toasts'
import { Toaster, type ToasterProps } from './Toaster'

// The library holds its toasts outside React, so they would outlive the drawn page.
afterEach(() => toast.dismiss())

/** Its toasts stay, however slow the computer. */
const LastingToaster = (props: ToasterProps) => <Toaster duration={Number.POSITIVE_INFINITY} {...props} />

/**
 * Counts the toasts in the document, including those hidden behind the visible ones.
 */
const drawn = () => document.querySelectorAll('[data-sonner-toast]').length
const dismissAll = page.getByText('全部关闭')

it('closes every toast at once, those beyond the three visible too', async () => {
  drawOnPage(<LastingToaster />)
  toast('第 1 条')
  await expect.poll(drawn).toBe(1)
  // One toast is below the two from which the button appears.
  expect(dismissAll.elements()).toHaveLength(0)
  for (const count of [2, 3, 4, 5]) toast(`第 ${count} 条`)
  // All five are in the document although three are visible; the button counts min(5, 3) = 3 and
  // shows.
  await expect.poll(drawn).toBe(5)
  await userEvent.click(dismissAll)
  await expect.poll(drawn).toBe(0)
  expect(dismissAll.elements()).toHaveLength(0)
})

it('shows a persistent error once, however often it is asked for, and again after it was closed', async () => {
  // The short duration is for ordinary toasts; a persistent error brings its own endless one.
  drawOnPage(<Toaster duration={50} />)
  const show = () => showPersistentErrorToast('5', '暂时无法确认登录状态')
  // The first call shows the toast; the others find its id on screen and just return it.
  expect([show(), show(), show()]).toEqual(['5', '5', '5'])
  const past = vi.fn()
  toast('过去的事', { onAutoClose: past })
  // Once this ordinary toast has run out, the error has outlasted the same default duration.
  await expect.poll(() => past.mock.calls.length).toBe(1)
  await expect.poll(drawn).toBe(1)
  // Ids are compared as text, so the number 5 finds the toast `'5'`.
  expect(isToastOnScreen(5)).toBe(true)
  // An exact name keeps the button that closes all toasts from matching, as its label contains
  // this one.
  await userEvent.click(page.getByRole('button', { name: '关闭', exact: true }))
  await expect.poll(drawn).toBe(0)
  show()
  await expect.poll(drawn).toBe(1)
})

it('leads the keyboard along the toast and past it, in both directions, and shows where it is', async () => {
  drawOnPage(
    <>
      <button type="button">前</button>
      <LastingToaster />
      <button type="button">后</button>
    </>,
  )
  toast('已加入生词本', { action: { label: '撤销', onClick() {} } })
  await expect.poll(drawn).toBe(1)
  await userEvent.click(page.getByRole('button', { name: '前' }))
  await userEvent.keyboard('{Tab}')
  const focused = document.activeElement ?? document.body
  // The toast itself is the first stop, before its buttons.
  expect(focused.hasAttribute('data-sonner-toast')).toBe(true)
  expect(getComputedStyle(focused).outlineStyle).toBe('solid')
  // The last step leaves the toasts: the focus has to stay on the button after them and not be
  // sent back to where it came from.
  for (const name of ['撤销', '关闭', '后']) {
    await userEvent.keyboard('{Tab}')
    await expect.element(page.getByRole('button', { name })).toHaveFocus()
  }
  // Four steps back: close button, action, the toast itself, then the button before it.
  await userEvent.keyboard('{Shift>}{Tab}{Tab}{Tab}{Tab}{/Shift}')
  await expect.element(page.getByRole('button', { name: '前' })).toHaveFocus()
})

it('spreads the toasts under the keyboard, and hands the focus on when one of them is closed', async () => {
  drawOnPage(
    <>
      <button type="button">前</button>
      <LastingToaster />
    </>,
  )
  // The newest toast stands first, so Tab reaches the third one.
  for (const count of [1, 2, 3]) toast(`第 ${count} 条`)
  await expect.poll(drawn).toBe(3)
  const spread = () => document.querySelectorAll('[data-sonner-toast][data-expanded=true]').length
  await userEvent.click(page.getByRole('button', { name: '前' }))
  await userEvent.keyboard('{Tab}')
  await expect.poll(spread).toBe(3)
  // Tab moves on to the close button of the third toast, and Enter closes it.
  await userEvent.keyboard('{Tab}{Enter}')
  await expect.poll(drawn).toBe(2)
  // The neighbour takes the focus in an animation frame after the click, hence the poll.
  await expect.poll(() => document.activeElement?.textContent).toBe('第 2 条')
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}')
  await expect.element(page.getByRole('button', { name: '前' })).toHaveFocus()
  // When the focus leaves, a made-up `mouseout` folds the stack again.
  await expect.poll(spread).toBe(0)
})

it.each(['keyboard', 'mouse'])(
  'gives the focus back when the %s undoes and the next toast says so',
  async (means) => {
    drawOnPage(
      <>
        <button type="button">前</button>
        <LastingToaster />
      </>,
    )
    // With the mouse, another toast stands by as a neighbour, and the focus has to pass it over
    // for the page.
    if (means === 'mouse') toast('另一条')
    toast('已移除', { action: { label: '撤销', onClick: () => toast('已恢复') } })
    await expect.element(page.getByRole('button', { name: '撤销' })).toBeVisible()
    // Puts the focus on the button to which it has to return.
    await userEvent.click(page.getByRole('button', { name: '前' }))
    if (means === 'mouse') await userEvent.click(page.getByRole('button', { name: '撤销' }))
    else await userEvent.keyboard('{Tab}{Tab}{Enter}')
    await expect.element(page.getByText('已恢复')).toBeVisible()
    // The undone toast takes its focused button with it; blurring that button first lets the
    // library give the focus back.
    await expect.element(page.getByRole('button', { name: '前' })).toHaveFocus()
  },
)

it('leaves a dialog open when a toast from before it is closed', async () => {
  // Doubles as the dialog's `onOpenChange`, so a request to close would really close it and fail
  // the last check.
  const draw = (dialogOpen: boolean) =>
    drawOnPage(
      <>
        <LastingToaster />
        <Dialog open={dialogOpen} onOpenChange={draw}>
          <DialogContent>
            <DialogTitle>计划</DialogTitle>
          </DialogContent>
        </Dialog>
      </>,
    )
  // The toast has to be there before the dialog opens, so the dialog starts closed.
  draw(false)
  toast.error('保存失败')
  await expect.poll(drawn).toBe(1)
  draw(true)
  await expect.element(page.getByText('计划')).toBeVisible()
  // This click lands outside the dialog's content, and the dialog must not take it as a wish to
  // close.
  await userEvent.click(page.elementLocator(document.querySelector('[data-close-button]') ?? document.body))
  await expect.poll(drawn).toBe(0)
  await expect.element(page.getByText('计划')).toBeVisible()
})

// The page stays light in all three cases; the theme is given to the toasts alone.
it.each(['light', 'dark', 'system'] as const)('is legible on a light page (%s)', async (theme) => {
  drawOnPage(<LastingToaster theme={theme} />)
  toast.success('密码已更新', {
    description: '请使用新密码重新登录',
    action: { label: '撤销', onClick() {} },
  })
  await expect.poll(drawn).toBe(1)
  const styleOf = (part: string) => {
    const element = document.querySelector(part)
    return element ? getComputedStyle(element) : undefined
  }
  const ground = (part: string) => paintedColor(styleOf(part)?.backgroundColor ?? '')
  const contrast = (text: string, surface: string) =>
    contrastRatio(paintedColor(styleOf(text)?.color ?? ''), ground(surface))
  const toastSurface = '[data-sonner-toast]'
  expect(contrast('[data-title]', toastSurface)).toBeGreaterThan(4.5)
  expect(contrast('[data-description]', toastSurface)).toBeGreaterThan(4.5)
  // The action has a surface of its own, so its label is measured against that and not against the
  // toast.
  expect(contrast('[data-action]', '[data-action]')).toBeGreaterThan(4.5)
  // Guards against a dark theme that is legible merely because it was drawn light. The `system`
  // case expects a light surface, so it counts on a browser that prefers light.
  expect(luminance(ground(toastSurface)) < 0.2).toBe(theme === 'dark')
})
