import { type RefObject, useId, useLayoutEffect, useRef, useState } from 'react'
import { isInsideOverlay } from '@/ui/core/keys/overlays'

/** For a place that may change behind the dialog it has opened: its first button then stands in for what has gone. */
export const FOCUS_HEIR_ATTRIBUTE = 'data-focus-heir'

interface Origin {
  readonly element: Element | null
  readonly heir: Element | null | undefined
}

/** Drawn with the dialog, before it takes the focus. */
function OriginMark({ origin }: { readonly origin: RefObject<Origin | null> }) {
  useLayoutEffect(() => {
    const element = document.activeElement
    origin.current = { element, heir: element?.closest(`[${FOCUS_HEIR_ATTRIBUTE}]`) }
  }, [origin])
  return null
}

/**
 * Hands the focus of a closing dialog back to what had it. By itself it would pass over what can't be reached with Tab,
 * as the word of a session, and end on the first button in there, which the next Enter would press.
 */
export function useFocusOrigin() {
  const origin = useRef<Origin>(null)
  const dialogId = useId()
  const [kept] = useState(() => ({
    mark: <OriginMark origin={origin} />,
    /** For the dialog's popup. */
    popupProps: { 'data-dialog-id': dialogId },
    /** True leaves it to the dialog. */
    finalFocus(): boolean | HTMLElement {
      // While this dialog faded out, the one that took its place has taken the focus, or the page that it led to.
      const focused = document.activeElement
      const focusedDialog = focused?.closest<HTMLElement>('[data-dialog-id]')
      if (focusedDialog && focusedDialog.dataset.dialogId !== dialogId) return false
      if (focused && focused !== document.body && !isInsideOverlay(focused)) return false

      const { element, heir } = origin.current ?? {}
      // The page has gone on to another screen, which takes the focus itself. The dialog would give it to whatever had
      // it before some earlier popup, as a button of the top bar.
      if (element && !element.isConnected && !isInsideOverlay(element)) {
        return (heir?.isConnected && heir.querySelector('button')) || false
      }
      if (!(element instanceof HTMLElement) || element === document.body || element.tabIndex >= 0) return true
      element.focus({ preventScroll: true })
      return document.activeElement !== element
    },
  }))
  return kept
}
