import type { ReactNode, Ref } from 'react'
import type { JudgmentGrade } from '@/ui/session/canvas/judgment-grades'
import type { ErrorModeCode, TypedForm } from '@/ui/session/spelling/spelling-options'
import type { RememberedSpelling, SpellingWordResult } from '@/ui/session/spelling/typed-word'

export interface StageWord {
  readonly id: string
  /** Its spelling. */
  readonly word: string
  /** Its meaning in Chinese. */
  readonly sense?: string | undefined
  readonly audioUrl?: string | null | undefined
}

/** `blocked` and `unavailable` keep the learner on the word. */
export type AdvanceAnswer = 'blocked' | 'unavailable' | 'advanced' | 'completed'

export interface SpellingSoundSink {
  readonly keystroke: () => void
  readonly error: () => void
  readonly complete: () => void
  readonly rating: () => void
}

export interface SpellingStageHandle {
  readonly finalize: () => SpellingWordResult | null
  /** As if the learner had gone on. */
  readonly advance: () => void
  readonly captureAttempt: () => RememberedSpelling | null
  readonly focusInput: () => void
  /** Where focus returns to when menus and dialogs close. */
  readonly input: HTMLInputElement | null
}

interface SpellingStageProps {
  readonly ref?: Ref<SpellingStageHandle>
  readonly word: StageWord
  readonly form: TypedForm
  readonly errorMode: ErrorModeCode
  readonly letterHintMode?: 'off' | 'outline' | 'fill'
  readonly grades?: readonly JudgmentGrade[]
  readonly isOffline?: boolean
  readonly onPlayAudio: (word: StageWord, state: { readonly revealed: boolean }) => void
  readonly audioPlaying?: boolean
  readonly audioHasPlayed?: boolean
  readonly onReveal?: (word: StageWord, state: { readonly stage: 'judging' | 'revealed' }) => void
  /** Shown under the revealed word. */
  readonly revealDetail?: ReactNode
  readonly onWordAdvance: (result: SpellingWordResult) => Promise<AdvanceAnswer>
  readonly onWordPrev?: (() => void) | undefined
  readonly onExitSession?: (() => void) | undefined
  readonly canGoPrev?: boolean
  readonly isLastWord?: boolean
  readonly initialAttempt?: RememberedSpelling | null | undefined
  readonly sounds?: SpellingSoundSink | undefined
}

/** One word to be typed, judged and read. A page draws a new stage for every word and form. */
export function SpellingStage(_: SpellingStageProps): ReactNode {
  return 'NOT BUILT'
}
