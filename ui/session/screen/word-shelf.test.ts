/*
 * Pins down which controls a word offers, from a table of situations. Each row changes a base
 * centre or the circumstances around it, passes them through wordShelfOf and compares the states
 * as one short string. A second test looks at what lies at the end of a browsed queue.
 */
import { expect, it } from 'vitest'
import type { JudgmentFeedback } from '@/ui/session/canvas/judgment-feedback'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import type {
  BrowseCenter,
  JudgmentCenter,
  SeenCenter,
  SessionCenter,
  SpellingCenter,
} from './session-center'
import { type PresentedWord, wordShelfOf } from './word-shelf'

const idle = () => {}
/**
 * The middle word of three: there is a way back, but none forward until the word is judged.
 */
const unjudged: JudgmentCenter = {
  kind: 'judgment',
  bookId: 'b',
  hasJudged: false,
  currentJudgment: null,
  isJudging: false,
  onJudge: idle,
  onPrev: idle,
  onNext: idle,
  canGoBack: true,
  canGoNext: false,
  isLastWord: false,
  currentIndex: 1,
  totalWords: 3,
}
/**
 * The session has counted the judgment, which opens the way forward and makes judging anew
 * possible.
 */
const judged: JudgmentCenter = { ...unjudged, hasJudged: true, currentJudgment: 'fuzzy', canGoNext: true }
const seen: SeenCenter = {
  kind: 'seen',
  bookId: 'b',
  onSeen: idle,
  onPrev: idle,
  canGoBack: false,
  isSubmitting: false,
  isLastWord: true,
  currentIndex: 2,
  totalWords: 3,
}
/**
 * The queue holds two words, so index 0 is the first and index 1 already the last.
 */
const browse: BrowseCenter = {
  kind: 'browse',
  bookId: 'b',
  currentIndex: 0,
  sessionQueue: createSessionQueue(2),
  isEnding: false,
  onPrev: idle,
  onNext: idle,
  onComplete: idle,
  onExit: idle,
}
const spelling: SpellingCenter = {
  kind: 'spelling',
  bookId: 'b',
  currentIndex: 0,
  totalWords: 3,
  renderCenter: () => null,
}
const confirmation: JudgmentFeedback = { kind: 'fuzzy', seq: 1, milestone: null, wordId: 'w' }

/**
 * The defaults are an online learner with nothing confirmed and no wish to judge anew. A row names
 * just what differs from that.
 */
const shelf = (center: SessionCenter, more: Partial<PresentedWord> = {}) =>
  wordShelfOf({
    center,
    detailsRevealed: false,
    isOffline: false,
    confirmation: null,
    wantsRejudging: false,
    gradeSet: 'three',
    ...more,
  })

// The expected words stand for judge, next, prev and rejudge, in this order, with "-" where words
// aren't judged. Take the confirmation that is over too soon: the pending receipt hides the grades
// and keeps next in place, and the judgment on its way disables next and prev. That gives "absent
// disabled disabled pending". Once the receipt is no longer pending and the word still isn't
// judged, the grades are back.
it.each<[string, SessionCenter, Partial<PresentedWord>, string]>([
  ['a new word', unjudged, {}, 'ready absent ready pending'],
  ['its judgment confirmed at once', unjudged, { confirmation }, 'absent absent ready pending'],
  [
    'the confirmation over before the server has answered',
    { ...unjudged, isJudging: true, judgmentReceiptPending: true },
    {},
    'absent disabled disabled pending',
  ],
  ['a refused judgment', { ...unjudged, judgmentReceiptPending: false }, {}, 'ready absent ready pending'],
  ['a judged word', judged, {}, 'absent ready ready idle'],
  ['a judged word on its way', { ...judged, isJudging: true }, {}, 'absent disabled disabled idle'],
  ['judging anew', judged, { wantsRejudging: true }, 'ready absent ready active'],
  [
    'judging anew while the last judgment is sent',
    { ...judged, isJudging: true },
    { wantsRejudging: true },
    'absent disabled disabled idle',
  ],
  ['judging anew confirmed', judged, { wantsRejudging: true, confirmation }, 'absent ready ready idle'],
  ['a new word offline', unjudged, { isOffline: true }, 'disabled absent absent pending'],
  ['a judged word offline', judged, { isOffline: true, wantsRejudging: true }, 'absent absent absent idle'],
  ['a word to be seen', seen, { confirmation }, 'absent ready absent -'],
  ['a seen word on its way', { ...seen, isSubmitting: true }, {}, 'absent disabled absent -'],
  ['the first word to read', browse, {}, 'absent ready absent -'],
  ['a later word to read', { ...browse, currentIndex: 1 }, {}, 'absent ready ready -'],
  ['the last word read', { ...browse, currentIndex: 1, isEnding: true }, {}, 'absent disabled disabled -'],
  ['a word to be typed', spelling, {}, 'absent absent absent -'],
])('offers for %s what can be done with it', (_, center, more, expected) => {
  // A centre without judgments has no rejudge state at all, which is not the same as an idle one.
  const { judge, next, prev, rejudge } = shelf(center, more)
  expect(`${judge} ${next} ${prev} ${rejudge?.kind ?? '-'}`).toBe(expected)
})

it('completes what is only read behind its last word, and leaves it at any', () => {
  // Index 0 of the two words is not the last, index 1 is. The way out is made from onExit, as a
  // browse centre brings no interrupt of its own.
  const at = (currentIndex: number) => shelf({ ...browse, currentIndex })
  expect([at(0).onNext, at(0).isLastWord]).toEqual([browse.onNext, false])
  expect([at(1).onNext, at(1).isLastWord]).toEqual([browse.onComplete, true])
  expect(at(0).interrupt).toEqual({ onTrigger: browse.onExit, kind: 'exit' })
})
