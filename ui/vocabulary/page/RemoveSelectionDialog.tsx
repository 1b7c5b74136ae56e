/*
 * Puts a question between the remove command and the removal. The caller owns the open state and
 * the removal itself; only the text last shown while open is kept here. The confirm button just
 * calls onRemove, so the caller has to turn open to false once the entries are gone.
 */
import { useState } from 'react'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import {
  AlertDialog,
  AlertDialogContent,
  type AlertDialogContentProps,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'

interface RemoveSelectionDialogProps {
  readonly open: boolean
  /** For example "3 个单词". */
  readonly entriesText: string
  /**
   * While true, cancel is disabled and a request to close is ignored.
   */
  readonly isRemoving: boolean
  readonly onRemove: () => void
  readonly onClose: () => void
  readonly finalFocus: AlertDialogContentProps['finalFocus']
}

/** Asks before the ticked entries are removed, and stays until they are. */
export function RemoveSelectionDialog({
  open,
  entriesText,
  isRemoving,
  onRemove,
  onClose,
  finalFocus,
}: RemoveSelectionDialogProps) {
  // Nothing is ticked any more while it fades out.
  const [shownText, setShownText] = useState(entriesText)
  // React renders again at once after this, and the comparison ends the loop. Once open is false
  // the text stands still: "3 个单词" remains although the prop has changed.
  if (open && shownText !== entriesText) setShownText(entriesText)
  return (
    <AlertDialog open={open} onOpenChange={(next) => !next && !isRemoving && onClose()}>
      <AlertDialogContent finalFocus={finalFocus}>
        <AlertDialogHeader>
          <AlertDialogTitle>移除选中的生词？</AlertDialogTitle>
          <AlertDialogDescription>
            将移除 {shownText}；移除后不再出现在生词本，可以在提示条上点击「撤销」。
          </AlertDialogDescription>
        </AlertDialogHeader>
        <AlertDialogFooter cancel={{ disabled: isRemoving }}>
          <LoadingButton variant="destructive" pending={isRemoving} onClick={onRemove}>
            确认移除
          </LoadingButton>
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  )
}
