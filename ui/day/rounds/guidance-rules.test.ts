/*
 * Checks the guidance rules as plain functions, then how the path of a round and its hint fit
 * together.
 */
import { expect, test } from 'vitest'
import { needsIntroduction, withRoundSeen } from './guidance-rules'
import { reviewPathOfRound } from './review-paths'
import { roundHint } from './round-copy'

const read = { guide_version: 1, seen_rounds: ['R1' as const], suppressed: false }

// In the last row the older guide's R1 is dropped when R2 is added: the new record lists R2 alone,
// so R1 is due again.
test.each([
  ['R1', read, false],
  ['R2', read, true],
  ['R2', withRoundSeen(read, 'R2', false), false],
  ['R3', withRoundSeen(read, 'R2', false), true],
  ['R3', withRoundSeen(read, 'R2', true), false],
  // An older guide introduced another way of reviewing.
  ['R1', { ...read, guide_version: 2 }, true],
  ['R1', withRoundSeen({ ...read, guide_version: 2 }, 'R2', false), true],
] as const)('%s is introduced after %o: %s', (round, guidance, isDue) => {
  expect(needsIntroduction(guidance, round)).toBe(isDue)
})

// Without a sentence R4 gets the very path of R3, which has no labels of its own; the hint goes by
// its kind.
test('a word without a sentence is recalled by itself, with the usual grades and hint', () => {
  const withSentence = reviewPathOfRound('R4', { hasReviewExample: true })
  expect(roundHint(withSentence)).toContain('读整句')
  expect(withSentence).toMatchObject({ showExamplePrompt: true, judgmentLabels: { recognized: '读懂了' } })
  const alone = reviewPathOfRound('R4', { hasReviewExample: false })
  expect(alone).toEqual(reviewPathOfRound('R3', { hasReviewExample: true }))
  expect(roundHint(alone)).toContain('先不看答案')
})
