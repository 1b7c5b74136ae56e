import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { StudyTimes } from '@/shared/contracts/learning/study-times'
import type { SentJudgment } from '@/ui/session/judgments/judgment-outcomes'
import type { FsrsCompletion } from '@/ui/session/queues/review-completion'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'
import { createFirstWord, type FirstWord } from './first-word'

type PracticePhase =
  | { readonly kind: 'walking' }
  /** Its end is on the way to the server. */
  | { readonly kind: 'settling' }
  | {
      readonly kind: 'settled'
      readonly totalWords: number
      /** As it was known then. */
      readonly outcome: WrapupOutcome<StudyTimes>
      readonly completion: FsrsCompletion
      /** Words for another session are being looked for. */
      readonly refreshing: boolean
    }

/** How a word stands in this session: its last rating, and the event id of its first one, which others correct. */
export interface JudgedWord {
  readonly judgment: Judgment
  readonly eventId: string
}

/** Where the learner stands in one practice session, and what became of its words. */
export interface PracticeWalk {
  readonly sessionId: string
  readonly firstWord: FirstWord
  readonly openIntent: 'continue' | 'restart'
  readonly index: number
  /** Where the session went on with its record, behind which there is no way back. Null when it began anew. */
  readonly resumedAt: number | null
  readonly judged: ReadonlyMap<string, JudgedWord>
  readonly lastJudgment: SentJudgment
  readonly isSavingSpelling: boolean
  /** The word whose details the learner asked to see. */
  readonly revealedWordId: string | null
  readonly phase: PracticePhase
}

export function beginWalk(start: Pick<PracticeWalk, 'sessionId' | 'openIntent'>): PracticeWalk {
  return {
    ...start,
    firstWord: createFirstWord(),
    index: 0,
    resumedAt: null,
    judged: new Map(),
    lastJudgment: { status: 'idle', submittedAt: 0 },
    isSavingSpelling: false,
    revealedWordId: null,
    phase: { kind: 'walking' },
  }
}

export const resumeWalk = (walk: PracticeWalk, index: number): PracticeWalk => ({
  ...walk,
  index,
  resumedAt: index,
})

/** Its record is not the one it was taken for: the session begins with its first word after all. */
export const leaveRecord = (walk: PracticeWalk): PracticeWalk => ({ ...walk, index: 0, resumedAt: null })

export const canGoBack = ({ index, resumedAt }: PracticeWalk) => index > (resumedAt ?? 0)

export const stepForward = (walk: PracticeWalk): PracticeWalk => ({ ...walk, index: walk.index + 1 })

export const stepBack = (walk: PracticeWalk): PracticeWalk =>
  canGoBack(walk) ? { ...walk, index: walk.index - 1 } : walk

export const requestReveal = (walk: PracticeWalk, wordId: string): PracticeWalk => ({
  ...walk,
  revealedWordId: wordId,
})

export const takeRevealBack = (walk: PracticeWalk): PracticeWalk => ({ ...walk, revealedWordId: null })

/** One judgment at a time: a second one would not know of the first, which it has to correct. */
export function isPracticeBusy({ lastJudgment, isSavingSpelling, phase }: PracticeWalk): boolean {
  if (lastJudgment.status === 'pending' || isSavingSpelling) return true
  return phase.kind === 'settling' || (phase.kind === 'settled' && phase.refreshing)
}

/** A word counts once, with its last rating; corrections keep naming its first one. */
export function withJudgment<Walk extends Pick<PracticeWalk, 'judged'>>(
  walk: Walk,
  wordId: string,
  { judgment, eventId }: JudgedWord,
): Walk {
  const first = walk.judged.get(wordId)
  const judged = new Map(walk.judged).set(wordId, { judgment, eventId: first?.eventId ?? eventId })
  return { ...walk, judged }
}

export function countJudgments({ judged }: Pick<PracticeWalk, 'judged'>): Readonly<Record<Judgment, number>> {
  const counts = { recognized: 0, fuzzy: 0, unknown: 0 }
  for (const { judgment } of judged.values()) counts[judgment] += 1
  return counts
}

/** What a new look at the words due says of the session that has just ended. */
export function withCompletion(walk: PracticeWalk, completion: FsrsCompletion): PracticeWalk {
  return walk.phase.kind === 'settled' ? { ...walk, phase: { ...walk.phase, completion } } : walk
}

export function withRefreshing(walk: PracticeWalk, refreshing: boolean): PracticeWalk {
  return walk.phase.kind === 'settled' ? { ...walk, phase: { ...walk.phase, refreshing } } : walk
}
