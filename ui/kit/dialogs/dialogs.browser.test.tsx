/*
 * Checks in a real browser where the focus lands when dialogs open and close, which presses and
 * keys close them, and how tall content scrolls. Tests that change state define a local `draw`
 * that calls `drawOnPage` again with new values; they count on the second call updating the tree
 * already on the page, so that a dialog passes from closed to open and back. Focus and fading
 * settle some time after a draw, so those checks poll, and a plain `expect` comes only after
 * something has been awaited.
 */
import { expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Button } from '@/ui/kit/buttons/Button'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import {
  AlertDialog,
  AlertDialogAcknowledgeFooter,
  AlertDialogContent,
  AlertDialogFooter,
  AlertDialogTitle,
} from './alert-dialog'
import { Dialog, DialogBody, DialogContent, DialogHeader, DialogTitle, DialogTrigger } from './dialog'

/**
 * Gives the first match in the document, or null once that part is unmounted, which the tests
 * below poll for as the end of closing.
 */
const slot = (name: string) => document.querySelector(`[data-slot=${name}]`)
const focusedSlot = () => document.activeElement?.getAttribute('data-slot')

it('gives the focus to the dialog after the mouse, to its first control after the keyboard', async () => {
  drawOnPage(
    <Dialog>
      <DialogTrigger>打开</DialogTrigger>
      <DialogContent>
        <DialogTitle>计划</DialogTitle>
      </DialogContent>
    </Dialog>,
  )
  await userEvent.click(page.getByText('打开'))
  await expect.poll(focusedSlot).toBe('dialog-content')
  await userEvent.keyboard('{Escape}')
  await expect.poll(focusedSlot).toBe('dialog-trigger')
  // Enter presses the trigger only because the poll above has seen the focus return to it.
  await userEvent.keyboard('{Enter}')
  await expect.poll(focusedSlot).toBe('dialog-close')
})

it('is not closed by the double click that opens it', async () => {
  // The spy doesn't redraw, so a request to close is counted but the dialog stays open for the
  // next press.
  const changeOpen = vi.fn()
  const draw = (open: boolean) =>
    drawOnPage(
      <>
        <Button onClick={() => draw(true)}>打开</Button>
        <Dialog open={open} onOpenChange={changeOpen}>
          <DialogContent>
            <DialogTitle>计划</DialogTitle>
          </DialogContent>
        </Dialog>
      </>,
    )
  draw(false)
  // The first click redraws with `open` true; the second comes right after it at the same point,
  // where it could count as a press beside the dialog.
  await userEvent.dblClick(page.getByText('打开'))
  await expect.element(page.getByRole('dialog')).toBeVisible()
  expect(changeOpen).not.toHaveBeenCalled()
  // The corner of the page lies outside the popup. This one call shows that presses outside are
  // reported at all, so the zero above comes from the double click being ignored.
  await userEvent.click(document.body, { position: { x: 1, y: 1 } })
  expect(changeOpen).toHaveBeenCalledOnce()
})

it.each([
  [Dialog, DialogContent, DialogTitle],
  [AlertDialog, AlertDialogContent, AlertDialogTitle],
])(
  'gives the focus back to a place that Tab passes over, not to a button in it',
  async (Root, Content, Title) => {
    // With `tabIndex={-1}`, `main` takes the focus from a script but not from Tab. The button in
    // it is the nearest wrong answer: the first thing Tab would reach there.
    const draw = (open: boolean) =>
      drawOnPage(
        <>
          <main tabIndex={-1}>
            <button type="button">收藏</button>
          </main>
          <Root open={open}>
            <Content>
              <Title>确认退出？</Title>
            </Content>
          </Root>
        </>,
      )
    draw(false)
    const place = document.querySelector('main')
    place?.focus()
    draw(true)
    // Without this wait the last poll could pass at once, with the focus never having left `main`.
    await expect.poll(() => document.activeElement).not.toBe(place)
    draw(false)
    await expect.poll(() => document.activeElement).toBe(place)
  },
)

