/*
 * Drives menus, dialogs, popovers and long lists in a real browser by key presses, and checks
 * where the focus lands and what stays in sight. The first test walks one path through nested
 * overlays and back, counting the open ones on the way. The second runs the same steps over four
 * kinds of scrolling list and measures the current row against the faded edges. Focus and
 * scrolling may settle after a key press, so both poll before they go on.
 */
import { type ReactNode, useState } from 'react'
import { beforeEach, expect, it } from 'vitest'
import { userEvent } from 'vitest/browser'
import { Button } from '@/ui/kit/buttons/Button'
import { Command, CommandGroup, CommandInput, CommandItem, CommandList } from '@/ui/kit/command/command'
import { Dialog, DialogContentNoClose, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { Select, SelectContent, SelectItem, SelectTrigger } from '@/ui/kit/fields/select'
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuTrigger,
} from '@/ui/kit/popups/dropdown-menu'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/kit/popups/popover'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { ScrollViewCorner } from '@/ui/kit/surfaces/ScrollViewCorner'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { ListFilterMenu } from './ListFilterMenu'
import { ListFilterSearch } from './ListFilterSearch'
import { ListFilterSubmenu } from './ListFilterSubmenu'

beforeEach(moveMouseAway)

/**
 * Ties the trigger inside the dialog to a popover that is declared outside it.
 */
const wordPopover = createPopoverHandle()

/**
 * The dialog stands beside the menu, not in it, and opens through state: it must outlive the menu
 * item that was chosen, and it has no trigger of its own to give the focus back to.
 */
function Screen() {
  const [planOpen, setPlanOpen] = useState(false)
  return (
    <>
      <ListFilterMenu>
        <DropdownMenuLabel>缩小范围</DropdownMenuLabel>
        <ListFilterSubmenu icon={null} label="词书">
          <ListFilterSearch aria-label="搜索词书">
            {(query) =>
              ['高考', '雅思', '雅思精选'].map(
                (book) =>
                  book.includes(query) && (
                    <DropdownMenuItem key={book} onClick={() => setPlanOpen(true)}>
                      {book}
                    </DropdownMenuItem>
                  ),
              )
            }
          </ListFilterSearch>
        </ListFilterSubmenu>
      </ListFilterMenu>
      <Dialog open={planOpen} onOpenChange={setPlanOpen}>
        <DialogContentNoClose>
          <DialogTitle>学习计划</DialogTitle>
          <Button>保存</Button>
          <PopoverTrigger handle={wordPopover} render={<Button />}>
            说明
          </PopoverTrigger>
        </DialogContentNoClose>
      </Dialog>
      <Popover handle={wordPopover}>
        <PopoverContent>
          <Button>知道了</Button>
        </PopoverContent>
      </Popover>
    </>
  )
}

/**
 * The label comes first, since a search field has no text content to be known by.
 */
const focused = () => document.activeElement?.ariaLabel ?? document.activeElement?.textContent
/**
 * Polls because the focus may move only some time after the key press. The name serves as the
 * message, to tell which step failed.
 */
const focusOn = (name: string) => expect.poll(focused, { message: name }).toBe(name)
/**
 * Leaves out overlays marked as closed that are still in the document. A popover counts through
 * its dialog role.
 */
const overlays = () => document.querySelectorAll(':is([role=menu], [role=dialog]):not([data-closed])').length

it('goes from the search in a submenu through a dialog into a popover, and back, by the keyboard alone', async () => {
  drawOnPage(<Screen />)
  await userEvent.keyboard('{Tab}{Enter}')
  await focusOn('词书')
  // Assistive technology loses the items behind anything else that could take the focus.
  expect(document.querySelector('[role=menu] [tabindex]:not([role=menuitem])')).toBeNull()
  await userEvent.keyboard('{ArrowRight}')
  await focusOn('搜索词书')
  // Escape closes the submenu alone: the focus returns to the item that opened it, and one menu is
  // still open.
  await userEvent.keyboard('{Escape}')
  await focusOn('词书')
  expect(overlays()).toBe(1)

  await userEvent.keyboard('{ArrowRight}')
  await focusOn('搜索词书')
  // Two of the three books contain the typed text, so the second press of the arrow ends on the
  // last one.
  await userEvent.keyboard('雅思{ArrowDown}{ArrowDown}')
  await focusOn('雅思精选')
  // The chosen item opens the dialog, whose first button takes the focus.
  await userEvent.keyboard('{Enter}')
  await focusOn('保存')
  await userEvent.keyboard('{Tab}{Enter}')
  await focusOn('知道了')
  // The dialog and the popover. A menu still open behind them would make it more.
  expect(overlays()).toBe(2)

  await userEvent.keyboard('{Escape}')
  // The first Escape reaches the popover only, so its trigger in the dialog has the focus again.
  await focusOn('说明')
  expect(overlays()).toBe(1)
  await userEvent.keyboard('{Escape}')
  // The item that opened the dialog went away with its menu, so the focus has to go further back,
  // to what opens the menu.
  await focusOn('筛选')
  expect(overlays()).toBe(0)
})

