/*
 * Wraps the start panel in a dialog whose open state belongs to the caller. Closing the dialog
 * itself and cancelling in the panel both report through onOpenChange; the remaining props go on
 * to the panel as they are.
 */
import { useRef } from 'react'
import { Dialog, DialogContent } from '@/ui/kit/dialogs/dialog'
import { nextStepOf } from './next-step'
import { SessionStartPanel, type SessionStartPanelProps } from './SessionStartPanel'

interface SessionStartDialogProps extends Omit<SessionStartPanelProps, 'autoFocusConfirm' | 'onCancel'> {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
}

/** The dialog behind every start of a session. */
export function SessionStartDialog({ open, onOpenChange, ...panel }: SessionStartDialogProps) {
  // Read inside the initialFocus callback, once the content is mounted; during the first render it
  // is still null.
  const contentRef = useRef<HTMLDivElement>(null)
  return (
    <Dialog open={open} onOpenChange={(next) => onOpenChange(next)}>
      <DialogContent
        ref={contentRef}
        size="md"
        scroll="content"
        className="max-w-104"
        initialFocus={() => nextStepOf(contentRef.current) ?? contentRef.current}
      >
        <SessionStartPanel {...panel} autoFocusConfirm onCancel={() => onOpenChange(false)} />
      </DialogContent>
    </Dialog>
  )
}
