/*
 * Picks the extra buttons that stand beside the main task of the day and words their labels. The
 * caller hands in plain facts; each candidate becomes either a kind with its label or false, and
 * the falses are dropped at the end, so the order in the array is the order of the buttons. Where
 * a button leads is not known here: the caller pairs each kind with a target.
 */
import { bookScopeCopy } from '@/ui/books/scope/book-scope-copy'
import { formatCount } from '@/ui/core/phrases/numbers'
import type { HomeStageShape } from '@/ui/core/preferences/local-preferences'
import type { HomePhase } from './today'

export type SecondaryActionKind = HomeStageShape['secondaryActions'][number]

export interface SecondaryAction {
  readonly kind: SecondaryActionKind
  readonly label: string
}

/**
 * The Record demands a label for each kind, so a new kind in the stored shape does not compile
 * until it is worded here.
 */
const labels: Readonly<Record<SecondaryActionKind, (count: number) => string>> = {
  smartReview: () => '智能复习',
  assault: () => '突击复盘',
  sweep: () => '扫荡复盘',
  catchUp: bookScopeCopy.catchUpButton,
  unjudged: (count) => `未判断的词 ${formatCount(count)}`,
}

export const secondaryAction = (kind: SecondaryActionKind, count = 1): SecondaryAction => ({
  kind,
  label: labels[kind](count),
})

interface SecondaryFacts {
  readonly phase: HomePhase
  readonly isReview: boolean
  /** There is a record of today's Day to look back on. */
  readonly canAssault: boolean
  readonly hasJudgedWords: boolean
  readonly catchUpCount: number
  readonly unjudgedCount: number
}

/** What else makes sense today, beside the one task. */
export function homeSecondaryActions(facts: SecondaryFacts): readonly SecondaryAction[] {
  // A completed day drops smart review and always brings the sweep, even when no word is judged
  // yet. The two counts work in any phase and hide their button at 0.
  const { phase, catchUpCount, unjudgedCount } = facts
  const isCompleted = phase === 'completed'
  return [
    phase === 'task' && facts.isReview && secondaryAction('smartReview'),
    isCompleted && facts.canAssault && secondaryAction('assault'),
    (isCompleted || facts.hasJudgedWords) && secondaryAction('sweep'),
    catchUpCount > 0 && secondaryAction('catchUp', catchUpCount),
    unjudgedCount > 0 && secondaryAction('unjudged', unjudgedCount),
  ].filter((action) => action !== false)
}