/**
 * Enough rows to overflow each list, with some to spare below the furthest one that the test
 * reaches, row 30.
 */
const rows = Array.from({ length: 40 }, (_, index) => `第 ${index} 行`)
/** By name: what is drawn, and the keys to its first row, to the next one and to the one before. */
const longLists: readonly (readonly [string, ReactNode, string, string, string])[] = [
  [
    'a menu',
    <DropdownMenu key="menu">
      <DropdownMenuTrigger>打开</DropdownMenuTrigger>
      <DropdownMenuContent className="h-60">
        {rows.map((row) => (
          <DropdownMenuItem key={row}>{row}</DropdownMenuItem>
        ))}
      </DropdownMenuContent>
    </DropdownMenu>,
    '{Tab}{Enter}',
    '{ArrowDown}',
    '{ArrowUp}',
  ],
  [
    'a select',
    <Select key="select">
      <SelectTrigger>打开</SelectTrigger>
      <SelectContent className="h-60">
        {rows.map((row) => (
          <SelectItem key={row} value={row}>
            {row}
          </SelectItem>
        ))}
      </SelectContent>
    </Select>,
    '{Tab}{Enter}',
    '{ArrowDown}',
    '{ArrowUp}',
  ],
  [
    'a column of results under its heading',
    <Command key="command" inputValue="" onInputValueChange={() => undefined}>
      <CommandInput aria-label="搜索" />
      <CommandList aria-label="搜索结果" height="results">
        <ScrollView gutter="overlay" height="full">
          <CommandGroup heading="单词" headingSticky>
            {rows.map((row) => (
              <CommandItem key={row} value={row}>
                {row}
              </CommandItem>
            ))}
          </CommandGroup>
        </ScrollView>
      </CommandList>
    </Command>,
    '{Tab}{ArrowDown}',
    '{ArrowDown}',
    '{ArrowUp}',
  ],
  [
    'a list with a corner action',
    <ScrollView key="list" height="fixed">
      {rows.map((row) => (
        <button key={row} type="button" className="block">
          {row}
        </button>
      ))}
      <ScrollViewCorner>回到顶部</ScrollViewCorner>
    </ScrollView>,
    '{Tab}',
    '{Tab}',
    '{Shift>}{Tab}{/Shift}',
  ],
]

/**
 * Some lists mark the current row while the focus may stay in a search field. Plain buttons have
 * no such mark, and there the focused element is the row.
 */
const currentRow = () => document.querySelector('[data-highlighted]') ?? document.activeElement

/** Whether the row lies clear of the edges at which its list fades, and of a heading that sticks there. */
function isWhollyVisible(row: Element | null): boolean {
  const viewport = row?.closest('[data-scroll-view-viewport]')
  const view = viewport?.parentElement
  // A list that has not scrolled proves nothing about keeping a row in sight, so it counts as a
  // failure.
  if (!row || !view || viewport.scrollTop === 0) return false
  // The fades are pseudo-elements, which have no box of their own to measure, so their computed
  // height is read. Without a height in pixels this is NaN, every comparison with it is false, and
  // the check fails.
  const fadeOf = (element: Element, layer: string) =>
    Number.parseFloat(getComputedStyle(element, layer).height)
  const heading = view.querySelector('[data-scroll-view-sticky-header]')
  // Under a sticky heading the fade hangs below the heading, else it starts at the top of the
  // view. With a heading that ends at 40 and a fade of 16, a row must start at 55 or lower, the
  // pixel of tolerance included.
  const top = heading
    ? heading.getBoundingClientRect().bottom + fadeOf(heading, '::after')
    : view.getBoundingClientRect().top + fadeOf(view, '::before')
  const bottom = view.getBoundingClientRect().bottom - fadeOf(view, '::after')
  const box = row.getBoundingClientRect()
  // One pixel of tolerance at either edge allows for fractional positions.
  return box.top >= top - 1 && box.bottom <= bottom + 1
}

it.each(longLists)('keeps in sight what the keyboard is on in %s', async (_, list, first, next, previous) => {
  drawOnPage(list)
  await userEvent.keyboard(first)
  // Waits until the list is open and on its first row, or the presses that follow could go astray.
  await expect.poll(() => currentRow()?.textContent).toBe('第 0 行')
  // Goes to row 20 without checks, far enough from the start for the list to have scrolled.
  await userEvent.keyboard(next.repeat(20))
  // Ten rows on to 30, then fourteen back to 16, so the row meets the lower edge and then the
  // upper one while the list stays scrolled.
  for (const key of [...Array(10).fill(next), ...Array(14).fill(previous)]) {
    await userEvent.keyboard(key)
    await expect.poll(() => isWhollyVisible(currentRow()), { message: currentRow()?.textContent }).toBe(true)
  }
})
