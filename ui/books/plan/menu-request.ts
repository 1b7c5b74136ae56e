import type { KeyboardEvent, MouseEvent } from 'react'

type KeyEvent = Pick<KeyboardEvent, 'key' | 'shiftKey' | 'repeat' | 'preventDefault'>

const isMenuKey = ({ key, shiftKey }: KeyEvent) => key === 'ContextMenu' || (key === 'F10' && shiftKey)

/**
 * For an element that answers what asks for a menu: the right mouse button, the menu key and Shift+F10. Of the keys
 * macOS makes no such request by itself, Windows one more when the menu key comes up.
 */
export function menuRequestProps(onRequest: () => void) {
  return {
    onContextMenu(event: Pick<MouseEvent, 'preventDefault'>) {
      event.preventDefault()
      onRequest()
    },
    onKeyDown(event: KeyEvent) {
      if (!isMenuKey(event)) return
      event.preventDefault()
      if (!event.repeat) onRequest()
    },
    onKeyUp(event: KeyEvent) {
      if (isMenuKey(event)) event.preventDefault()
    },
  }
}
