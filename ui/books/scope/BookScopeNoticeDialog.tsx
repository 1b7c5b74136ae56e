/*
 * Shows one scope notice at a time in a dialog that can only be acknowledged. Whether it is open
 * follows from `notice` alone: closing merely reports to `onAcknowledge`, and the caller must then
 * pass null or the dialog stays. The news variant holds its notice back while other dialogs are
 * open.
 */
import { useState } from 'react'
import {
  AlertDialog,
  AlertDialogAcknowledgeFooter,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { useOpenAfterOthers } from '@/ui/kit/dialogs/use-open-after-others'
import { bookScopeCopy } from './book-scope-copy'
import type { ScopeNotice } from './scope-notices'

interface BookScopeNoticeDialogProps {
  readonly notice: ScopeNotice | null
  readonly onAcknowledge: (notice: ScopeNotice) => void
}

export function BookScopeNoticeDialog({ notice, onAcknowledge }: BookScopeNoticeDialogProps) {
  // The words stay while the dialog fades out.
  const [shown, setShown] = useState(notice)
  // Setting state while rendering makes React render again at once with the new words. The
  // comparison ends that loop, and a null notice leaves the last words standing.
  if (notice && notice !== shown) setShown(notice)
  return (
    <AlertDialog
      open={notice !== null}
      onOpenChange={(open) => {
        // Once the notice is gone there is nothing left to acknowledge, so a late close is
        // ignored.
        if (!open && notice) onAcknowledge(notice)
      }}
    >
      <AlertDialogContent size="md">
        <AlertDialogHeader>
          <AlertDialogTitle>{shown?.title}</AlertDialogTitle>
          <AlertDialogDescription>{shown?.body}</AlertDialogDescription>
        </AlertDialogHeader>
        <AlertDialogAcknowledgeFooter acknowledge={{ label: bookScopeCopy.acknowledged }} />
      </AlertDialogContent>
    </AlertDialog>
  )
}

/** For news that the learner did nothing for: it waits until they are in no other dialog. */
export function BookScopeNewsDialog({ notice, onAcknowledge }: BookScopeNoticeDialogProps) {
  const isOpen = useOpenAfterOthers(notice !== null)
  return <BookScopeNoticeDialog notice={isOpen ? notice : null} onAcknowledge={onAcknowledge} />
}
