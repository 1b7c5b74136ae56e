import { useLayoutEffect, useRef } from 'react'
import { AlertDialog, AlertDialogContent } from '@/ui/kit/dialogs/alert-dialog'
import { DriftQuestion, type DriftQuestionProps } from './DriftQuestion'
import { lastInputModality } from './last-input'

export interface ResumeDriftDialogProps extends Omit<DriftQuestionProps, 'drift' | 'status' | 'primaryRef'> {
  readonly open: boolean
  readonly drift: DriftQuestionProps['drift'] | null
  readonly status?: DriftQuestionProps['status']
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
