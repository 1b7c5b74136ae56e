import type { Unsubscribe } from '@/shared/contracts/bridge/desktop'
import type { WindowControlAction, WindowTheme } from '@/shared/contracts/bridge/window'
import { getDesktopBridge } from './desktop-runtime'

/** Keeps the window behind the page in the page's theme, light or dark. */
export function applyWindowTheme(theme: WindowTheme): void {
  const bridge = getDesktopBridge()
  if (typeof bridge?.setWindowTheme !== 'function') return
  bridge.setWindowTheme(theme).catch((error: unknown) => console.warn('窗口没有跟随主题:', error))
}

export function performWindowControl(action: WindowControlAction): void {
  const controls = getDesktopBridge()?.windowControls
  if (typeof controls?.perform !== 'function') return
  controls.perform(action).catch((error: unknown) => console.warn('窗口操作没有完成:', error))
}

/** Tells the listener at once whether the window is maximised, and again at every change. */
export function subscribeWindowMaximized(listener: (maximized: boolean) => void): Unsubscribe {
  const controls = getDesktopBridge()?.windowControls
  if (typeof controls?.subscribeMaximized !== 'function') return () => {}
  return controls.subscribeMaximized(listener)
}