it('gives the focus to nothing of the past when the page around it has gone on', async () => {
  // The `key` makes 'search' and 'start' two separate dialogs, each with its own memory of what
  // had the focus. An undefined `dialog` removes it outright instead of closing it through `open`.
  const draw = (dialog: 'search' | 'start' | undefined, screen: 'preview' | 'session') =>
    drawOnPage(
      <>
        <button type="button">搜索</button>
        {screen === 'preview' && <button type="button">从这一页开始</button>}
        {dialog && (
          <Dialog key={dialog} open>
            <DialogContent>
              <DialogTitle>{dialog}</DialogTitle>
            </DialogContent>
          </Dialog>
        )}
      </>,
    )
  // Inside a dialog this gives the text of the whole dialog, so 'search' matches whether the popup
  // or a control in it has the focus.
  const focused = () => {
    const element = document.activeElement
    return (element?.closest('[role=dialog]') ?? element)?.textContent
  }
  draw(undefined, 'preview')
  page.getByText('搜索').element().focus()
  draw('search', 'preview')
  await expect.poll(focused).toBe('search')
  draw(undefined, 'preview')
  await expect.poll(focused).toBe('搜索')
  page.getByText('从这一页开始').element().focus()
  draw('start', 'preview')
  await expect.poll(focused).toBe('start')
  // The dialog and the button that had the focus before it go in the same draw. The search button
  // is still there and had the focus before the earlier dialog, so it is the one that must not get
  // it now.
  draw(undefined, 'session')
  // The body has the focus as soon as the focused element is removed, so a poll would pass
  // immediately. Waiting a frame gives a late return of the focus time to show.
  await new Promise((resolve) => requestAnimationFrame(resolve))
  expect(document.activeElement).toBe(document.body)
})

it('leaves the focus to the dialog that follows it', async () => {
  // Both dialogs stay mounted and only `open` changes, so `draw('question')` closes one and opens
  // the other in a single render.
  const draw = (shown?: 'start' | 'question') =>
    drawOnPage(
      <>
        <button type="button">开始</button>
        <Dialog open={shown === 'start'}>
          <DialogContent>
            <DialogTitle>规划学习</DialogTitle>
          </DialogContent>
        </Dialog>
        <AlertDialog open={shown === 'question'}>
          <AlertDialogContent>
            <AlertDialogTitle>这一天已经完成</AlertDialogTitle>
            <AlertDialogAcknowledgeFooter acknowledge={{ label: '开始学习' }} />
          </AlertDialogContent>
        </AlertDialog>
      </>,
    )
  draw()
  document.querySelector('button')?.focus()
  draw('start')
  // Only a dialog that can be seen fades out.
  await expect.poll(() => getComputedStyle(slot('dialog-content') ?? document.body).opacity).toBe('1')
  await expect.poll(() => slot('dialog-content')?.contains(document.activeElement)).toBe(true)
  draw('question')
  await expect.poll(() => slot('dialog-content')).toBeNull()
  // Read once the first dialog is gone, so its closing has had the chance to pull the focus away
  // from the acknowledge button.
  expect(focusedSlot()).toBe('alert-dialog-acknowledge')
})

it.each(['panel', 'content'] as const)('scrolls a tall dialog (%s) inside the window', async (scroll) => {
  const lines = Array.from({ length: 80 }, (_, index) => `第 ${index} 行`).map((line) => (
    <p key={line}>{line}</p>
  ))
  drawOnPage(
    <Dialog defaultOpen>
      <DialogContent scroll={scroll} disableSurfaceMotion>
        <DialogHeader>
          <DialogTitle>一个很长很长的标题，长到在关闭按钮前面必须换行才能完整显示出来</DialogTitle>
        </DialogHeader>
        {scroll === 'panel' ? lines : <DialogBody>{lines}</DialogBody>}
      </DialogContent>
    </Dialog>,
  )
  const box = (name: string) => slot(name)?.getBoundingClientRect() ?? new DOMRect()
  await expect.element(page.getByText('第 1 行')).toBeVisible()
  // Measured before scrolling: the same `top` afterwards shows that the button stays put while the
  // lines move.
  const close = box('dialog-close')
  expect(box('dialog-content').bottom).toBeLessThan(window.innerHeight)
  expect(box('dialog-title').right).toBeLessThanOrEqual(close.left)

  page.getByText('第 79 行').element().scrollIntoView()
  await expect.poll(() => box('dialog-close').top).toBe(close.top)
  expect(page.getByText('第 79 行').element().getBoundingClientRect().bottom).toBeLessThan(
    box('dialog-content').bottom,
  )
})

