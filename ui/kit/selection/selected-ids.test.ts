/*
 * Pins down when the helpers hand back the very same Set, which React state takes as no change
 * (`toBe`), and when a new one (`toEqual`).
 */
import { expect, it } from 'vitest'
import { withIdSet, withoutMissingIds } from './selected-ids'

it('keeps the same set while nothing changes in it, so that nothing is drawn again', () => {
  const selected = new Set(['a', 'b'])
  const left = (ids: string[]) => withoutMissingIds(selected, ids, String)
  expect(left(['c', 'b', 'a'])).toBe(selected)
  expect(left(['b', 'c'])).toEqual(new Set(['b']))
  expect(withIdSet(selected, 'a', true)).toBe(selected)
  expect(withIdSet(selected, 'a', false)).toEqual(new Set(['b']))
})
