import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { AnsweredJudgment } from '@/ui/session/list-judging/answered-judgments'

export interface RecentJudgment {
  readonly wordId: string
  readonly spelling: string
  /** The first judgment of the word here. Every change of mind corrects this one. */
  readonly originalEventId: string
  readonly judgment: Judgment
}

/** What became of the list while it was shown. */
interface JudgedWords {
  /** Judged here, or elsewhere meanwhile. */
  readonly removedIds: ReadonlySet<string>
  /** The newest first. */
  readonly recent: readonly RecentJudgment[]
}

export const NOTHING_JUDGED: JudgedWords = { removedIds: new Set(), recent: [] }

const isCorrection = ({ item }: AnsweredJudgment) => item.corrected_event_id !== undefined

const isJudgedElsewhere = (answered: AnsweredJudgment) =>
  answered.result.status === 'ineligible' && !isCorrection(answered)

export function withAnsweredJudgments(
  { removedIds, recent }: JudgedWords,
  answers: readonly AnsweredJudgment[],
  spellingOf: (eventId: string) => string | undefined,
): JudgedWords {
  const applied = answers.filter(({ result }) => result.status === 'applied')
  const corrected = new Map(applied.filter(isCorrection).map(({ item }) => [item.word_id, item.judgment]))
  const known = new Set(recent.map(({ wordId }) => wordId))
  const added = applied
    .filter((answered) => !isCorrection(answered) && !known.has(answered.item.word_id))
    .map(({ item }) => ({
      wordId: item.word_id,
      spelling: spellingOf(item.event_id) ?? '',
      originalEventId: item.event_id,
      judgment: item.judgment,
    }))
  const gone = answers.filter((answered) => !isCorrection(answered) && answered.result.status !== 'failed')
  return {
    removedIds: new Set([...removedIds, ...gone.map(({ item }) => item.word_id)]),
    recent: [
      ...added.toReversed(),
      ...recent.map((entry) => ({ ...entry, judgment: corrected.get(entry.wordId) ?? entry.judgment })),
    ],
  }
}

/** How many judgments were not recorded, and why. */
export function missedJudgments(answers: readonly AnsweredJudgment[]) {
  const missed = answers.filter(({ result }) => result.status !== 'applied')
  const judgedElsewhere = missed.filter(isJudgedElsewhere).length
  return { judgedElsewhere, failed: missed.length - judgedElsewhere }
}
