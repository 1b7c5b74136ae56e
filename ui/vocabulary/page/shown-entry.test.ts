/*
 * Checks the pure rules for which entry's detail is open, without drawing anything. States are
 * built by chaining the functions, each fed with the result of the one before, and `followList` is
 * called wherever the page would learn of a changed list. Several tests call it twice, because
 * what matters is often that a second look at the same list changes nothing.
 */
import { expect, test } from 'vitest'
import {
  closeEntry,
  followList,
  forgetRequest,
  keyboardPlace,
  type ListSituation,
  moveToEntry,
  noShownEntry,
  requestEntry,
  type ShownEntry,
} from './shown-entry'

const loaded: ListSituation = {
  entries: [{ id: 'a' }, { id: 'b' }],
  isReady: true,
  opensFirst: true,
  isLocating: false,
  locatedId: null,
  scope: '',
}

test('the first entry opens by itself once, and never counts as asked for', () => {
  const loading = followList(noShownEntry, { ...loaded, entries: [], isReady: false })
  expect(loading).toBe(noShownEntry)
  const opened = followList(loading, loaded)
  expect(opened).toMatchObject({ activeId: 'a', isRequested: false })
  // The very same object, not just an equal one, shows that nothing changed.
  expect(followList(opened, loaded)).toBe(opened)
  expect(followList(closeEntry(opened), loaded).activeId).toBeNull()
})

const ruledOut: readonly [string, ShownEntry, Partial<ListSituation>][] = [
  ['switched off', noShownEntry, { opensFirst: false }],
  ['another entry is sought', noShownEntry, { isLocating: true }],
  ['another entry is open', requestEntry(noShownEntry, 'b'), {}],
]

test.each(ruledOut)('no entry opens by itself any more: %s', (_reason, before, list) => {
  const after = followList(before, { ...loaded, ...list })
  // The plain list would open a. That it does not shows that the chance was lost for good in the
  // first call.
  expect(followList(after, loaded).activeId).toBe(before.activeId)
})

test('a located entry counts as asked for, each time it is found', () => {
  const found = { ...loaded, locatedId: 'b' }
  const located = followList(noShownEntry, found)
  expect(located).toMatchObject({ activeId: 'b', isRequested: true })
  // The closed state still remembers b as located, so finding it again changes nothing.
  const closed = followList(closeEntry(located), found)
  expect(closed.activeId).toBeNull()
  // A list with no located entry clears that memory, and b then counts as newly found.
  expect(followList(followList(closed, loaded), found).activeId).toBe('b')
})

test('an entry that leaves the list is closed, and what was asked for holds only for this width', () => {
  const moved = followList(moveToEntry(noShownEntry, 'b'), loaded)
  expect(forgetRequest(moved)).toMatchObject({ activeId: 'b', isRequested: false })
  expect(followList(moved, { ...loaded, entries: [{ id: 'a' }] })).toMatchObject({
    activeId: null,
    isRequested: false,
    isFollowed: false,
  })
})

test('the arrow keys go on from an entry that was closed, or from the place of one that has left', () => {
  const entries = [{ id: 'a' }, { id: 'b' }, { id: 'c' }]
  // An open entry counts as visible here, so the place is always looked up from `last`.
  const place = (shown: ShownEntry, left = entries) => keyboardPlace(shown, left, shown.activeId !== null)
  const opened = followList(requestEntry(noShownEntry, 'b'), { ...loaded, entries })
  expect(place(closeEntry(opened)).currentIndex).toBe(1)

  const left = [{ id: 'a' }, { id: 'c' }]
  const removed = followList(opened, { ...loaded, entries: left })
  // b stood at index 1 and is gone, so there is no current index, and c has moved up to index 1.
  expect(place(removed, left)).toEqual({ currentIndex: -1, firstIndex: 1 })
  // With only a left, index 1 is cut down to the last one, 0.
  expect(place(removed, [{ id: 'a' }]).firstIndex).toBe(0)

  // A new scope discards the old place, so the keys begin at the top again.
  const filtered = followList(closeEntry(opened), { ...loaded, entries, scope: 'newest first' })
  expect(place(filtered)).toEqual({ currentIndex: -1, firstIndex: 0 })
})
