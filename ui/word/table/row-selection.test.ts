/*
 * Checks how ticking a row, a range or the whole table changes the set of selected ids, and how
 * much of the table counts as selected.
 */
import { expect, it } from 'vitest'
import { selectedShare, toggleRows, withRows } from './row-selection'

const items = ['a', 'b', 'c', 'd', 'e'].map((id) => ({ id }))

it.each([
  ['one row without an anchor', ['a'], { id: 'd', checked: true, anchorId: null }, ['a', 'd']],
  ['down to the row', ['x'], { id: 'd', checked: true, anchorId: 'b' }, ['x', 'b', 'c', 'd']],
  ['up to the row', ['a', 'b', 'c', 'd'], { id: 'b', checked: false, anchorId: 'd' }, ['a']],
  ['one row when the anchor has left the list', [], { id: 'd', checked: true, anchorId: 'gone' }, ['d']],
])('ticks %s', (_case, selected, toggle, expected) => {
  // A set keeps the order of insertion, so ids selected before come first.
  expect([...toggleRows(new Set(selected), items, toggle)]).toEqual(expected)
})

it('selects and unselects all rows of the table, and nothing else', () => {
  const all = withRows(new Set(['elsewhere', 'b']), items, true)
  expect(selectedShare(all, items)).toBe('all')
  expect([...withRows(all, items, false)]).toEqual(['elsewhere'])
  expect(selectedShare(new Set(['b']), items)).toBe('some')
  // Without rows, "all" would hold of nothing, so a selection made elsewhere counts as `some`.
  expect(selectedShare(new Set(['b']), [])).toBe('some')
  expect(selectedShare(new Set(), [])).toBe('none')
})
