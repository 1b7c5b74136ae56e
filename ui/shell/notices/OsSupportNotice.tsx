/*
 * Shows an alert while the system support status is `ending`, unless local storage already names
 * the running version as seen. Closing the alert stores that version, so a different version shows
 * it again.
 */
import { useState } from 'react'
import { useAppVersion } from '@/ui/core/desktop/use-app-version'
import { getStoredItem, setStoredItem } from '@/ui/core/storage/safe-storage'
import {
  AlertDialog,
  AlertDialogAcknowledgeFooter,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { osSupportNoticeText, useOsSupportNotice } from '@/ui/settings/dialog/os-support-notice'

const SEEN_VERSION_KEY = 'quorvane:os-support-notice-seen:v1'

/** Says, once in each version, that coming ones will no longer run on this computer. */
export function OsSupportNotice({ allowed }: { readonly allowed: boolean }) {
  const status = useOsSupportNotice()
  const version = useAppVersion()
  const [seenVersion, setSeenVersion] = useState(() => getStoredItem('local', SEEN_VERSION_KEY))
  // Must stay below the hooks, which React needs in the same order at each render.
  if (status.kind !== 'ending') return null

  function keepSeen(open: boolean) {
    // Only a close counts as seen, and without a known version there is nothing to store.
    if (open || version === null) return
    setStoredItem('local', SEEN_VERSION_KEY, version)
    // This state closes the alert now; the stored value is read again only at the next mount.
    setSeenVersion(version)
  }

  const { title, body } = osSupportNoticeText(status)
  return (
    <AlertDialog open={allowed && version !== null && version !== seenVersion} onOpenChange={keepSeen}>
      <AlertDialogContent size="md">
        <AlertDialogHeader>
          <AlertDialogTitle>{title}</AlertDialogTitle>
          <AlertDialogDescription>{body}</AlertDialogDescription>
        </AlertDialogHeader>
        <AlertDialogAcknowledgeFooter acknowledge={{ label: '知道了' }} />
      </AlertDialogContent>
    </AlertDialog>
  )
}
