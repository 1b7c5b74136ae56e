import { useLayoutEffect, useMemo, useRef } from 'react'
import { useStore } from 'zustand'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import { createDriftQuestion, type DriftQuestionOptions, type DriftQuestionState } from './drift-question'
import type { ResumeDriftAnswer } from './resume-drift'

/** The question that is on screen. */
export interface ResumeDriftPromptState {
  readonly drift: ResumeDrift
  readonly status: 'asking' | 'sending' | 'failed'
  /** What was sent; null while asking. */
  readonly sentSelection: ResumeDriftAnswer | null
  readonly answer: (answer: ResumeDriftAnswer) => void
  readonly retry: () => void
  readonly cancel: () => void
}

interface ResumeDriftPromptOptions<Answer> extends DriftQuestionOptions<Answer> {
  /** What the question belongs to; with another one it is gone. */
  readonly identity: string
}

interface ResumeDriftPromptBinding {
  readonly prompt: ResumeDriftPromptState | null
  readonly ask: (drift: ResumeDrift) => void
  readonly reset: () => void
  /** The check is true as long as the screen shows what it shows now. */
  readonly lifetime: () => () => boolean
}

function sentSelectionOf(state: DriftQuestionState): ResumeDriftAnswer | null {
  if (state.status !== 'sending' && state.status !== 'failed') return null
  const { skip_word_ids, restore_word_ids } = state.decision
  return { skip: skip_word_ids.length > 0, restore: restore_word_ids.length > 0 }
}

export function useResumeDriftPrompt<Answer>(
  options: ResumeDriftPromptOptions<Answer>,
): ResumeDriftPromptBinding {
  const { identity } = options
  const latest = useRef<DriftQuestionOptions<Answer>>(options)
  useLayoutEffect(() => {
    latest.current = options
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each identity has a question of its own
  const question = useMemo(() => createDriftQuestion(() => latest.current), [identity])
  useLayoutEffect(() => {
    question.open()
    return question.close
  }, [question])

  const state = useStore(question.store)
  return useMemo(
    () => ({
      prompt:
        state.status === 'idle'
          ? null
          : {
              drift: state.drift,
              status: state.status,
              sentSelection: sentSelectionOf(state),
              answer: question.answer,
              retry: question.retry,
              cancel: question.cancel,
            },
      ask: question.ask,
      reset: question.reset,
      lifetime: question.lifetime,
    }),
    [question, state],
  )
}
