import { expect, it } from 'vitest'
import { measureInfoColumnWidth, measureTextColumnWidth } from './column-widths'
import type { ListWordFacts } from './list-cells'
import type { ListColumnId } from './list-columns'

/**
 * Shared by all tests, so a test that reads it has to set it to zero first.
 */
let measured = 0
/** Chinese takes a whole em, anything else half of one; an `f` hangs over the next letter. */
const measure = (text: string, sizePx: number) => {
  measured += 1
  const ems = [...text].map((letter) => (letter >= '一' ? 1 : 0.5))
  // Ten times `f` has nine with a letter after them: 5 - 0.18 = 4.82 em. `abcdefghij` has one:
  // 4.98 em.
  return sizePx * (ems.reduce((sum, em) => sum + em, 0) - 0.02 * (text.match(/f(?=.)/g)?.length ?? 0))
}
const infoWidth = (id: ListColumnId, facts: readonly ListWordFacts[], rootFontSizePx = 16) =>
  measureInfoColumnWidth(id, facts, rootFontSizePx, measure)
const wordWidth = (words: readonly { text: string; hasTypeLabel?: boolean }[]) =>
  measureTextColumnWidth('单词', words, 16, 600, measure)

it('keeps room for what no word shows yet', () => {
  const unknownBadge = 36 + 14 + 4 + 2 * 6 + 2
  // Even an empty list reserves 68 + 8 = 76 px.
  expect(infoWidth('status', [])).toBe(unknownBadge + 8)
  expect(infoWidth('status', [{ status: { kind: 'skipped', reason: '这一轮里已经跳过' } }])).toBe(96 + 8)
  expect(infoWidth('marks', [{ marks: { analysis: true, mnemonic: false } }])).toBe(34 + 8)
  expect(infoWidth('marks', [{ browsed: false }])).toBe(36 + 8)
  expect(infoWidth('learned', [])).toBe(28 + 8)
})

it('fits a number by its digits, wherever in the list it stands', () => {
  const counts = (...numbers: number[]) =>
    infoWidth(
      'frequency',
      numbers.map((frequency) => ({ frequency })),
    )
  // The longest number stands in the middle, so neither the first nor the last entry alone would
  // do.
  expect(counts(7, 1111, 20)).toBe(counts(9999))
  expect(counts(123456)).toBeGreaterThan(counts(99999))
  const fresh = { kind: 'judged', judgment: 'fuzzy', fresh: true } as const
  const late = infoWidth('schedule', [{ overdueDays: 12 }])
  // The freshly judged word must not alter the width; 10 and 12 days both have two digits.
  expect(infoWidth('schedule', [{ overdueDays: 99, status: fresh }, { overdueDays: 10 }])).toBe(late)
})

it('finds the widest word, with the label of its type', () => {
  // Letter by letter the first two are equally wide, but not in one piece.
  const words = ['ffffffffff', 'abcdefghij', 'short'].map((text) => ({ text }))
  // At 14 px this is 69.72 + 8, rounded up to 78.
  expect(wordWidth(words)).toBe(Math.ceil(measure('abcdefghij', 14) + 8))
  // `abcde` takes 2.5 em, 35 px at size 14. It is the shorter word, but with its type label it
  // needs 87 px and wins.
  expect(wordWidth([{ text: 'abcdefg' }, { text: 'abcde', hasTypeLabel: true }])).toBe(
    35 + 8 + 6 + 24 + 12 + 2,
  )
  expect(wordWidth([])).toBe(28 + 24)
})

it('does not measure 20,000 texts for 20,000 words', () => {
  const indexes = Array.from({ length: 20_000 }, (_, index) => index)
  measured = 0
  // 20,000 words but only 100 different lengths, the empty text among them.
  wordWidth(indexes.map((index) => ({ text: 'e'.repeat(index % 100) })))
  infoWidth(
    'frequency',
    indexes.map((frequency) => ({ frequency })),
  )
  infoWidth(
    'round',
    indexes.map((index) => ({ round: `R${index % 5}` })),
  )
  // The limit covers all three columns together, 60,000 entries in total.
  expect(measured).toBeLessThan(2000)
})
