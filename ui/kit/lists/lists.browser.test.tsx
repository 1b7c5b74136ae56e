/*
 * Checks in a real browser where the focus goes in the list controls: between a filter's search
 * and its options, through the rows of a scrolling list, and away from a clicked view switch.
 * Small components hold the state that a page would hold, and the tests press real keys against
 * them. Most key sequences build on the focus left by the previous one, so their order matters.
 */
import { useState } from 'react'
import { beforeEach, expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { DropdownMenuCheckboxItem } from '@/ui/kit/popups/dropdown-menu'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { ListFilterClearAll } from './ListFilterClearAll'
import { ListFilterMenu } from './ListFilterMenu'
import { ListFilterSearch } from './ListFilterSearch'
import { ListFilterSubmenu } from './ListFilterSubmenu'
import { PreviewWordViewSwitch, type WordView } from './PreviewWordViewSwitch'
import { useBrowseMoveKeys } from './use-browse-move-keys'

beforeEach(moveMouseAway)

const kinds = ['adjective', 'adverb', 'noun', 'verb']
/**
 * Shared by the tests, because `Filters` reports each wish to open or close here, whether or not
 * `open` is given.
 */
const opened: boolean[] = []

function Filters({ open }: { open?: boolean }) {
  const [chosen, setChosen] = useState<readonly string[]>([])
  return (
    <ListFilterMenu activeCount={chosen.length} open={open} onOpenChange={(next) => opened.push(next)}>
      <ListFilterSubmenu icon={null} label="词性">
        <ListFilterSearch aria-label="搜索词性选项">
          {(query) =>
            kinds
              .filter((kind) => kind.includes(query))
              .map((kind) => (
                <DropdownMenuCheckboxItem
                  key={kind}
                  checked={chosen.includes(kind)}
                  onCheckedChange={() => setChosen([...chosen, kind])}
                >
                  {kind}
                </DropdownMenuCheckboxItem>
              ))
          }
        </ListFilterSearch>
      </ListFilterSubmenu>
      <ListFilterClearAll onAction={() => setChosen([])} />
    </ListFilterMenu>
  )
}
/**
 * Names must match exactly, or "word 2" would also find "word 20", and 筛选 the trigger that has a
 * count in its name.
 */
const trigger = (name: string) => page.getByRole('button', { name, exact: true })
const submenu = () => page.getByRole('menuitem', { name: '词性' })

it('filters by keyboard alone, from the search to its options and back out', async () => {
  drawOnPage(<Filters />)
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  await expect.element(submenu()).toHaveFocus()
  await userEvent.keyboard('{ArrowRight}')
  const search = page.getByRole('searchbox')
  // Entering the submenu by keyboard focuses its first option, and `ListFilterSearch` passes that
  // focus on to the field.
  await expect.element(search).toHaveFocus()

  await userEvent.keyboard('verb')
  await expect.element(search).toHaveFocus()
  // "verb" is also part of "adverb", so two options are left to step through.
  expect(
    page
      .getByRole('menuitemcheckbox')
      .elements()
      .map(({ textContent }) => textContent),
  ).toEqual(['adverb', 'verb'])
  // Down to "adverb", down to "verb", choose it, up to "adverb", and up once more from the first
  // option into the search.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}{ArrowUp}{ArrowUp}')
  await expect.element(search).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  // Escape closes the submenu alone. Its trigger gets the focus back in a later animation frame,
  // so this has to wait.
  await expect.element(submenu()).toHaveFocus()
  await expect.poll(() => search.elements()).toEqual([])

  await userEvent.keyboard('{ArrowDown}')
  await expect.element(page.getByText('清除全部筛选')).toHaveFocus()
  expect(document.querySelector('[data-slot=list-filter-trigger]')?.ariaLabel).toBe('筛选（1）')
  await userEvent.keyboard('{Enter}')
  await expect.element(trigger('筛选')).toHaveFocus()
  await expect.poll(() => page.getByRole('menu').elements()).toEqual([])
})

it('leaves it to its owner whether the menu is open', async () => {
  // The test before this one may have left entries.
  opened.length = 0
  drawOnPage(<Filters open={false} />)
  await trigger('筛选').click()
  // The click asks once for opening, but with `open` held at false no menu appears.
  expect([opened, page.getByRole('menu').elements().length]).toEqual([[true], 0])
})

/** Beside a text, a list of which each row has two controls. */
function Reading() {
  // State rather than a ref, so that mounting the list renders again and hands the element to the
  // hook.
  const [viewport, setViewport] = useState<HTMLElement | null>(null)
  // Nothing is chosen at first.
  const [index, setIndex] = useState(-1)
  useBrowseMoveKeys({ viewport, currentIndex: index, totalWords: 40, onSelectIndex: setIndex })
  return (
    <>
      <button type="button">before</button>
      <ul ref={setViewport} tabIndex={-1} style={{ height: 100, overflowY: 'auto' }}>
        {Array.from({ length: 40 }, (_, place) => (
          <li key={String(place)} aria-posinset={place + 1} data-active={place === index ? '' : undefined}>
            <button type="button" onClick={() => setIndex(place)}>{`word ${place}`}</button>
            <button type="button">{`keep ${place}`}</button>
          </li>
        ))}
      </ul>
      <button type="button">text of {index}</button>
    </>
  )
}
const focused = () => document.activeElement?.textContent
/**
 * Gives the text of whatever has the focus after the keys, which names the button since each row
 * has its own number.
 */
async function press(keys: string) {
  await userEvent.keyboard(keys)
  return focused()
}

it('takes the focus along with the arrow keys, so that Enter presses the chosen row', async () => {
  drawOnPage(<Reading />)
  await trigger('word 5').click()
  // From row 5 two steps lead to row 7. Enter then presses the focused button, and only its own
  // click handler has to choose the row.
  expect(await press('{ArrowDown}{ArrowDown}{Enter}')).toBe('word 7')
  await expect.element(trigger('text of 7')).toBeVisible()
})

it('has one row for the Tab key: the chosen one, or the first in sight', async () => {
  drawOnPage(<Reading />)
  await trigger('word 2').click()
  // The second control of the chosen row comes next, and after it the focus leaves the list
  // instead of visiting row 3.
  expect(await press('{Tab}')).toBe('keep 2')
  expect(await press('{Tab}')).toBe('text of 2')
  // Holds Shift down, presses Tab and lets go of Shift: one step backwards.
  const back = '{Shift>}{Tab}{/Shift}'
  // Three steps back pass "keep 2" and "word 2" and leave the list at its upper end.
  expect(await press(`${back}${back}${back}`)).toBe('before')

  const list = page.getByRole('list').element()
  // Takes the chosen row 2 out of sight, so that the list has to offer another row to the Tab key.
  list.scrollTop = list.scrollHeight
  const { top } = list.getBoundingClientRect()
  // A row cut off by the upper edge does not count, as its buttons begin above the list.
  const isInSight = (button: Element) => button.getBoundingClientRect().top >= top
  const first = [...list.querySelectorAll('button')].find(isInSight)
  expect(await press('{Tab}')).toBe(first?.textContent)
  // The text still names row 2: moving through a row by Tab does not choose it.
  expect(await press('{Tab}{Tab}')).toBe('text of 2')
  // From there the arrow keys go on, not from the chosen row far above.
  const next = first?.parentElement?.nextElementSibling?.firstElementChild
  // Two steps back reach the first button of the row in sight, and the arrow leads to the same
  // button one row further.
  expect(await press(`${back}${back}{ArrowDown}`)).toBe(next?.textContent)
  // For whoever presses no key, all of them are still there.
  await expect.poll(() => list.querySelectorAll('[tabindex]').length).toBe(0)
})

function ViewSwitch() {
  const [view, setView] = useState<WordView>('list')
  return <PreviewWordViewSwitch view={view} onViewChange={setView} />
}

it('leaves the arrow keys to the list once its view was clicked, and keeps them where the keyboard chose it', async () => {
  drawOnPage(<ViewSwitch />)
  const [list, grid] = [page.getByRole('radio', { name: '列表' }), page.getByRole('radio', { name: '网格' })]
  await grid.click()
  await expect.element(grid).toBeChecked()
  // A radio group that still had the focus would go to the other view here.
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(grid).toBeChecked()
  // Tab brings the focus back by keyboard, so this time the arrow changes the view and the switch
  // keeps the focus.
  await userEvent.keyboard('{Tab}{ArrowLeft}')
  await expect.element(list).toBeChecked()
  await expect.element(list).toHaveFocus()
})
