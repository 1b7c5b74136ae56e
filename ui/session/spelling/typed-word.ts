import { createStore } from 'zustand'
import type { ErrorModeCode, TypedForm } from './spelling-options'
import { newSpellingWord, type SpellingAction, spellingReducer } from './spelling-reducer'
import type {
  SettleReason,
  SpellingMistake,
  SpellingRating,
  SpellingWord,
  SpellingWordState,
} from './spelling-word'

/** A word that the learner left, for when they come back to it. */
export interface RememberedSpelling {
  readonly attempt: SpellingWordState
  readonly elapsedMs: number
}

/** What a finished word hands on. */
export interface SpellingWordResult {
  readonly wordId: string
  readonly form: TypedForm
  readonly errorMode: ErrorModeCode
  readonly rating: SpellingRating
  /** Null when the word was skipped. */
  readonly userJudgment: SpellingRating | null
  readonly revisedFrom: SpellingRating | null
  readonly settleReason: SettleReason
  readonly attemptErrorCount: number
  /** By position. */
  readonly errors: readonly SpellingMistake[]
  readonly gaveUp: boolean
  readonly submittedAnswer: string
  readonly durationMs: number
}

interface TypedWordOptions {
  readonly word: SpellingWord
  readonly form: TypedForm
  readonly errorMode: ErrorModeCode
  /** Of another word, it is left alone. */
  readonly remembered?: RememberedSpelling | null | undefined
  /** Milliseconds of a clock that never goes back. */
  readonly now?: () => number
}

function resultOf(state: SpellingWordState, durationMs: number): SpellingWordResult {
  const { wordId, form, errorMode, userJudgment, revisedFrom, attemptErrorCount, gaveUp } = state
  return {
    wordId,
    form,
    errorMode,
    rating: state.rating ?? 'fuzzy',
    userJudgment,
    revisedFrom,
    settleReason: state.settleReason ?? 'skipped',
    attemptErrorCount,
    errors: [...state.errors.values()].toSorted((a, b) => a.position - b.position),
    gaveUp,
    submittedAnswer: state.committed,
    durationMs,
  }
}

/** One word from its first key to its rating, and the time that the typing took. */
export function createTypedWord(options: TypedWordOptions) {
  const { word, form, errorMode, now = () => performance.now() } = options
  const remembered = options.remembered?.attempt.wordId === word.id ? options.remembered : null
  const store = createStore<SpellingWordState>()(
    () => remembered?.attempt ?? newSpellingWord(word, form, errorMode),
  )
  const startedAt = now() - (remembered?.elapsedMs ?? 0)
  let settledAt: number | null = null
  noteSettling()

  function noteSettling(): void {
    if (store.getState().phase !== 'typing') settledAt ??= now()
  }

  function act(action: SpellingAction): void {
    store.setState(spellingReducer(store.getState(), action), true)
    noteSettling()
  }

  const elapsedMs = () => Math.max(0, Math.round((settledAt ?? now()) - startedAt))

  return {
    word,
    form,
    store,
    act,
    captureAttempt: (): RememberedSpelling => ({ attempt: store.getState(), elapsedMs: elapsedMs() }),

    /**
     * What came of the word, as often as it is asked for: a save that failed is made again. Null while the learner still
     * types; a word that waits for its rating counts as skipped.
     */
    finalize(): SpellingWordResult | null {
      if (store.getState().phase === 'judging') act({ kind: 'skip' })
      const state = store.getState()
      return state.phase === 'revealed' ? resultOf(state, elapsedMs()) : null
    },
  }
}

export type TypedWord = ReturnType<typeof createTypedWord>
