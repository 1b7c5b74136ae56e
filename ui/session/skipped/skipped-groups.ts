import { EXCLUSION_REASONS, type ExclusionReason } from '@/shared/contracts/learning/enumerations'
import type { ReasonCounts } from '@/shared/contracts/learning/practice'
import type { SkippedGroup } from './skipped-list'

/** In which order the reasons of an opening are listed. */
const OPENING_REASON_ORDER: readonly ExclusionReason[] = [
  'judged',
  'known',
  'fuzzy',
  'unknown',
  'analysis_mark',
  'mnemonic_mark',
  'seen',
]

/** A session that was gone on with may have skipped words for further reasons; they come last. */
export const HISTORY_REASON_ORDER: readonly ExclusionReason[] = [
  ...OPENING_REASON_ORDER,
  ...EXCLUSION_REASONS.filter((reason) => !OPENING_REASON_ORDER.includes(reason)),
]

export function skipGroupsFromCounts(
  counts: ReasonCounts = {},
  order: readonly ExclusionReason[] = OPENING_REASON_ORDER,
): readonly SkippedGroup[] {
  return order.flatMap((reason) => {
    const count = counts[reason] ?? 0
    return count > 0 ? [{ reason, count }] : []
  })
}

export function countReasons(
  words: Iterable<{ readonly reason?: ExclusionReason | undefined }>,
): ReasonCounts {
  const counts: Partial<Record<ExclusionReason, number>> = {}
  for (const { reason } of words) if (reason) counts[reason] = (counts[reason] ?? 0) + 1
  return counts
}
