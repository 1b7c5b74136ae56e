import type { ReactNode } from 'react'
import type { ResumeDriftDialogProps } from './ResumeDriftDialog'
import type { ResumeDriftPromptState } from './use-resume-drift-prompt'

interface ResumeDriftPromptProps
  extends Pick<ResumeDriftDialogProps, 'host' | 'remainingWords' | 'walkedNone' | 'onCancel'> {
  readonly prompt: ResumeDriftPromptState | null
}

/** The question of a session that is on screen. */
export function ResumeDriftPrompt(_: ResumeDriftPromptProps): ReactNode {
  return null // NOT BUILT
}
