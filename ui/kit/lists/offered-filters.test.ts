/*
 * Checks which filters a list offers, in what order and with which defaults, and what remains of a
 * stored choice. A helper passes one declared dimension through `offeredFilters` with a fixed set
 * of derived values, and the tables vary the declaration and those values.
 */
import { expect, it } from 'vitest'
import type { ListFilterDimension } from './list-filters'
import { chosenValues, offeredFilters } from './offered-filters'

const fixed = [
  { value: 'known', label: '认识' },
  { value: 'fuzzy', label: '模糊' },
]

/**
 * Undefined when the filter is not offered. The source ignores the limit of 2 that
 * `offeredFilters` passes, so duplicates such as '1', '1' reach its own count of distinct values.
 */
function offered(dimension: Partial<ListFilterDimension>, derived?: readonly string[]) {
  const declared = { key: 'day', label: '来源', ...dimension }
  return offeredFilters([declared], { deriveOptionValues: () => derived })[0]
}

it.each([
  ['numbers by size', ['10', '9', '2', '9'], ['2', '9', '10']],
  ['texts by letter, numbers among them', ['b', '10', '9', 'a'], ['10', '9', 'a', 'b']],
  ['an empty text is no number', ['10', '9', ''], ['', '10', '9']],
])('puts derived options in order: %s', (_, derived, inOrder) => {
  expect(
    offered({}, derived)
      ?.getOptions()
      .map(({ value }) => value),
  ).toEqual(inOrder)
})

/**
 * With this test a filter is offered for a single option, which would otherwise be too few.
 */
const always = () => true
const never = () => false

it.each([
  ['fixed options', { options: fixed }, undefined, 'single, remembered'],
  ['two derived options', {}, ['1', '2'], 'multiple, session'],
  ['one derived option', {}, ['1', '1'], undefined],
  ['nothing to derive from', {}, undefined, undefined],
  ['a test of its own that one option passes', { availableWhen: always }, ['1'], 'multiple, session'],
  ['a test of its own that fails', { options: fixed, availableWhen: never }, undefined, undefined],
  [
    'ways of its own',
    { options: fixed, select: 'multiple', memory: 'session' },
    undefined,
    'multiple, session',
  ],
] as const)('offers a filter with %s', (_, dimension, derived, ways) => {
  const filter = offered(dimension, derived)
  // A filter that is not offered leaves undefined here, which the table expects in place of the
  // two words.
  expect(filter && `${filter.select}, ${filter.memory}`).toBe(ways)
})

it('offers only the first filter of a key', () => {
  const [first, second] = ['甲', '乙'].map((label) => ({ key: 'status', label, options: fixed }))
  const filters = offeredFilters(
    [first, second].flatMap((one) => one ?? []),
    { deriveOptionValues: () => [] },
  )
  // The two declarations differ in their label alone, which tells which of them was kept.
  expect(filters.map(({ dimension }) => dimension)).toEqual([first])
})

// Values without an option go before a single choice is cut to one: gone, fuzzy, known leaves
// fuzzy, where cutting first would leave nothing.
it.each([
  ['single', undefined, []],
  ['single', ['gone'], []],
  ['single', ['gone', 'fuzzy', 'known'], ['fuzzy']],
  ['multiple', ['gone', 'fuzzy', 'known'], ['fuzzy', 'known']],
] as const)('takes from a stored %s choice %j only %j', (select, stored, values) => {
  expect(chosenValues({ getOptions: () => fixed, select }, stored)).toEqual(values)
})
