/*
 * Compares two states of a word and names the sounds for the step between them. A single step may
 * give several, in the order error, complete, rating.
 */
import type { SpellingWordState } from '@/ui/session/spelling/spelling-word'

export interface SpellingSoundSink {
  readonly keystroke: () => void
  readonly error: () => void
  readonly complete: () => void
  readonly rating: () => void
}

/** What is heard of a step that the word has made. */
export function soundsBetween(
  before: SpellingWordState,
  after: SpellingWordState,
): readonly Exclude<keyof SpellingSoundSink, 'keystroke'>[] {
  // A rejected letter leaves no error behind in every case, so the rising seq counts too. Without
  // a rejection it is 0, and the first one is heard as well.
  const hasFailed =
    after.errors.size > before.errors.size || (after.reject?.seq ?? 0) > (before.reject?.seq ?? 0)
  const hasSettled = before.settleReason === null && after.settleReason !== null
  // Only the first rating sounds; a change from known to fuzzy is silent.
  const isRated = before.rating === null && after.rating !== null
  return [
    ...(hasFailed ? (['error'] as const) : []),
    ...(hasSettled ? (['complete'] as const) : []),
    ...(isRated ? (['rating'] as const) : []),
  ]
}
