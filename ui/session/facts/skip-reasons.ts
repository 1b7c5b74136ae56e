import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'

/** Names a group of skipped words. */
export function skipReasonPhrase(_reason: ExclusionReason): string {
  throw new Error('NOT BUILT')
}
