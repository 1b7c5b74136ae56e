import type { Side } from '@/shared/contracts/learning/enumerations'

/** The kind of session that a Day of this side opens. */
export const sessionEntryOf = (side: Side) => (side === 'review' ? 'planned-review' : 'planned-study')
