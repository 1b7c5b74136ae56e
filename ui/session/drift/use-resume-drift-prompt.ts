import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import type { DriftHost, ResumeDriftAnswer } from './resume-drift'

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

interface ResumeDriftPromptOptions<Answer> {
  readonly host: DriftHost
  /** What the question belongs to; with another one it is gone. */
  readonly identity: string
  readonly send: (decision: ResumeDriftDecision) => Promise<Answer>
  readonly appliedOf: (answer: Answer) => ResumeDriftDecision | undefined
  readonly onApplied: (answer: Answer) => void
  readonly onKeep: () => void
  readonly onReread: (alive: () => boolean) => void
  readonly onCancel: () => void
  readonly onFail: (error: unknown) => void
}

export interface ResumeDriftPromptBinding {
  readonly prompt: ResumeDriftPromptState | null
  readonly ask: (drift: ResumeDrift) => void
  readonly reset: () => void
  /** The check is true as long as the screen shows what it shows now. */
  readonly lifetime: () => () => boolean
}

export function useResumeDriftPrompt<Answer>(
  _options: ResumeDriftPromptOptions<Answer>,
): ResumeDriftPromptBinding {
  throw new Error('NOT BUILT')
}
