/*
 * Asks the learner to confirm before a completed day is begun again. It holds no state: `open`
 * comes from the parent, and both ways out are reported through callbacks.
 */
import {
  AlertDialog,
  AlertDialogAcknowledgeFooter,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'

interface CompletedDayDialogProps {
  readonly open: boolean
  readonly confirmLabel: string
  readonly onClose: () => void
  readonly onConfirm: () => void
}

/** Before a finished Day begins again. */
export function CompletedDayDialog({ open, confirmLabel, onClose, onConfirm }: CompletedDayDialogProps) {
  // `next || onClose()` acts only when the dialog asks to close; a change to open does nothing
  // here, since the parent sets `open`.
  return (
    <AlertDialog open={open} onOpenChange={(next) => next || onClose()}>
      <AlertDialogContent size="md">
        <AlertDialogHeader>
          <AlertDialogTitle>这一天已经完成</AlertDialogTitle>
          <AlertDialogDescription>
            这次会开始新的一遍：过哪些词按你现在的设置重新算，「跳过这些词」照样生效；已完成的记录不会改变。
          </AlertDialogDescription>
        </AlertDialogHeader>
        <AlertDialogAcknowledgeFooter acknowledge={{ label: confirmLabel, onClick: onConfirm }} />
      </AlertDialogContent>
    </AlertDialog>
  )
}
