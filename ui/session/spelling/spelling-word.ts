import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { ErrorModeCode, TypedForm } from './spelling-options'

export interface SpellingWord {
  readonly id: string
  readonly word: string
}

export type SpellingRating = 'known' | 'fuzzy' | 'unknown'

export const judgmentOfRating: Readonly<Record<SpellingRating, Judgment>> = {
  known: 'recognized',
  fuzzy: 'fuzzy',
  unknown: 'unknown',
}

export const ratingOfJudgment: Readonly<Record<Judgment, SpellingRating>> = {
  recognized: 'known',
  fuzzy: 'fuzzy',
  unknown: 'unknown',
}

/** The first wrong key at a place of the word, or the letter that is missing there. */
export interface SpellingMistake {
  readonly position: number
  readonly expected: string | null
  readonly actual: string | null
}

export type SettleReason = 'answered' | 'error_limit' | 'skipped'

/** How far the learner has come with one word. */
export interface SpellingWordState {
  readonly wordId: string
  readonly target: string
  readonly form: TypedForm
  readonly errorMode: ErrorModeCode
  /** What stands on the word so far. */
  readonly committed: string
  /** By position. */
  readonly errors: ReadonlyMap<number, SpellingMistake>
  /** Every wrong key, also those that did not land or were taken back. */
  readonly attemptErrorCount: number
  /** An input method is at work. */
  readonly isComposing: boolean
  readonly phase: 'typing' | 'judging' | 'revealed'
  readonly settleReason: SettleReason | null
  readonly gaveUp: boolean
  readonly userJudgment: SpellingRating | null
  /** What the learner chose first, before changing it. */
  readonly revisedFrom: SpellingRating | null
  readonly rating: SpellingRating | null
  /** The last key that did not land; `seq` tells it from the same key pressed again. */
  readonly reject: { readonly position: number; readonly actual: string; readonly seq: number } | null
}

interface SpellingCell {
  readonly index: number
  readonly expected: string
  readonly typed: string | null
  readonly status: 'correct' | 'incorrect' | 'pending'
}

/** The word as it is drawn, one cell for each character. */
export function spellingCells({ target, committed, phase }: SpellingWordState): readonly SpellingCell[] {
  return Array.from({ length: target.length }, (_, index) => {
    const expected = target.charAt(index)
    const typed = committed.charAt(index)
    if (typed) return { index, expected, typed, status: typed === expected ? 'correct' : 'incorrect' }
    return { index, expected, typed: phase === 'typing' ? null : expected, status: 'pending' }
  })
}
