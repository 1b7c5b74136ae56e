import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'

/** Has the host forget the session's tokens. Outside the desktop application nobody keeps any. */
export async function clearDesktopSession(): Promise<void> {
  const bridge = getDesktopBridge()
  if (typeof bridge?.clearSession === 'function') await bridge.clearSession()
}
