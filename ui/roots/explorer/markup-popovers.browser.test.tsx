/*
 * Drives the popovers in a browser with four roots, each of whose contents links to all four, so
 * that any chain can be walked by pressing links. `draw` puts the provider on the page together
 * with a toaster and a confirmation dialog, and each test brings the text around the links. The
 * helpers then find links and popovers by name and read from the document which popovers are open.
 * Between them the tests check the chain, the focus, dialogs, dismissal and placement.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
import { beforeEach, expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { AlertDialog, AlertDialogContent } from '@/ui/kit/dialogs/alert-dialog'
import { Dialog, DialogContent } from '@/ui/kit/dialogs/dialog'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { ContentExplorerAdapterProvider } from '@/ui/word/links/content-explorer'
import { MarkupLink } from '@/ui/word/links/MarkupLink'
import { useOpenMarkupPopover } from '@/ui/word/links/use-open-markup-popover'
import { exploredRoot, sampleAdapter } from './explorer.fixture'
import { MarkupPopoverProvider, type MarkupPopoverProviderProps } from './MarkupPopoverProvider'

const names = ['act', 'ced', 'duc', 'fac']
const target = (name: string) => ({ identifier: name, targetType: 'root', targetId: name }) as const

/**
 * The same links stand on the page and in each popover, so a name alone is ambiguous; `onPage` and
 * `linkIn` say which one is meant.
 */
const links = names.map((name) => <MarkupLink key={name} {...target(name)} />)

/** Asks in a dialog that belongs to the whole application. */
let ask = () => {}

const adapter = {
  ...sampleAdapter(Object.fromEntries(names.map((name) => [name, exploredRoot(name)]))),
  // The fixed height gives each popover a body of some size, which the placement test has to fit
  // into the window.
  renderRootCompactContent: () => <p className="h-120">{links}</p>,
  renderRootDeepEntry: () => (
    <button type="button" onClick={() => ask()}>
      撤销
    </button>
  ),
}

function Confirmation() {
  const [open, setOpen] = useState(false)
  // Assigned anew on each render, so that the button inside a popover can open this dialog, which
  // stands outside the popovers.
  ask = () => setOpen(true)
  return (
    <AlertDialog open={open} onOpenChange={setOpen}>
      <AlertDialogContent>真的吗？</AlertDialogContent>
    </AlertDialog>
  )
}

function draw(children: ReactNode, lockedTargets?: MarkupPopoverProviderProps['lockedTargets']) {
  // A new query client for each drawing keeps contents fetched in one test from being found in the
  // next.
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <ContentExplorerAdapterProvider value={adapter}>
        <Toaster />
        <Confirmation />
        <MarkupPopoverProvider lockedTargets={lockedTargets}>{children}</MarkupPopoverProvider>
      </ContentExplorerAdapterProvider>
    </QueryClientProvider>,
  )
}

/**
 * Finds nothing unless the test marks its own text with the test id `text`.
 */
const onPage = (name: string) => page.getByTestId('text').getByRole('button', { name })
const popover = (name: string) => page.getByRole('dialog', { name })
const linkIn = (name: string, to: string) => popover(name).getByRole('button', { name: to })
/**
 * Asks for `data-open`, so a popover that isn't marked as open doesn't count even if it is still
 * in the document. Names come in document order.
 */
const shownPopovers = () =>
  [...document.querySelectorAll('[data-markup-popover-layer][data-open]')].map((one) => one.ariaLabel)

beforeEach(async () => {
  await page.viewport(1024, 680)
  await moveMouseAway()
})

