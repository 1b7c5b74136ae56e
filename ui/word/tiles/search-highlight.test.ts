/*
 * Checks which places a query finds in a text, and which ranges end up as marks.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, it } from 'vitest'
import { findQueryMatches, renderHighlights } from './search-highlight'

it.each([
  ['banana', 'AN ', [1, 3]],
  ['a.b aXb', 'a.b', [0]],
  ['放弃；放弃权利', '放弃', [0, 3]],
  ['anything', '  ', []],
])('in "%s" finds "%s" as it is written', (text, query, starts) => {
  expect(findQueryMatches(text, query).map(({ start }) => start)).toEqual(starts)
})

// Sorted by start, 0–2 and 4–6 stay; 1–3 and 5–9 overlap them, and 3–3 is empty.
it('marks what lies in the text, once', () => {
  const ranges = [
    { start: 4, end: 6 },
    { start: 0, end: 2 },
    { start: 1, end: 3 },
    { start: 5, end: 9 },
    { start: 3, end: 3 },
  ]
  expect(renderToStaticMarkup(renderHighlights('abcdef', ranges, 'word', 'hit'))).toBe(
    '<mark class="hit">ab</mark>cd<mark class="hit">ef</mark>',
  )
})
