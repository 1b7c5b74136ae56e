import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'

export interface JudgedBatch {
  readonly judgment: Judgment
  readonly wordIds: readonly string[]
}

interface JudgedWordsStatusProps {
  /** What was judged last. */
  readonly batch: JudgedBatch | null
  readonly isSubmitting: boolean
  readonly latestByWordId: ReadonlyMap<string, Judgment>
}

/** Tells a screen reader how many words have got their judgment, which otherwise only their rows show. */
export function JudgedWordsStatus({ batch, isSubmitting, latestByWordId }: JudgedWordsStatusProps) {
  const recorded = batch?.wordIds.filter((id) => latestByWordId.get(id) === batch.judgment).length ?? 0
  return (
    <p role="status" className="sr-only">
      {batch &&
        !isSubmitting &&
        recorded > 0 &&
        `${formatCount(recorded)} 个词已记为${judgmentTones[batch.judgment].label}`}
    </p>
  )
}
