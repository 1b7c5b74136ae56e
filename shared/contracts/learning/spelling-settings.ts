/*
 * Names the contexts and hint modes of spelling practice and builds the settings that hold by
 * default. The union types are derived from the constant arrays, so a context added to its array
 * becomes a required key of the settings, and the defaults no longer compile until it has an entry
 * there.
 */
import type { SpellingErrorMode, SpellingForm } from './enumerations'

export const SPELLING_CONTEXTS = ['planned_study', 'rage', 'speed', 'fsrs', 'vocabulary'] as const
export type SpellingContext = (typeof SPELLING_CONTEXTS)[number]

export const LETTER_HINT_MODES = ['off', 'outline', 'fill'] as const
export type LetterHintMode = (typeof LETTER_HINT_MODES)[number]

interface SpellingContextSettings {
  /** Null follows `enabled`. */
  readonly enabled_override: boolean | null
  readonly form: SpellingForm
}

interface SpellingSettings {
  readonly enabled: boolean
  readonly contexts: Readonly<Record<SpellingContext, SpellingContextSettings>>
  readonly error_mode: SpellingErrorMode
  readonly letter_hint_mode: LetterHintMode
}

/** A fresh copy with every call. */
export function defaultSpellingSettings(): SpellingSettings {
  // Every override starts as null, so turning on `enabled` alone turns on all the contexts
  // together.
  return {
    enabled: false,
    contexts: {
      planned_study: { enabled_override: null, form: 'tracing' },
      rage: { enabled_override: null, form: 'dictation' },
      speed: { enabled_override: null, form: 'dictation' },
      fsrs: { enabled_override: null, form: 'dictation' },
      vocabulary: { enabled_override: null, form: 'dictation' },
    },
    error_mode: 'free_correction',
    letter_hint_mode: 'off',
  }
}
