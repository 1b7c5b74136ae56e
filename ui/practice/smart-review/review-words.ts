import { businessDateOf, daysBetween } from '@/shared/contracts/calendar/business-date'
import type { ExclusionReason, Judgment } from '@/shared/contracts/learning/enumerations'
import type { ReviewQueue } from '@/shared/contracts/learning/practice'
import type { PreviewWord } from '@/ui/session/preview-shell/preview-word'

/** A word of today's smart review, or one that it skips. */
export interface ReviewWord extends PreviewWord {
  readonly definition_cn: string | null
  readonly unjudged: boolean
  readonly analysisMarked: boolean
  readonly mnemonicMarked: boolean
  readonly browsed: boolean
  readonly skipReason: ExclusionReason | undefined
  /** Null for a word that is new, and for a skipped one. */
  readonly due: string | null
  readonly sourceDay: number | null
}

type QueuedPart = Pick<ReviewQueue, 'words' | 'skipped'>
type MarkFlags = Pick<QueuedPart['words'][number], 'analysis_marked' | 'mnemonic_marked' | 'browsed'>

/** The words of the session in its order, then those that it skips; each word once. */
export function reviewWords({ words, skipped }: QueuedPart): readonly ReviewWord[] {
  const queued = new Set(words.map(({ word_id }) => word_id))
  return [
    ...words.map(
      (word): ReviewWord => ({
        id: word.word_id,
        spelling: word.spelling,
        pronunciation: word.pronunciation,
        definition_cn: word.definition_cn,
        unjudged: word.entry_kind === 'new',
        ...marksOf(word),
        skipReason: undefined,
        due: word.entry_kind === 'new' ? null : word.due,
        sourceDay: word.day_number,
      }),
    ),
    ...skipped
      .filter(({ word_id }) => !queued.has(word_id))
      .map(
        (word): ReviewWord => ({
          id: word.word_id,
          spelling: word.spelling,
          definition_cn: word.definition_cn ?? null,
          unjudged: word.entry_kind === 'new',
          ...marksOf(word, word.reason),
          skipReason: word.reason,
          due: null,
          sourceDay: null,
        }),
      ),
  ]
}

function marksOf({ analysis_marked, mnemonic_marked, browsed }: MarkFlags, reason?: ExclusionReason) {
  return {
    analysisMarked: analysis_marked || reason === 'analysis_mark',
    mnemonicMarked: mnemonic_marked || reason === 'mnemonic_mark',
    browsed,
  }
}

/** A word judged here is no longer unjudged. One that has left today's review by that isn't skipped either. */
export function withListJudgments(
  rows: readonly ReviewWord[],
  judged: ReadonlyMap<string, Judgment>,
  listed: readonly ReviewWord[],
): readonly ReviewWord[] {
  if (judged.size === 0) return rows
  const listedIds = new Set(listed.map(({ id }) => id))
  return rows.map((word) => {
    if (!judged.has(word.id)) return word
    return { ...word, unjudged: false, skipReason: listedIds.has(word.id) ? word.skipReason : undefined }
  })
}

/** When a word was to be reviewed. */
export interface DueBucket {
  readonly key: 'today' | 'overdue' | 'new'
  readonly overdueDays: number
}

/** Counts whole study days: a word that is due today is never overdue, however late it is. */
export function dueBucketOf(
  { unjudged, due }: Pick<ReviewWord, 'unjudged' | 'due'>,
  today: string,
): DueBucket | null {
  if (unjudged) return { key: 'new', overdueDays: 0 }
  if (due === null) return null
  const days = daysBetween(businessDateOf(due), today)
  return days > 0 ? { key: 'overdue', overdueDays: days } : { key: 'today', overdueDays: 0 }
}
