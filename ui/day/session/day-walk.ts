import type { DaySession } from '@/shared/contracts/learning/days'
import type { Judgment, ReviewRound } from '@/shared/contracts/learning/enumerations'
import type { OutboxItem } from '@/ui/core/outbox/outbox-item'
import { type AttemptRef, attemptRef } from '@/ui/core/outbox/pass-conflict'
import type { SentJudgment } from '@/ui/session/judgments/judgment-outcomes'
import type { JudgmentCounts } from '@/ui/session/settlement/outcome-view'
import { withJudgmentCounted, withWordDone } from './day-counts'
import type { PassAnswer } from './next-step'
import { firstOpenPlace, type PassedPlace, type PassedPlaces, passedPlacesOf } from './passed-places'
import { claimPlace, keepClaim, type PlaceClaim, releaseClaim } from './place-claim'
import { type RoundProgressMap, roundProgressMap } from './round-progress'

/** What the learner has done with the word since it came onto the screen. */
type WordVisit =
  | { readonly kind: 'none' }
  | { readonly kind: 'judging'; readonly judgment: Judgment }
  | { readonly kind: 'passing' }
  | { readonly kind: 'judged' }

/** Where the learner stands in the attempt, and what became of its words. */
export interface DayWalk {
  /** Null before the Day has begun. */
  readonly dayId: string | null
  /** As far as the server has said. */
  readonly attempt: AttemptRef | undefined
  readonly index: number
  readonly passed: PassedPlaces
  readonly counts: JudgmentCounts
  readonly rounds: RoundProgressMap
  readonly claim: PlaceClaim | null
  readonly visit: WordVisit
  readonly lastJudgment: SentJudgment
  /** The last mark of a word as seen. Until it is answered, nobody knows whether the server has it. */
  readonly unansweredMark: { readonly place: number; readonly eventId: string } | null
  /** What the server said of the word on screen. */
  readonly answer: PassAnswer | null
  /** There is no next word: going on ends the Day, as often as that takes. */
  readonly isAtEnd: boolean
  /** The end is on its way to the server. */
  readonly isSettling: boolean
}

const noVisit = { kind: 'none' } as const

export const beforeDay: DayWalk = {
  dayId: null,
  attempt: undefined,
  index: 0,
  passed: new Map(),
  counts: { recognized: 0, fuzzy: 0, unknown: 0 },
  rounds: {},
  claim: null,
  visit: noVisit,
  lastJudgment: { status: 'idle', submittedAt: 0 },
  unansweredMark: null,
  answer: null,
  isAtEnd: false,
  isSettling: false,
}

export const isDayBusy = ({ visit }: DayWalk) => visit.kind === 'judging' || visit.kind === 'passing'

/** Whether the learner may go on from the word on screen. */
export const isPassed = ({ passed, index }: DayWalk) => passed.has(index)

interface Passing extends PassedPlace {
  readonly round?: ReviewRound | undefined
}

/** Notes what became of a place. The second judgment of a word takes the place of the first. */
function withPlacePassed(walk: DayWalk, place: number, { judgment, eventId, round }: Passing): DayWalk {
  const before = walk.passed.get(place)
  return {
    ...walk,
    passed: new Map(walk.passed).set(place, { judgment, eventId }),
    counts: judgment ? withJudgmentCounted(walk.counts, judgment, before?.judgment) : walk.counts,
    rounds: before ? walk.rounds : withWordDone(walk.rounds, round),
  }
}

/**
 * Goes on where the learner stopped. The server does not know of the judgments that wait to be sent, and would begin
 * with words that are judged already.
 */
export function openWalk(session: DaySession, waiting: readonly OutboxItem[]): DayWalk {
  const { judgment_stats, session_words: words } = session
  const { recognized, fuzzy, not_recognized: unknown } = judgment_stats
  const known: DayWalk = {
    ...beforeDay,
    dayId: session.progress_id,
    attempt: attemptRef(session.session_entry.attempt),
    passed: passedPlacesOf(session),
    counts: { recognized, fuzzy, unknown },
    rounds: roundProgressMap(session.round_progress),
  }
  const walk = waiting.reduce((before, item) => {
    const { judgment, judgment_order: place, word_id } = item
    const word = words[place]
    if (!judgment || word?.id !== word_id) return before
    const eventId = item.corrected_event_id ?? item.event_id
    return withPlacePassed(before, place, { judgment, eventId, round: word.review_round })
  }, known)
  const place = firstOpenPlace(walk.passed, session.current_index)
  const isAtEnd = words.length > 0 && place >= words.length
  return { ...walk, index: isAtEnd ? words.length - 1 : place, isAtEnd }
}

export const moveTo = (walk: DayWalk, index: number): DayWalk => ({
  ...walk,
  index,
  visit: noVisit,
  answer: null,
})

/** The word is being judged, or marked as seen. */
export const beginPassing = (walk: DayWalk, place: number, judgment: Judgment | null): DayWalk => ({
  ...walk,
  visit: judgment ? { kind: 'judging', judgment } : { kind: 'passing' },
  claim: claimPlace(walk.claim, walk.attempt?.id, place),
})

/** The server has the word's passing, or will get it. */
export function finishPassing(walk: DayWalk, place: number, passing: Passing): DayWalk {
  return {
    ...withPlacePassed(walk, place, passing),
    visit: { kind: 'judged' },
    claim: keepClaim(walk.claim),
  }
}

export const giveUpPassing = (walk: DayWalk): DayWalk => ({
  ...walk,
  visit: noVisit,
  claim: releaseClaim(walk.claim),
})

/** The attempt never goes back: an answer that comes late says nothing new. */
export function withServerPosition(walk: DayWalk, attempt: AttemptRef | undefined): DayWalk {
  if (!attempt || attempt.id !== walk.attempt?.id || attempt.position <= walk.attempt.position) return walk
  return { ...walk, attempt: { id: attempt.id, position: attempt.position } }
}
