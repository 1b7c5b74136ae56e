/*
 * Checks with worked numbers how attempts, walks and rereads become one progress value, and which
 * words that value puts behind the learner.
 */
import { expect, test } from 'vitest'
import { passedWordsList, type SessionProgress, toSessionProgress } from './session-progress'

const passed = (scope: 'attempt' | 'session', count: number, total: number): SessionProgress => ({
  kind: 'passed',
  scope,
  passed: count,
  total,
})
const start = { position: 4, total: 10 }

// The larger of the confirmed and claimed counts wins, then is kept within 0 and the total: 5
// against 3, of 4, gives 4. A walk without a total of its own takes the 10 from start.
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
  // The word without a rosterIndex goes by its list index, and 2 < 3 keeps it.
  expect(passedWordsList(words, passed('session', 3, 9))).toEqual([{ rosterIndex: 1 }, {}])
  expect(passedWordsList(words, { kind: 'position', at: 2, total: 3 })).toEqual([{ rosterIndex: 1 }])
  // Without the floor at 0, slice(0, -1) would return the first two words.
  expect(passedWordsList(words, { kind: 'position', at: 0, total: 0 })).toEqual([])
})
