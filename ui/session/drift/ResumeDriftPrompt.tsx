import { useState } from 'react'
import { ResumeDriftDialog, type ResumeDriftDialogProps } from './ResumeDriftDialog'
import type { ResumeDriftPromptState } from './use-resume-drift-prompt'

interface ResumeDriftPromptProps
  extends Pick<ResumeDriftDialogProps, 'host' | 'remainingWords' | 'walkedNone' | 'onCancel'> {
  readonly prompt: ResumeDriftPromptState | null
}

/** The question of a session that is on screen. */
export function ResumeDriftPrompt({ prompt, onCancel, ...session }: ResumeDriftPromptProps) {
  // While the dialog fades out, it says what it said when it was open.
  const [asked, setAsked] = useState(prompt)
  if (prompt && prompt !== asked) setAsked(prompt)
  if (!asked) return null
  const { drift, status, sentSelection, answer, retry, cancel } = asked
  return (
    <ResumeDriftDialog
      {...session}
      open={prompt !== null}
      drift={drift}
      status={status}
      sentSelection={sentSelection}
      onAnswer={answer}
      onRetry={retry}
      onCancel={() => {
        cancel()
        onCancel()
      }}
    />
  )
}
