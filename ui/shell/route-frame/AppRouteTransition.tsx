import { useLocation } from '@tanstack/react-router'
import { type ReactNode, useEffect, useRef } from 'react'
import { isEditableElement } from '@/ui/core/keys/key-guards'
import { isInsideOverlay, isOverlayOpen, subscribeOverlayState } from '@/ui/core/keys/overlays'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface AppRouteTransitionProps {
  readonly children: ReactNode
  readonly className?: string
  readonly clip?: boolean
  readonly documentTitle?: string
  /** The element that gets the focus when the learner has gone to another page. */
  readonly focusTargetId?: string
}

function takeFocus(targetId: string): void {
  const focused = document.activeElement
  if (isEditableElement(focused) || focused?.closest('form')) return
  document.getElementById(targetId)?.focus({ preventScroll: true })
}

/** Around every routed page: names the window, and brings the focus along. */
export function AppRouteTransition({
  children,
  className,
  clip = true,
  documentTitle,
  focusTargetId,
}: AppRouteTransitionProps) {
  const path = useLocation({ select: ({ pathname }) => pathname })
  const lastPath = useRef(path)

  useEffect(() => {
    if (documentTitle !== undefined) document.title = documentTitle
    if (path === lastPath.current) return
    lastPath.current = path
    if (focusTargetId === undefined) return
    if (!isOverlayOpen()) return takeFocus(focusTargetId)
    // What had the focus before the dialog that led here may be gone with its page.
    const stop = subscribeOverlayState(() => {
      if (isOverlayOpen()) return
      stop()
      const focused = document.activeElement
      if (!focused || focused === document.body || isInsideOverlay(focused)) takeFocus(focusTargetId)
    })
    return stop
  }, [documentTitle, focusTargetId, path])

  return (
    <div className={mergeClassNames('h-full min-h-0', clip && 'overflow-hidden', className)}>{children}</div>
  )
}
