import { useLayoutEffect, useRef } from 'react'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import { AlertDialog, AlertDialogContent } from '@/ui/kit/dialogs/alert-dialog'
import { DriftQuestion } from './DriftQuestion'
import { lastInputModality } from './last-input'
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

const pointers = ['mouse', 'touch', 'pen']

/** Asks what becomes of words that were judged or marked elsewhere since the session began. */
export function ResumeDriftDialog({
  open,
  drift,
  status = 'asking',
  onCancel,
  ...question
}: ResumeDriftDialogProps) {
  const popupRef = useRef<HTMLDivElement>(null)
  const primaryRef = useRef<HTMLButtonElement>(null)
  // A button at work takes every key, also while it fades out; the word behind it can be judged by now.
  useLayoutEffect(() => {
    if (!open) primaryRef.current?.blur()
  }, [open])
  if (!drift) return null
  return (
    <AlertDialog
      open={open}
      onOpenChange={(_open, { reason }) => {
        // Its buttons answer. What is on its way to the server can't be taken back.
        if (reason !== 'close-press' && status !== 'sending') onCancel()
      }}
    >
      <AlertDialogContent
        ref={popupRef}
        size="md"
        data-testid="resume-drift-dialog"
        initialFocus={(openedBy) => {
          const isByKey =
            openedBy === 'keyboard' || (!pointers.includes(openedBy) && lastInputModality() === 'keyboard')
          return isByKey ? primaryRef.current : popupRef.current
        }}
      >
        <DriftQuestion
          key={drift.target_id}
          {...question}
          drift={drift}
          status={status}
          primaryRef={primaryRef}
        />
      </AlertDialogContent>
    </AlertDialog>
  )
}
