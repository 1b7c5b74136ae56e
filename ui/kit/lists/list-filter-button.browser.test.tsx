/*
 * Drives the filter button in a real browser with the keyboard alone, over three words and two
 * filters. One test walks a single path: choose a status, then a day, then clear both. Each step
 * starts from the focus and choices that the one before it left, so the key presses cannot be
 * reordered.
 */
import { beforeEach, expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { ListFilterButton } from './ListFilterButton'
import type { ListFilterDimension } from './list-filters'
import { localFilterExecution } from './local-filters'
import { useListViewState } from './use-list-view-state'

beforeEach(moveMouseAway)

interface Word {
  readonly spelling: string
  readonly status: string
  readonly day: number
}

/**
 * Kept outside the component, so that the execution built on each render has the same list in its
 * `deps`.
 */
const words: readonly Word[] = [
  { spelling: 'able', status: 'known', day: 1 },
  { spelling: 'about', status: 'fuzzy', day: 2 },
  { spelling: 'cat', status: 'known', day: 2 },
]
const dimensions: readonly ListFilterDimension<Word>[] = [
  {
    key: 'status',
    label: '状态',
    options: [
      { value: 'known', label: '认识' },
      { value: 'fuzzy', label: '模糊' },
      { value: 'unknown', label: '忘记' },
    ],
    of: ({ status }) => status,
    revealsColumn: 'status',
  },
  { key: 'day', label: '来源', of: ({ day }) => day, optionLabel: (day) => `Day ${day}` },
]
/**
 * Filled by the view's callback and never emptied, so a second test here would find the entries of
 * the first.
 */
const revealed: string[] = []

function Words() {
  const view = useListViewState({
    scope: 'words',
    dimensions,
    execution: localFilterExecution(words),
    onRevealColumns: (columns) => revealed.push(...columns),
  })
  return (
    <>
      <ListFilterButton view={view} />
      <output>{view.result.map(({ spelling }) => spelling).join(' ')}</output>
    </>
  )
}

/**
 * An `<output>` has the role of a status by default.
 */
const listShows = (text: string) => expect.element(page.getByRole('status')).toHaveTextContent(text)
const optionTexts = (role: 'menuitemradio' | 'menuitemcheckbox') =>
  expect.poll(() =>
    page
      .getByRole(role)
      .elements()
      .map(({ textContent }) => textContent),
  )

it('filters by keyboard, shows what each option would leave, and clears all', async () => {
  drawOnPage(<Words />)
  await userEvent.keyboard('{Tab}{Enter}')
  await expect.element(page.getByRole('menuitem', { name: '状态' })).toHaveFocus()
  await userEvent.keyboard('{ArrowRight}')
  // Each text is a label followed directly by its count: "认识2" is 认识 with two words.
  await optionTexts('menuitemradio').toEqual(['全部3', '认识2', '模糊1', '忘记0'])
  await expect.element(page.getByRole('menuitemradio', { name: '全部' })).toHaveFocus()
  await expect.element(page.getByText('有 1 个选项当前无匹配')).toBeVisible()
  await userEvent.keyboard('{ArrowDown}{Enter}')
  await listShows('able cat')
  // The counts stay as they were although 认识 is now chosen, since a filter's own choice is left
  // out when its options are counted.
  await optionTexts('menuitemradio').toEqual(['全部3', '认识2', '模糊1', '忘记0'])
  await userEvent.keyboard('{ArrowDown}{Enter}')
  await listShows('about')
  // The status was chosen twice, yet its column was reported once.
  expect(revealed).toEqual(['status'])

  await userEvent.keyboard('{ArrowLeft}{ArrowDown}{ArrowRight}')
  // These read as "Day 1" with 0 and "Day 2" with 1: under 模糊 only "about" is left, and its day is
  // 2.
  await optionTexts('menuitemcheckbox').toEqual(['Day 10', 'Day 21'])
  await expect.element(page.getByRole('menuitemcheckbox', { name: 'Day 1' })).toHaveFocus()
  await userEvent.keyboard('{ArrowDown}{Enter}{ArrowLeft}')
  await expect.element(page.getByRole('menuitem', { name: '来源 1 项' })).toHaveFocus()
  // Two filters are active now, 模糊 and Day 2.
  expect(document.querySelector('[data-slot=list-filter-trigger]')?.ariaLabel).toBe('筛选（2）')
  await userEvent.keyboard('{ArrowDown}{Enter}')
  await listShows('able about cat')
  await expect.element(page.getByRole('button', { name: '筛选', exact: true })).toHaveFocus()
})
