import { type Callable, openContextDoor } from './context-door'
import type { PageWindow } from './page-globals'

declare const window: PageWindow

/** The names under which the two contexts hear each other. No page can guess them. */
export interface DoorNames {
  readonly page: string
  readonly bridge: string
}

/** Runs in the page's own context, as text, before any script of the page. */
function receiveBridge(names: DoorNames, openDoor: typeof openContextDoor): void {
  function freeze(value: unknown): void {
    if (typeof value !== 'object' || value === null || ArrayBuffer.isView(value)) return
    Object.freeze(value)
    Object.values(value).forEach(freeze)
  }

  const define: Callable = (name, value) => {
    if (String(name) in window) {
      throw new Error('Cannot bind an API on top of an existing property on the window object')
    }
    freeze(value)
    Object.defineProperty(window, String(name), { value, enumerable: true })
  }

  const askForWindow = openDoor(names.page, names.bridge, define)
  window.open = (address = 'about:blank') => {
    askForWindow(new URL(address, window.location.href).href)
    return null
  }
}

export function pageSideScript(names: DoorNames): string {
  return `(${receiveBridge})(${JSON.stringify(names)}, ${openContextDoor})`
}
