import { useSyncExternalStore } from 'react'
import { isDialogOpen, subscribeOverlayState } from '@/ui/core/keys/overlays'
import { Toaster, type ToasterProps } from '@/ui/kit/toasts/Toaster'

const ABOVE_PAGE_BUTTONS = { bottom: 'max(5rem, anchor(--live-activity top, 0px) + 1rem)' }
const BELOW_DIALOG_BUTTONS = {
  bottom: '1rem',
  right: 'max(1.5rem, anchor(--live-activity left, 0px) + 1rem)',
}

/**
 * Pages end in a row of buttons, which a learner presses without looking: no toast may lie on it. Under a dialog that
 * row is out of reach, and the buttons to keep free are those of the dialog, further up: the toasts stand beside the
 * update card, not above it. There they also don't spread out under a mouse that is only on its way to them.
 */
export function PageToaster({ theme }: Pick<ToasterProps, 'theme'>) {
  const hasDialog = useSyncExternalStore(subscribeOverlayState, isDialogOpen)
  return (
    <Toaster
      theme={theme}
      offset={hasDialog ? BELOW_DIALOG_BUTTONS : ABOVE_PAGE_BUTTONS}
      className={hasDialog ? 'pointer-events-none [&_button]:pointer-events-auto' : undefined}
    />
  )
}
