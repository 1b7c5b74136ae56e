import type { ReactNode } from 'react'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import type { DriftHost, ResumeDriftAnswer } from './resume-drift'
import type { ResumeDriftPromptState } from './use-resume-drift-prompt'

export interface ResumeDriftDialogProps {
  readonly open: boolean
  readonly drift: ResumeDrift | null
  readonly host: DriftHost
  /** Null when it isn't known. */
  readonly remainingWords: number | null
  readonly walkedNone?: boolean
  readonly status?: ResumeDriftPromptState['status']
  readonly sentSelection?: ResumeDriftAnswer | null
  readonly onAnswer: (answer: ResumeDriftAnswer) => void
  readonly onRetry?: (() => void) | undefined
  readonly onCancel: () => void
}

/** Asks what becomes of words that were judged or marked elsewhere since the session began. */
export function ResumeDriftDialog(_: ResumeDriftDialogProps): ReactNode {
  return null // NOT BUILT
}
