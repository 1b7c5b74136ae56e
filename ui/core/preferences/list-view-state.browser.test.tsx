/*
 * Runs the list hooks under a real React root, in a div that is never attached to the page.
 * drawList records what a hook returned at each rendering, so the tests can compare object
 * identity and count renderings. The store is shared by the tests, so its scopes are emptied
 * before each one.
 */
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { useListSessionFilters, useRememberedSelections } from './list-selections'
import { useListViewStateValue } from './list-view-state'
import { useListViewStateStore } from './list-view-store'

let root: Root
beforeEach(() => {
  useListViewStateStore.setState({ scopes: {} })
  root = createRoot(document.createElement('div'))
})
afterEach(() => root.unmount())

/**
 * Calls hold while rendering, so that a hook inside it belongs to this component.
 */
function List({ hold }: { readonly hold: () => void }) {
  hold()
  return null
}

/** Draws a list that uses the hook; gives what the hook gave at each drawing. */
function drawList<Value>(useValue: (scope: string) => Value) {
  const given: Value[] = []
  const draw = (scope: string) =>
    flushSync(() => root.render(<List hold={() => given.push(useValue(scope))} />))
  draw('a')
  return {
    draw,
    given,
    latest: () => {
      const value = given.at(-1)
      if (value === undefined) throw new Error('Nothing is drawn')
      return value
    },
  }
}

/**
 * flushSync finishes the rendering that a change causes before it returns, so the recorded values
 * can be checked on the next line.
 */
const setValue = (scope: string, key: string, value: unknown) =>
  flushSync(() => useListViewStateStore.getState().setValue(scope, key, value))

test('a setting stays the same object until it changes, however it is parsed', () => {
  const { draw, given, latest } = drawList((scope) =>
    useListViewStateValue(scope, 'columns', ['word'], (stored) =>
      Array.isArray(stored) ? [...stored] : undefined,
    ),
  )
  // The parser copies the list at each rendering; the hook must still hand out the first copy.
  draw('a')
  expect(given[1]?.[0]).toBe(given[0]?.[0])
  flushSync(() => latest()[1](['round']))
  const [chosen] = latest()
  expect(chosen).toEqual(['round'])
  const drawings = given.length
  // Neither change touches the columns of 'a', so no rendering may follow.
  setValue('a', 'conceal', true)
  setValue('b', 'columns', 'broken')
  expect(given).toHaveLength(drawings)
  draw('a')
  expect(latest()[0]).toBe(chosen)
  draw('b')
  expect(latest()[0]).toEqual(['word'])
})

test('remembered choices hold at once, and change only with a choice', () => {
  setValue('a', 'book', ['1', 7])
  setValue('a', 'reviewed', true)
  const { given, latest } = drawList(useRememberedSelections)
  const selections = latest()
  expect([selections.get('book'), selections.get('reviewed'), selections.get('due')]).toEqual([
    ['1'],
    undefined,
    undefined,
  ])
  // A boolean isn't among the lists that the hook selects from the store, so nothing is drawn
  // again.
  setValue('a', 'conceal', true)
  expect(given).toHaveLength(1)

  flushSync(() => {
    // Both rounds use the same selections object before anything is drawn: the second must already
    // see '2', or the result would be ['1', '3'].
    for (const value of ['2', '3']) selections.set('book', [...(selections.get('book') ?? []), value])
    selections.set('due', ['today'])
  })
  expect(latest()).not.toBe(selections)
  expect([latest().get('book'), latest().get('due')]).toEqual([['1', '2', '3'], ['today']])
  flushSync(() => latest().reset(['book', 'due']))
  // Resetting stores empty lists and leaves the keys in place; conceal isn't named and stays.
  expect(useListViewStateStore.getState().scopes.a).toMatchObject({ book: [], due: [], conceal: true })
})

test('choices and search text of a visit are kept for each list, and nowhere else', () => {
  const { draw, latest } = drawList(useListSessionFilters)
  flushSync(() => {
    const { selections, setSearchQuery } = latest()
    for (const value of ['2', '3']) selections.set('day', [...(selections.get('day') ?? []), value])
    selections.set('round', ['R1'])
    setSearchQuery('vis')
  })
  const { selections } = latest()
  draw('b')
  expect([latest().selections.get('day'), latest().searchQuery]).toEqual([undefined, ''])
  draw('a')
  expect([latest().selections.get('day'), latest().selections.get('round'), latest().searchQuery]).toEqual([
    ['2', '3'],
    ['R1'],
    'vis',
  ])
  // The very same array comes back after the visit to 'b', so work that depends on its identity
  // needn't run again.
  expect(latest().selections.get('day')).toBe(selections.get('day'))
  expect(useListViewStateStore.getState().scopes).toEqual({})
})
