import { useEffect } from 'react'

const PRESSABLE = 'a, button, [role=menuitem], [role=option]'

interface Press {
  readonly control: Element
  readonly look: string
  readonly at: number
}

/** Controls of the same kind look the same, as the buttons that remove the entries of a list. */
const lookOf = (control: Element) => `${control.getAttribute('class')} ${control.innerHTML}`

function pressOf({ target, timeStamp: at }: MouseEvent): Press | null {
  const control = target instanceof Element && target.closest(PRESSABLE)
  return control ? { control, look: lookOf(control), at } : null
}

/** Who clicks on without a pause means, after half a second, what stands there by now. */
const SAME_MOVE_MS = 500

const isSameMove = ({ detail: clicksInRow, timeStamp }: MouseEvent, { at }: Press) =>
  clicksInRow === 2 || (clicksInRow > 2 && timeStamp - at < SAME_MOVE_MS)

function swallow(event: Event): void {
  event.preventDefault()
  event.stopImmediatePropagation()
}

/**
 * The second half of a double click on a button often falls on what the first has put in its place: it would rate a
 * word that nobody has read, or select text. It counts only on a control of the same kind: whoever removes one entry
 * after the other clicks on the next one as soon as it has moved up.
 */
export function useDoubleClickGuard(): void {
  useEffect(() => {
    let meant: Press | null = null
    let isStray = false

    function takePress(event: MouseEvent): void {
      const press = pressOf(event)
      const isElsewhere = press?.control !== meant?.control && press?.look !== meant?.look
      isStray = meant !== null && isSameMove(event, meant) && isElsewhere
      if (isStray) swallow(event)
      else meant = press
    }

    function takeClick(event: MouseEvent): void {
      // One by key or by code comes without a press of the mouse.
      if (isStray && event.detail > 0) swallow(event)
    }

    window.addEventListener('mousedown', takePress, { capture: true })
    window.addEventListener('click', takeClick, { capture: true })
    return () => {
      window.removeEventListener('mousedown', takePress, { capture: true })
      window.removeEventListener('click', takeClick, { capture: true })
    }
  }, [])
}
