/*
 * Draws the columns in a real browser and checks what only shows there: measured widths, the
 * popover's pills and notice, and the names a marks cell gets. Small components call the hooks and
 * put each result in a variable of the module, so that a test can read it after drawing. Every
 * test begins with an empty settings store, since the columns a learner chose are remembered by
 * list. Drawing again with other props stands for a list whose words or facts have changed.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { useListViewStateStore } from '@/ui/core/preferences/list-view-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { ColumnVisibilityPills } from './ColumnVisibilityPills'
import { DisplayResetRow } from './DisplayResetRow'
import { InfoCell } from './InfoCell'
import { ListDisplayPopover } from './ListDisplayPopover'
import type { FactsOf, ListWordFacts } from './list-cells'
import type { ListColumnId, ListColumnPage } from './list-columns'
import {
  type ColumnPreferences,
  useColumnPreferences,
  useRevealColumnsForFacts,
} from './use-column-preferences'
import { type InfoColumnsInput, type InfoColumnsView, useInfoColumns } from './use-info-columns'

// A choice left by an earlier test would otherwise replace the defaults that the next one starts
// from.
beforeEach(() => useListViewStateStore.setState({ scopes: {} }))
// Takes back the 17px that the width test sets on the root, which would change sizes in later
// tests.
afterEach(() => document.documentElement.removeAttribute('style'))

const views: InfoColumnsView[] = []
function Columns(input: InfoColumnsInput) {
  views.push(useInfoColumns(input))
  return null
}

/**
 * The result is read right after drawing, so this relies on drawOnPage having rendered by the time
 * it returns. The visible ids are copied into a new array each time, so a stable result can't come
 * from that array being the same.
 */
function drawColumns(
  ids: readonly string[],
  factsOf: FactsOf,
  visible: readonly ListColumnId[] = ['missCount'],
) {
  drawOnPage(<Columns ids={ids} factsOf={factsOf} visible={[...visible]} />)
  const columns = views.at(-1)?.infoColumns ?? []
  return { columns, width: columns[0]?.widthPx ?? 0 }
}

it('only ever widens a column, until the font size changes', async () => {
  const counts: Readonly<Record<string, number>> = { few: 3, many: 123_456_789_012 }
  const factsOf = (id: string) => ({ missCount: counts[id] })
  const first = drawColumns(['few'], factsOf)
  const grown = drawColumns(['few', 'many'], factsOf)
  expect(grown.width).toBeGreaterThan(first.width)

  const filtered = drawColumns(['few'], factsOf)
  expect(filtered.columns, 'rows need not be drawn again').toBe(grown.columns)
  // The column is hidden for one draw and must come back at its grown width.
  drawColumns(['few'], factsOf, ['round'])
  expect(drawColumns(['few'], factsOf).width).toBe(grown.width)

  document.documentElement.style.fontSize = '17px'
  // The font is larger, yet the column gets narrower, because the width kept for the 12-digit
  // count is dropped and only the count 3 is measured again.
  await expect.poll(() => drawColumns(['few'], factsOf).width).toBeLessThan(grown.width)
})

const narrowPage: ListColumnPage = {
  scope: 'recap',
  available: ['phonetic', 'marks', 'round', 'status'],
  defaults: ['marks', 'round'],
  narrow: true,
}
let preferences: ColumnPreferences | undefined

function Display({ facts = {} }: { readonly facts?: ListWordFacts }) {
  const columns = useColumnPreferences(narrowPage)
  preferences = columns
  useRevealColumnsForFacts(columns, ['word'], () => facts)
  return (
    <ListDisplayPopover>
      <ColumnVisibilityPills columns={columns} />
      <DisplayResetRow onAction={columns.reset} />
    </ListDisplayPopover>
  )
}
const pill = (name: string) => page.getByRole('button', { name, exact: true })
const visible = () => preferences?.visible.join()

it('lets the learner choose the columns, two of them where there is little room', async () => {
  drawOnPage(<Display />)
  await pill('调整').click()
  // Marks and round already fill both places, so the status is refused until the round is hidden.
  await pill('状态').click()
  const notice = page.getByRole('status')
  await expect.element(notice).toHaveTextContent('窄栏最多同时显示两项')
  expect(visible()).toBe('marks,round')
  await pill('轮次').click()
  await expect.element(notice).toBeEmptyDOMElement()
  await pill('状态').click()
  expect(visible()).toBe('marks,status')

  await pill('恢复默认').click()
  expect(visible()).toBe('marks,round')
  await expect.poll(() => page.getByRole('dialog').elements()).toEqual([])
})

it('keeps two changes that come before the list is drawn again', () => {
  drawOnPage(<Display />)
  preferences?.toggle('frequency')
  expect(useListViewStateStore.getState().scopes, 'the list has no such column').toEqual({})
  preferences?.toggle('round')
  // Phonetics are text and need no free place. Had this toggle begun from the columns last drawn,
  // the round would be back: phonetic,marks,round.
  preferences?.toggle('phonetic')
  drawOnPage(<Display />)
  expect(visible()).toBe('phonetic,marks')
})

it('shows the status once a judgment waits to be confirmed, and lets it be hidden again', () => {
  drawOnPage(<Display />)
  const facts = { status: { kind: 'pending' } } as const
  drawOnPage(<Display facts={facts} />)
  expect(visible()).toBe('marks,status')
  preferences?.toggle('status')
  // The facts are a new object with the same content, which must not reveal the status a second
  // time.
  drawOnPage(<Display facts={{ ...facts }} />)
  expect(visible()).toBe('marks')
})

it('says which marks a word has', async () => {
  drawOnPage(<InfoCell column="marks" facts={{ marks: { analysis: undefined, mnemonic: undefined } }} />)
  await expect.element(page.getByRole('img')).toHaveAccessibleName('分析标记读取中，巧记标记读取中')
  drawOnPage(<InfoCell column="marks" facts={{ marks: { analysis: true, mnemonic: false } }} />)
  await expect.element(page.getByRole('img')).toHaveAccessibleName('已打分析标记，未打巧记标记')
})
