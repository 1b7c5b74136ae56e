import { useEffect } from 'react'

const PRESSABLE = 'a, button, [role=menuitem], [role=option]'

/**
 * The second half of a double click on a button often falls on the text that the first has put in its place: it would
 * select a word there, or the whole page.
 */
export function useDoubleClickGuard(): void {
  useEffect(() => {
    let pressed: Element | null = null
    function guard(event: MouseEvent): void {
      const control = event.target instanceof Element ? event.target.closest(PRESSABLE) : null
      if (event.detail === 1) pressed = control
      else if (pressed && pressed !== control) event.preventDefault()
    }
    window.addEventListener('mousedown', guard)
    return () => window.removeEventListener('mousedown', guard)
  }, [])
}
