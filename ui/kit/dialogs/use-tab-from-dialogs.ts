import { type RefObject, useEffect } from 'react'
import { topmostDialog } from '@/ui/core/keys/overlays'

/** Stands before and after a dialog's popup: what gets the focus there goes on at the other end of the dialog. */
const DIALOG_END = '[data-base-ui-focus-guard]'

const controlsIn = (place: HTMLElement) =>
  [...place.querySelectorAll<HTMLElement>(':is(a[href], button, input, [tabindex]):not(:disabled)')].filter(
    (control) => control.tabIndex >= 0 && control.checkVisibility(),
  )

/**
 * For a place that stays in reach above all dialogs. A dialog keeps the keyboard to itself, and goes on doing so: only
 * where Tab would begin anew in it, it passes through that place first, in either direction.
 */
export function useTabFromDialogs(place: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    function comeIn(event: FocusEvent) {
      const { target, relatedTarget } = event
      const dialog = topmostDialog()
      if (!(target instanceof Element) || !target.matches(DIALOG_END)) return
      if (!dialog || !place.current || !(relatedTarget instanceof Node) || !dialog.contains(relatedTarget))
        return
      let next: HTMLElement | undefined
      if (target === dialog.nextElementSibling) next = controlsIn(place.current)[0]
      else if (target === dialog.previousElementSibling) next = controlsIn(place.current).at(-1)
      if (!next) return
      // Otherwise the dialog takes the focus back.
      event.stopImmediatePropagation()
      next.focus()
    }

    function goBack(event: KeyboardEvent) {
      const dialog = topmostDialog()
      if (event.key !== 'Tab' || !dialog || !place.current?.contains(document.activeElement)) return
      const controls = controlsIn(place.current)
      const isLeaving = document.activeElement === (event.shiftKey ? controls[0] : controls.at(-1))
      const end = event.shiftKey ? dialog.previousElementSibling : dialog.nextElementSibling
      if (!isLeaving || !(end instanceof HTMLElement)) return
      event.preventDefault()
      end.focus()
    }

    window.addEventListener('focusin', comeIn, { capture: true })
    window.addEventListener('keydown', goBack, { capture: true })
    return () => {
      window.removeEventListener('focusin', comeIn, { capture: true })
      window.removeEventListener('keydown', goBack, { capture: true })
    }
  }, [place])
}
