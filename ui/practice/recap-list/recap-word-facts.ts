import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { toStatusCell } from '@/ui/word/columns/judgment-status'
import type { ListWordFacts } from '@/ui/word/columns/list-cells'

/** What the info cells say of a word. A word without a judgment on the review side may well have one from studying. */
export function recapWordFacts(word: RecapWord, mode: Side, exemptLabel: string | null): ListWordFacts {
  const { latest_study_judgment: judgment, unjudged, frequency_count, source_day_number } = word
  const neverJudged = mode === 'study' ? 'study' : unjudged ? 'both' : null
  return {
    status: toStatusCell({
      skipReason: exemptLabel,
      pending: false,
      fresh: null,
      latest: judgment && { judgment },
      neverJudged: judgment ? null : neverJudged,
    }),
    frequency: frequency_count,
    sourceDay: source_day_number ?? undefined,
  }
}