it('leaves a blocked alert dialog open until its caller closes it', async () => {
  const [closed, acknowledged] = [vi.fn(), vi.fn()]
  const draw = (blocked: string | undefined) =>
    drawOnPage(
      <AlertDialog open blocked={blocked} onOpenChange={closed}>
        <AlertDialogContent>
          <AlertDialogTitle>已在别处登录</AlertDialogTitle>
          <AlertDialogFooter />
          <AlertDialogAcknowledgeFooter acknowledge={{ label: '重新登录', onClick: acknowledged }} />
        </AlertDialogContent>
      </AlertDialog>,
    )
  draw('session-revoked')
  await expect.element(page.getByText('已在别处登录')).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await userEvent.click(page.getByText('重新登录'))
  // The button's own handler ran once, while neither Escape nor that press asked the dialog to
  // close.
  expect([acknowledged.mock.calls.length, closed.mock.calls.length]).toEqual([1, 0])
  expect(slot('alert-dialog-cancel')).toBeNull()

  // Lifting the block brings back the cancel button of the same `AlertDialogFooter`, and pressing
  // it reports one change.
  draw(undefined)
  await userEvent.click(page.getByText('取消'))
  expect(closed).toHaveBeenCalledOnce()
})

it('leaves the dialog below open when a question over it was pressed beside and then escaped', async () => {
  const answered = vi.fn()
  drawOnPage(
    <>
      <Dialog defaultOpen>
        <DialogContent />
      </Dialog>
      <AlertDialog defaultOpen onOpenChange={answered}>
        <AlertDialogContent>
          <AlertDialogFooter />
        </AlertDialogContent>
      </AlertDialog>
    </>,
  )
  // The focus on the cancel button shows that the question, not the dialog below, has the keyboard
  // before anything is pressed.
  await expect.poll(focusedSlot).toBe('alert-dialog-cancel')
  await userEvent.click(page.elementLocator(document.documentElement), { position: { x: 5, y: 5 } })
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => slot('alert-dialog-content')).toBeNull()
  // The single call belongs to Escape; had the press beside the question counted too, there would
  // be two.
  expect(answered).toHaveBeenCalledOnce()
  expect(document.querySelectorAll('[data-slot=dialog-content][data-open]').length).toBe(1)
})

// With 'pass', one Escape closes both the tooltip and the dialog, leaving 0 open; with 'consume'
// it stops at the tooltip and leaves 1.
it.each([
  ['pass', 0],
  ['consume', 1],
] as const)(
  'lets Escape in a tooltip (%s) reach the dialog around it, or not',
  async (escapeKey, dialogsLeft) => {
    drawOnPage(
      <Dialog defaultOpen>
        <DialogContent>
          <Tooltip escapeKey={escapeKey}>
            <TooltipTrigger delay={0} render={<Button />}>
              说明
            </TooltipTrigger>
            <TooltipContent>全文</TooltipContent>
          </Tooltip>
        </DialogContent>
      </Dialog>,
    )
    await userEvent.hover(page.getByText('说明'))
    await expect.element(page.getByText('全文')).toBeVisible()
    await userEvent.keyboard('{Escape}')
    await expect.poll(() => slot('tooltip-content')).toBeNull()
    // Counts by `data-open`, so a popup that is still fading out no longer counts as open.
    expect(document.querySelectorAll('[data-slot=dialog-content][data-open]').length).toBe(dialogsLeft)
  },
)
