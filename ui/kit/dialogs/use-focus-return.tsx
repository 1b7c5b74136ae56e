import { useLayoutEffect, useState } from 'react'

interface FocusNoteProps {
  readonly onFound: (element: Element | null) => void
}

function FocusNote({ onFound }: FocusNoteProps) {
  useLayoutEffect(() => onFound(document.activeElement), [onFound])
  return null
}

/**
 * Gives the focus back to what Tab doesn't reach, such as the word of a session. The primitive would give it to the
 * first button in there, which the next Enter would press.
 */
export function useFocusReturn() {
  const [before, setBefore] = useState<Element | null>(null)
  const home =
    before instanceof HTMLElement && before !== document.body && before.tabIndex < 0 ? before : null

  function returnHome(): boolean {
    if (!home?.isConnected) return true
    queueMicrotask(() => home.focus({ preventScroll: true }))
    return false
  }
  return {
    /** To be drawn inside the dialog. */
    focusNote: <FocusNote onFound={setBefore} />,
    finalFocus: home ? returnHome : undefined,
  }
}
