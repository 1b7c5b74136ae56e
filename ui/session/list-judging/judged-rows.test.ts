/*
 * Checks with short strings of letters, one letter a row, that judged words keep their places in a
 * list read anew, and in a table which judgment a row shows.
 */
import { expect, test } from 'vitest'
import { captureRows, noJudgedRows, withAnswers, withRetainedRows } from './judged-rows'
import { overlayListJudgment } from './overlay-list-judgment'

const rowsOf = (letters: string, version = 1) => [...letters].map((id) => ({ id, version }))
const lettersOf = (rows: readonly { readonly id: string }[]) => rows.map(({ id }) => id).join('')

test('judged words stay where they were when the server lists them no longer', () => {
  const sent = captureRows(noJudgedRows, ['b', 'e'], rowsOf('abcde'))
  // The list is read anew before the answers come.
  const judged = withAnswers(
    sent,
    [
      { wordId: 'b', recorded: 'fuzzy' },
      { wordId: 'e', recorded: 'unknown' },
      { wordId: 'a', recorded: null },
      // Sent on an earlier visit.
      { wordId: 'd', recorded: 'recognized' },
    ],
    rowsOf('acd'),
  )
  // The order is that of the answers; a is missing because nothing was recorded for it.
  expect([...judged.latestByWordId.keys()].join('')).toBe('bed')
  // Without the retained rows a and c are left. Then b goes in at 1, d at 2, its place in acd for
  // want of a captured one, and e at 4: abc, abdc, abdce.
  expect(lettersOf(withRetainedRows(rowsOf('acd'), judged.retained))).toBe('abdce')
  expect(lettersOf(withRetainedRows(rowsOf('acd'), judged.retained, new Set('b')))).toBe('abcd')
  // The retained rows are of version 1, so this fails if a kept copy wins over a listed row.
  const later = withRetainedRows(rowsOf('abcde', 2), judged.retained)
  expect(later.every(({ version }) => version === 2)).toBe(true)
})

const fresh = {
  overlay: undefined,
  latest: null,
  isCompleted: false,
  completeOnAnyStudyJudgment: true,
  unjudged: true,
}
test.each([
  [{}, { latest: null, unjudged: true, isCompleted: false }],
  [{ overlay: 'fuzzy' as const }, { latest: 'fuzzy', unjudged: false, isCompleted: true }],
  [
    { overlay: 'fuzzy' as const, latest: 'unknown' as const, completeOnAnyStudyJudgment: false },
    { latest: 'fuzzy', unjudged: false, isCompleted: false },
  ],
  [{ latest: 'unknown' as const }, { latest: 'unknown', unjudged: false, isCompleted: false }],
])('a row with %o shows %o', (fields, shown) => {
  expect(overlayListJudgment({ ...fresh, ...fields })).toEqual(shown)
})