it('leads from popover to popover and back, with the focus on the link that led there', async () => {
  draw(<p data-testid="text">{links}</p>)
  await userEvent.click(onPage('act'))
  await userEvent.click(linkIn('act', 'ced'))
  // The chain is now act, ced, duc, but only its two ends are shown.
  await userEvent.click(linkIn('ced', 'duc'))
  await expect.poll(shownPopovers).toEqual(['act', 'duc'])
  await expect.element(popover('duc').getByLabelText('详情内容')).toHaveFocus()
  // Going back drops duc alone, and ced, which was hidden behind it, is shown again.
  await userEvent.click(popover('duc').getByRole('button', { name: '返回上一级' }))
  await expect.poll(shownPopovers).toEqual(['act', 'ced'])
  // A link in the first popover replaces what stands beside it, so the chain becomes act, fac and
  // doesn't grow.
  await userEvent.click(linkIn('act', 'fac'))
  await expect.poll(shownPopovers).toEqual(['act', 'fac'])
  await expect.element(popover('fac').getByLabelText('详情内容')).toHaveFocus()

  // Each Escape closes one layer and puts the focus on the link in the layer below that had opened
  // it.
  await userEvent.keyboard('{Escape}')
  await expect.element(linkIn('act', 'fac')).toHaveFocus()
  expect(shownPopovers()).toEqual(['act'])
  await userEvent.keyboard('{Escape}')
  await expect.element(onPage('act')).toHaveFocus()
  expect(shownPopovers()).toEqual([])
})

it('stays while a dialog asks about it, and gives way to a press on the page', async () => {
  draw(
    <p data-testid="text" className="flex flex-col items-end">
      <input aria-label="笔记" />
      {links}
    </p>,
  )
  await userEvent.click(onPage('act'))
  await userEvent.click(linkIn('act', 'ced'))
  await userEvent.click(popover('ced').getByRole('button', { name: '撤销' }))
  // This press lies outside both popovers, yet `keepsMarkupPopoverOpen` holds them, because the
  // dialog doesn't contain the link that opened the first one. The Escape after it is spent on the
  // dialog.
  await userEvent.click(page.getByText('真的吗？'))
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByText('真的吗？')).not.toBeInTheDocument()
  expect(shownPopovers()).toEqual(['act', 'ced'])

  // Here nothing holds the popovers. The focus stays in the input because `returnFocus` hands
  // nothing back once the focus has moved on to another element.
  await userEvent.click(page.getByLabelText('笔记'))
  await expect.element(popover('act')).not.toBeInTheDocument()
  await expect.element(page.getByLabelText('笔记')).toHaveFocus()
})

function Search({ onDismiss }: { readonly onDismiss?: () => void }) {
  const open = useOpenMarkupPopover()
  return (
    <input
      aria-label="搜索词"
      onKeyDown={({ key, currentTarget }) => {
        // The input itself is passed as the element that opens the popover, so the focus can come
        // back to it although it is no link.
        if (key === 'Enter') open(target(currentTarget.value), currentTarget, undefined, { onDismiss })
      }}
    />
  )
}

it('opens over a modal dialog, which stays and gets the focus back', async () => {
  draw(
    <Dialog defaultOpen>
      <DialogContent aria-label="搜索" data-testid="text">
        <Search />
        {links}
      </DialogContent>
    </Dialog>,
  )
  await userEvent.fill(page.getByLabelText('搜索词'), 'act')
  await userEvent.keyboard('{Enter}')
  // No link has opened it, behind which the keyboard could go on.
  await expect.element(popover('act').getByLabelText('详情内容')).toHaveFocus()
  // Starting from the last button, Tab has to wrap round to the first one, and Shift+Tab back
  // again.
  const lastButton = await popover('act').getByRole('button', { name: '撤销' }).findElement()
  lastButton.focus()
  await userEvent.tab()
  await expect.element(popover('act').getByRole('button').first()).toHaveFocus()
  await userEvent.tab({ shift: true })
  await expect.element(popover('act').getByRole('button', { name: '撤销' })).toHaveFocus()
  await userEvent.click(linkIn('act', 'ced'))
  await userEvent.click(popover('ced').getByLabelText('详情内容'))
  expect(shownPopovers()).toEqual(['act', 'ced'])
  await userEvent.keyboard('{Escape}')
  await expect.element(linkIn('act', 'ced')).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByLabelText('搜索词')).toHaveFocus()
  // The two Escapes were spent on the two popovers, so the modal dialog is still open. `popover`
  // finds any dialog by its name, here the modal one.
  await expect.element(popover('搜索')).toHaveAttribute('data-open')
})

