import { expect, test } from 'vitest'
import {
  sampleAttempt,
  sampleDayEntry,
  sampleDayPreview,
  sampleDaySession,
  sampleDayWord,
  sampleId,
  sampleSessionWord,
} from '@/ui/session/endpoints/study-fixtures'
import { passedWordsList, type SessionProgress, toSessionProgress } from './session-progress'
import { mergeSessionWords, remainingWordsOf } from './session-words'

const passed = (scope: 'attempt' | 'session', count: number, total: number): SessionProgress => ({
  kind: 'passed',
  scope,
  passed: count,
  total,
})
const start = { position: 4, total: 10 }

test.each<[Parameters<typeof toSessionProgress>[0], SessionProgress]>([
  [{ kind: 'attempt', completed: 3, total: 10 }, passed('attempt', 3, 10)],
  [{ kind: 'attempt', completed: 3, claimed: 5, total: 10 }, passed('attempt', 5, 10)],
  [{ kind: 'attempt', completed: 5, claimed: 3, total: 4 }, passed('attempt', 4, 4)],
  [{ kind: 'attempt', completed: -1, total: 3 }, passed('attempt', 0, 3)],
  [{ kind: 'walk', walked: null, start }, passed('session', 4, 10)],
  [{ kind: 'walk', walked: { passed: 6, total: null }, start, claimed: 7 }, passed('session', 7, 10)],
  [{ kind: 'walk', walked: { passed: 6, total: 5 }, start }, passed('session', 5, 5)],
  [
    { kind: 'reread', currentIndex: 0, total: 2 },
    { kind: 'position', at: 1, total: 2 },
  ],
  [
    { kind: 'reread', currentIndex: 2, total: 2 },
    { kind: 'position', at: 2, total: 2 },
  ],
])('progress of %o', (input, expected) => expect(toSessionProgress(input)).toEqual(expected))

test('the words behind the learner go by the place in the whole session', () => {
  const words = [{ rosterIndex: 1 }, { rosterIndex: 4 }, {}]
  expect(passedWordsList(words, passed('session', 3, 9))).toEqual([{ rosterIndex: 1 }, {}])
  expect(passedWordsList(words, { kind: 'position', at: 2, total: 3 })).toEqual([{ rosterIndex: 1 }])
  expect(passedWordsList(words, { kind: 'position', at: 0, total: 0 })).toEqual([])
})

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

  expect(shown(mergeSessionWords(session, preview))).toEqual([
    ['word2', 'R1', false, '', '书中义'],
    ['word1', 'R2', false, 'one', '释义1'],
    ['word1', 'R1', true, 'one', '释义1'],
    ['word3', 'R3', false, '', '释义3'],
  ])
  expect(mergeSessionWords(undefined, preview).map(({ round, spelling }) => `${spelling} ${round}`)).toEqual([
    'word2 R1',
    'word1 R2',
  ])
  expect(mergeSessionWords(undefined, undefined)).toEqual([])

  const entry = sampleDayEntry({ attempt: sampleAttempt({ position: 1 }) })
  expect(remainingWordsOf({ ...session, session_entry: entry })).toBe(2)
})
