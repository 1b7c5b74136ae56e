import { useState, useSyncExternalStore } from 'react'
import { isDialogOpen, subscribeOverlayState } from '@/ui/core/keys/overlays'

/**
 * For a dialog that opens by itself: it waits until the learner is in no other. Once open, it stays so whatever opens
 * above it.
 */
export function useOpenAfterOthers(isWanted: boolean): boolean {
  const isCovered = useSyncExternalStore(subscribeOverlayState, () => isWanted && isDialogOpen())
  const [isOpen, setIsOpen] = useState(false)
  const shouldBeOpen = isWanted && (isOpen || !isCovered)
  if (isOpen !== shouldBeOpen) setIsOpen(shouldBeOpen)
  return shouldBeOpen
}
