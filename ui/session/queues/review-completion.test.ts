/*
 * Checks how the end of smart review is named, and how long the end screen waits for that name.
 * The first table gives one queue to both `fsrsCompletionKind` and `fsrsSoftTargetNotice`, since
 * 'target' and a notice have to go together. The later tests pass `awaitFsrsCompletion` a
 * connection made here and run on fake timers, so that they decide when patience or the connection
 * ends.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ReviewQueue } from '@/shared/contracts/learning/practice'
import { later } from '@/ui/core/api/host.fixture'
import { samplePracticeWord, sampleReviewQueue } from '@/ui/session/endpoints/study.fixture'
import {
  awaitFsrsCompletion,
  type FsrsCompletion,
  fsrsCompletionKind,
  fsrsSoftTargetNotice,
} from './review-completion'

const done = { reviews_done_today: 60, new_words_used_today: 5 }
const notice = { dueDone: 60, newWordsDone: 5 }
const left = { words: sampleReviewQueue([samplePracticeWord(1)]).words }

// Fields left out keep the sample queue's values. A limit counts as a reached target only with no
// words left, not beyond the target, and for new words only with a daily limit above 0.
test.each<[string, Partial<ReviewQueue> | null, FsrsCompletion, object | null]>([
  ['the limit of due words', { limited: true, due_limited: true, total_due: 9 }, 'target', notice],
  ['the limit of new words', { limited: true, new_words_limited: true }, 'target', notice],
  [
    'new words that the learner wants none of',
    { limited: true, new_words_limited: true, new_words_daily_limit: 0 },
    'round',
    null,
  ],
  ['a limit, with words left', { ...left, limited: true, due_limited: true }, 'round', null],
  ['a limit that the learner went beyond', { due_limited: true, beyond_target: true }, 'today', null],
  ['nothing due', {}, 'today', null],
  ['words that are due but left out', { total_due: 3 }, 'round', null],
  ['an unknown queue', null, 'round', null],
])('smart review ends with %s', (_, fields, kind, expected) => {
  const queue = fields ? sampleReviewQueue([], { ...done, ...fields }) : undefined
  expect(fsrsCompletionKind(queue)).toBe(kind)
  expect(fsrsSoftTargetNotice(queue)).toEqual(expected)
})

let isOnline = true
const listeners = new Set<() => void>()
const connection = {
  isOnline: () => isOnline,
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}

beforeEach(() => {
  vi.useFakeTimers()
  isOnline = true
})
// However a wait ended, it must have cleared its timer and stopped listening; one left behind
// fails the test that made it.
afterEach(() => {
  expect([vi.getTimerCount(), listeners.size]).toEqual([0, 0])
  vi.useRealTimers()
})

function goOffline() {
  isOnline = false
  for (const listener of listeners) listener()
}

test.each<[string, FsrsCompletion | null, FsrsCompletion]>([
  ['as it comes', 'today', 'today'],
  ['as one round when it stays unknown', null, 'round'],
])('what was completed is told %s', async (_, answer, completion) => {
  const told = await awaitFsrsCompletion(Promise.resolve(answer), connection)
  expect(told).toEqual({ completion, late: null })
})

test.each([
  ['after three seconds', () => vi.advanceTimersByTime(3000)],
  ['when the connection goes', goOffline],
])('the end screen waits no longer %s, and hears the answer later', async (_, giveUp) => {
  // The answer stays open past the end of the wait, so that 'target' can be heard only through
  // `late`.
  const answer = later<FsrsCompletion | null>()
  const waiting = awaitFsrsCompletion(answer.promise, connection)
  // One millisecond short of the limit, and a change of connection that leaves the page online:
  // neither may end the wait.
  vi.advanceTimersByTime(2999)
  for (const listener of listeners) listener()
  let hasEnded = false
  void waiting.then(() => {
    hasEnded = true
  })
  await Promise.resolve()
  expect(hasEnded).toBe(false)
  giveUp()
  const { completion, late } = await waiting
  expect(completion).toBe('round')
  answer.resolve('target')
  expect(await late).toBe('target')
})

test('offline the end screen does not wait at all', async () => {
  isOnline = false
  // The answer is already there, yet 'round' is told: giving up happens at once when offline and
  // stands first in the race. The same promise is handed on as `late`.
  const answer = Promise.resolve('today' as const)
  expect(await awaitFsrsCompletion(answer, connection)).toEqual({ completion: 'round', late: answer })
})
