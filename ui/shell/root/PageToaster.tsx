import { useSyncExternalStore } from 'react'
import { isDialogOpen, subscribeOverlayState } from '@/ui/core/keys/overlays'
import { Toaster, type ToasterProps } from '@/ui/kit/toasts/Toaster'

const ABOVE_UPDATE_CARD = 'anchor(--live-activity top, 0px) + 1rem'

/**
 * Pages end in a row of buttons, which a learner presses without looking: no toast may lie on it. Under a dialog that
 * row is out of reach, and the buttons to keep free are those of the dialog, further up. There the toasts also don't
 * spread out under a mouse that is only on its way to them.
 */
export function PageToaster({ theme }: Pick<ToasterProps, 'theme'>) {
  const hasDialog = useSyncExternalStore(subscribeOverlayState, isDialogOpen)
  const bottom = `max(${hasDialog ? '1rem' : '5rem'}, ${ABOVE_UPDATE_CARD})`
  return (
    <Toaster
      theme={theme}
      offset={{ bottom }}
      className={hasDialog ? 'pointer-events-none [&_button]:pointer-events-auto' : undefined}
    />
  )
}
