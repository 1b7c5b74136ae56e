import type { DesktopBridge, SettlementHandler, Unsubscribe } from '@/shared/contracts/bridge/desktop'

declare global {
  /** Put there by the host before any page code runs; absent in a plain browser. */
  var desktop: DesktopBridge | undefined
}

const pageBridges = new WeakMap<DesktopBridge, DesktopBridge>()

/**
 * The door to the host, or null in a plain browser.
 * A member may be missing where the page runs on a host that does not offer it: look before you call.
 */
export function getDesktopBridge(): DesktopBridge | null {
  const bridge = globalThis.desktop
  if (typeof bridge !== 'object' || bridge === null) return null
  let pageBridge = pageBridges.get(bridge)
  if (!pageBridge) {
    pageBridge = withHandlerIdentity(bridge)
    pageBridges.set(bridge, pageBridge)
  }
  return pageBridge
}

export function isDesktopRuntime(): boolean {
  return getDesktopBridge() !== null
}

/** "win32" on Windows, "darwin" on macOS, null in a plain browser. */
export function getDesktopPlatform(): string | null {
  return getDesktopBridge()?.platform ?? null
}

/**
 * The host sees a new function each time one crosses to it, so it cannot tell that a settlement handler
 * is registered already. The page can, and hands each handler over once.
 */
function withHandlerIdentity(bridge: DesktopBridge): DesktopBridge {
  if (typeof bridge.onBeforeQuit !== 'function') return bridge
  const removals = new Map<SettlementHandler, Unsubscribe>()

  function onBeforeQuit(handler: SettlementHandler): Unsubscribe {
    const remove = removals.get(handler) ?? bridge.onBeforeQuit(handler)
    removals.set(handler, remove)
    return () => {
      if (removals.get(handler) !== remove) return
      removals.delete(handler)
      remove()
    }
  }

  return { ...bridge, onBeforeQuit }
}
