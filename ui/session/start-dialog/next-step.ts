import { type RefObject, useEffect, useRef } from 'react'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'

/** Marks the button that a learner most likely wants next, or what is drawn around it. */
export const nextStepProps = { 'data-next-step': '', onKeyDown: ignoreHeldEnter }

/** The first one counts: what keeps a session from starting stands above the start button. */
export function nextStepOf(panel: Element | null): HTMLElement | null {
  return (
    panel?.querySelector<HTMLElement>('button[data-next-step]:enabled, [data-next-step] button:enabled') ??
    null
  )
}

/**
 * Nobody is using the keyboard elsewhere: the focus fell to the dialog, waits on the step before, or is still under the
 * dialog, which takes it only with its first frame.
 */
function isFocusFree(panel: Element): boolean {
  const focused = document.activeElement
  return (
    !focused ||
    focused.contains(panel) ||
    focused.closest('[aria-hidden=true]') !== null ||
    focused.matches(':disabled') ||
    focused.closest('[data-next-step]') !== null
  )
}

/**
 * Hands the focus on when the next step becomes another one, so that Enter alone is enough. A learner who is at work in
 * a field or its menu stays there: taking the focus would close the menu after each tick.
 */
export function useNextStepFocus(panelRef: RefObject<HTMLElement | null>, enabled: boolean): void {
  const before = useRef<HTMLElement>(null)
  useEffect(() => {
    const panel = panelRef.current
    const next = enabled ? nextStepOf(panel) : null
    if (next === before.current) return
    before.current = next
    if (panel && next && isFocusFree(panel)) next.focus()
  })
}
