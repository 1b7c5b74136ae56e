/*
 * Checks how the words of a session are joined with those of its preview, and how the words still
 * to come are counted. One preview and one session serve all the cases: both together, the preview
 * alone, neither, and a session with an attempt part of the way through.
 */
import { expect, test } from 'vitest'
import {
  sampleAttempt,
  sampleDayEntry,
  sampleDayPreview,
  sampleDaySession,
  sampleDayWord,
  sampleId,
  sampleSessionWord,
} from '@/ui/session/endpoints/study.fixture'
import { mergeSessionWords, remainingWordsOf } from './session-words'

test('the words of a review Day keep the order of the session, each with what the preview says of its round', () => {
  const preview = sampleDayPreview(
    [
      sampleDayWord(1, { round: 'R1', is_completed: true, pronunciation: 'one' }),
      sampleDayWord(2, { round: 'R1', fixed_short_definition: '书中义', definition_cn: '书中义' }),
      sampleDayWord(1, { round: 'R2', pronunciation: 'one' }),
    ],
    { excluded_words: [{ word_id: sampleId(1), review_round: 'R1' }] },
  )
  const session = sampleDaySession([
    sampleSessionWord(2, { review_round: 'R1' }),
    sampleSessionWord(1, { review_round: 'R2' }),
    sampleSessionWord(1, { review_round: 'R1' }),
    sampleSessionWord(3, { review_round: 'R3', pronunciation: 'three' }),
  ])
  const shown = (words: ReturnType<typeof mergeSessionWords>) =>
    words.map((word) => [
      word.spelling,
      word.round,
      word.is_completed,
      word.pronunciation,
      word.definition_cn,
    ])

  // Word 3 isn't in the preview, so its pronunciation comes out empty although the session has
  // 'three'. Word 1 is completed in R1 only, as the round is part of the match.
  expect(shown(mergeSessionWords(session, preview))).toEqual([
    ['word2', 'R1', false, '', '书中义'],
    ['word1', 'R2', false, 'one', '释义1'],
    ['word1', 'R1', true, 'one', '释义1'],
    ['word3', 'R3', false, '', '释义3'],
  ])
  // The exclusion names word 1 in R1, so its R2 entry stays.
  expect(mergeSessionWords(undefined, preview).map(({ round, spelling }) => `${spelling} ${round}`)).toEqual([
    'word2 R1',
    'word1 R2',
  ])
  expect(mergeSessionWords(undefined, undefined)).toEqual([])

  // From position 1 three entries are left, but word 1 is there twice: two different words.
  const entry = sampleDayEntry({ attempt: sampleAttempt({ position: 1 }) })
  expect(remainingWordsOf({ ...session, session_entry: entry })).toBe(2)
})