it('says what it refuses or lets go, and closes by the link that opened it', async () => {
  const dismissed: string[] = []
  draw(
    <div data-testid="text">
      <Search onDismiss={() => dismissed.push('搜索')} />
      {links}
    </div>,
    [target('duc')],
  )
  const search = async (name: string) => {
    await userEvent.fill(page.getByLabelText('搜索词'), name)
    await userEvent.keyboard('{Enter}')
  }
  // duc is among the locked targets, so the request is refused and its `onDismiss` runs at once.
  // The link to duc pressed next opens nothing either.
  await search('duc')
  await expect.poll(() => dismissed).toHaveLength(1)
  await userEvent.click(onPage('duc'))
  expect(shownPopovers()).toEqual([])

  await search('act')
  await expect.poll(shownPopovers).toEqual(['act'])
  // act is shown already, so its link inside itself changes nothing, and the next press still
  // starts from act alone.
  await userEvent.click(linkIn('act', 'act'))
  await userEvent.click(linkIn('act', 'ced'))
  await expect.poll(shownPopovers).toEqual(['act', 'ced'])
  // Still one: ced was added behind act, so the entry from the search is in the chain and hasn't
  // been let go.
  expect(dismissed).toHaveLength(1)

  // act is open, but the search opened it, not this link. So the notice appears and a new chain
  // starts from the link; the searched entry drops out, which brings the count to two.
  await userEvent.click(onPage('act'))
  await expect.element(page.getByText('这就是当前正在展示的内容')).toBeVisible()
  await expect.poll(shownPopovers).toEqual(['act'])
  expect(dismissed).toHaveLength(2)

  await userEvent.click(linkIn('act', 'ced'))
  await userEvent.click(popover('ced').getByRole('button', { name: '返回上一级' }))
  await expect.poll(shownPopovers).toEqual(['act'])
  // Now this link has opened act itself, and no second popover is left, so pressing it closes act.
  // With ced still open the same press would have started a new chain instead.
  await userEvent.click(onPage('act'))
  await expect.poll(shownPopovers).toEqual([])
})

it.each([
  ['beside a text', 'reading-body', 'left-25 top-80'],
  ['at the end of a text', 'reading-body', 'right-16 bottom-2'],
  ['in the middle of a list', undefined, 'left-1/2 top-80'],
])('cuts no popover in the smallest window with the largest letters: %s', async (_name, region, place) => {
  // The root element outlasts the drawing, so the attribute is deleted again at the end of the
  // test.
  document.documentElement.dataset.fontSize = 'large'
  draw(
    <div data-testid="text" data-markup-region={region} className="fixed inset-x-15 top-10 bottom-0">
      <span className={`fixed ${place}`}>{links[0]}</span>
    </div>,
  )
  await userEvent.click(onPage('act'))
  await userEvent.click(linkIn('act', 'ced'))
  const boxOf = (name: string) => popover(name).element().getBoundingClientRect()
  await expect.element(linkIn('ced', 'duc')).toBeVisible()
  await expect.poll(() => boxOf('ced').width).toBe(432)
  // A popover whose content has just grown gets its new place a moment later.
  const leastRoom = () =>
    Math.min(
      ...[boxOf('act'), boxOf('ced')].flatMap(({ left, top, right, bottom }) => [
        left,
        top - 40,
        1024 - right,
        680 - bottom,
      ]),
    )
  // The smallest distance of either popover to an edge, where the top counts from 40 pixels down:
  // a box that starts at 50 has 10 left there. Below 0, something is cut.
  await expect.poll(leastRoom).toBeGreaterThanOrEqual(0)
  const [first, second] = [boxOf('act'), boxOf('ced')]
  // Either popover may be the left one. Touching edges pass, so 500 beside 500 is no overlap.
  expect(first.right <= second.left || second.right <= first.left).toBe(true)
  delete document.documentElement.dataset.fontSize
})
