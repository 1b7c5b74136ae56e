/*
 * Draws a component that does nothing but call `useListViewState` over three words, and checks the
 * view it returns. Each render puts the latest view into a shared variable, which the helpers read
 * and act on. Choices outlast a visit in some cases, so each test has a scope of its own.
 */
import { flushSync } from 'react-dom'
import { expect, it } from 'vitest'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import type { ListFilterDimension, ListViewState } from './list-filters'
import { localFilterExecution } from './local-filters'
import { useListViewState } from './use-list-view-state'

interface Word {
  readonly spelling: string
  readonly known: boolean
  readonly day: number
}

const words: readonly Word[] = [
  { spelling: 'able', known: true, day: 1 },
  { spelling: 'about', known: false, day: 2 },
  { spelling: 'cat', known: true, day: 2 },
]
const dimensions: readonly ListFilterDimension<Word>[] = [
  {
    key: 'known',
    label: '状态',
    options: ['true', 'false'].map((value) => ({ value, label: value })),
    of: ({ known }) => known,
  },
  { key: 'day', label: '来源', of: ({ day }) => day },
]
const searchMatch = ({ spelling }: Word, text: string) => spelling.includes(text)

type WordsView = ListViewState<readonly Word[]>
let view: WordsView

function Words({ scope, items }: { scope: string; items: readonly Word[] }) {
  view = useListViewState({ scope, dimensions, execution: localFilterExecution(items, { searchMatch }) })
  return null
}

/**
 * A new key mounts the component afresh, which ends its overrides. Drawing again within a visit
 * keeps the key and so the state.
 */
let visits = 0

/** A visit to a list, which may be drawn again with other words. */
function visit(scope: string) {
  visits += 1
  const key = visits
  const draw = (items = words) => drawOnPage(<Words key={key} scope={scope} items={items} />)
  draw()
  return draw
}

/**
 * Flushes the render at once, so that `view` is up to date on the next line.
 */
const act = (change: (current: WordsView) => void) => flushSync(() => change(view))
const shown = () => view.result.map(({ spelling }) => spelling).join(' ')
const chosen = () => view.dimensions.map(({ values }) => values.join())

it('keeps its result while nothing changes, and follows the search', async () => {
  const draw = visit('steady')
  act(({ dimensions: [known] }) => known?.setValues(['true']))
  const before = view.result
  draw()
  expect(view.result).toBe(before)
  // The spaces are trimmed away. The search text is deferred, so the result is polled for.
  act(({ setSearchQuery }) => setSearchQuery(' ca '))
  await expect.poll(shown).toBe('cat')
})

it('filters by one thing alone for the view, and lets go of it thing by thing', () => {
  visit('override')
  act(({ dimensions: [known] }) => known?.toggle('true'))
  act(({ overrideFilter }) => overrideFilter('day', ['2']))
  // Overriding one filter empties the others: the known words are no longer asked for.
  expect([shown(), chosen()]).toEqual(['about cat', ['', '2']])
  act(({ dimensions: [, day] }) => day?.toggle('1'))
  expect([shown(), chosen()]).toEqual(['able about cat', ['', '2,1']])

  // A new visit has lost the override and the days, but the remembered choice is back.
  visit('override')
  expect([shown(), chosen()]).toEqual(['able cat', ['true', '']])
  act(({ clearFilters }) => clearFilters())
  expect(chosen()).toEqual(['', ''])
})

it('keeps the choice of a filter that the list has no use for now', () => {
  const draw = visit('unoffered')
  act(({ dimensions: [, day] }) => day?.toggle('2'))
  // One word has one day, too few to offer that filter. Clearing then passes it by, and its choice
  // of 2 returns with the words.
  draw(words.slice(0, 1))
  expect([shown(), chosen()]).toEqual(['able', ['']])
  act(({ clearFilters }) => clearFilters())
  draw()
  expect([shown(), chosen()]).toEqual(['about cat', ['', '2']])
})
