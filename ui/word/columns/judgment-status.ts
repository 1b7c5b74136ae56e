import type { Judgment } from '@/shared/contracts/learning/enumerations'

interface KnownJudgment {
  readonly judgment: Judgment
  readonly hint?: string | undefined
}

/** What is known of a word's judgments. */
export interface JudgmentStatusFacts {
  /** Why this pass leaves the word out. */
  readonly skipReason?: string | null | undefined
  /** It was judged, and the judgment is not confirmed yet. */
  readonly pending: boolean
  /** Judged in this visit. */
  readonly fresh: KnownJudgment | null | undefined
  readonly latest?: KnownJudgment | null | undefined
  /** Never judged while studying, or on neither side. */
  readonly neverJudged?: 'study' | 'both' | null | undefined
}

export type JudgmentStatusCell =
  | { readonly kind: 'skipped'; readonly reason: string }
  | { readonly kind: 'pending' }
  | {
      readonly kind: 'judged'
      readonly judgment: Judgment
      readonly fresh: boolean
      readonly hint?: string | undefined
    }
  | { readonly kind: 'unjudged'; readonly studySide?: true }
  | { readonly kind: 'mastered' }
  | { readonly kind: 'reviewed' }

/** Of all that is known of a word, what tells the learner most. */
export function toStatusCell(facts: JudgmentStatusFacts): JudgmentStatusCell | null {
  if (facts.skipReason) return { kind: 'skipped', reason: facts.skipReason }
  if (facts.pending) return { kind: 'pending' }
  const judged = facts.fresh ?? facts.latest
  if (judged) {
    return { kind: 'judged', judgment: judged.judgment, fresh: judged === facts.fresh, hint: judged.hint }
  }
  if (!facts.neverJudged) return null
  return facts.neverJudged === 'study' ? { kind: 'unjudged', studySide: true } : { kind: 'unjudged' }
}

/** The states of an entry of the notebook. */
export function notebookStatusCell(entry: {
  readonly mastered: boolean
  readonly reviewed: boolean
}): JudgmentStatusCell | null {
  if (entry.mastered) return { kind: 'mastered' }
  return entry.reviewed ? { kind: 'reviewed' } : null
}
