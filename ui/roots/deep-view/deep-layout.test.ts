/*
 * Checks which layout follows from the contents and the width, how many columns it gets, and where
 * a text stops being short.
 */
import { expect, it } from 'vitest'
import { deepColumns, deepLayoutFor, fitsCompactRootMemo } from './deep-layout'

it('gives meta words a column of their own unless there is little to read, and shares it where it is narrow', () => {
  const layouts = [
    { hasMeta: false, isCompact: false, isWide: true },
    { hasMeta: true, isCompact: true, isWide: true },
    { hasMeta: true, isCompact: false, isWide: false },
    { hasMeta: true, isCompact: false, isWide: true },
  ].map(deepLayoutFor)
  expect(layouts).toEqual(['core-reference', 'core-meta-reference', 'core-switch', 'three-column'])
  // Each track ends in a bracket, so splitting at a bracket and a space counts them: two tracks
  // give two parts.
  const columns = layouts.map((layout) =>
    [true, false].map((ref) => deepColumns(layout, ref).split(') ').length),
  )
  expect(columns).toEqual([
    [2, 1],
    [2, 1],
    [2, 2],
    [3, 2],
  ])
})

it('calls a root short by what is read of it, and never when its memory text has paragraphs', () => {
  const meaning = '看；瞧'
  // 3 characters of meaning, these 93, the 2 of the link's label, 𠮷 and one full stop make exactly
  // 100, the limit. The second full stop in the next case makes 101. 𠮷 has to count as one, though
  // its string length is 2.
  const rest = '字'.repeat(93)
  expect(fitsCompactRootMemo(meaning, ` **${rest}**\n[[inspect|查看]] 𠮷。 `)).toBe(true)
  expect(fitsCompactRootMemo(meaning, `${rest}[[inspect|查看]]𠮷。。`)).toBe(false)
  // A line holding only a space still parts two paragraphs, so even this short text is refused.
  expect(fitsCompactRootMemo(meaning, '一看\n \n再看')).toBe(false)
  expect(fitsCompactRootMemo(meaning)).toBe(true)
})
