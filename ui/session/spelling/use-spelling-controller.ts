/*
 * Ties one typed word to a React component: the attempt lives in the word's own store, the hook
 * subscribes to it, and key actions feed it through act. A new word id or form replaces the typed
 * word, while a new error mode is sent into the running one, so that letters already typed are
 * kept.
 */
import { useEffect, useMemo, useState } from 'react'
import { useStore } from 'zustand'
import type { ErrorModeCode, TypedForm } from './spelling-options'
import type { SpellingRating, SpellingWord } from './spelling-word'
import { createTypedWord, type RememberedSpelling } from './typed-word'

interface SpellingControllerOptions {
  readonly words: readonly [SpellingWord]
  readonly form: TypedForm
  readonly errorMode: ErrorModeCode
  readonly initialAttempt?: RememberedSpelling | null | undefined
}

/** Lets a screen take one word key by key. */
export function useSpellingController({
  words,
  form,
  errorMode,
  initialAttempt: remembered,
}: SpellingControllerOptions) {
  const [word] = words
  const start = () => createTypedWord({ word, form, errorMode, remembered })
  const [typed, setTyped] = useState(start)
  // Set during rendering, so React renders again before children see the old word. Comparing the
  // id rather than the object keeps the attempt when words is rebuilt with equal data.
  if (typed.word.id !== word.id || typed.form !== form) setTyped(start())
  const attempt = useStore(typed.store)

  useEffect(() => typed.act({ kind: 'set-error-mode', errorMode }), [typed, errorMode])

  const actions = useMemo(
    () => ({
      commitChar: (char: string) => typed.act({ kind: 'type-char', char }),
      backspace: () => typed.act({ kind: 'backspace' }),
      setComposing: (isComposing: boolean) => typed.act({ kind: 'set-composing', isComposing }),
      skip: () => typed.act({ kind: 'skip' }),
      selectJudgment: (rating: SpellingRating) => typed.act({ kind: 'select-judgment', rating }),
      captureAttempt: typed.captureAttempt,
      finalize: typed.finalize,
    }),
    [typed],
  )
  return { snapshot: { current: word, attempt, index: 0, total: words.length }, actions }
}
