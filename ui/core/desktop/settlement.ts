import type { SettlementHandler, Unsubscribe } from '@/shared/contracts/bridge/desktop'
import { getDesktopBridge } from './desktop-runtime'

const handlers = new Set<SettlementHandler>()

/** Brings to the server what the learner must not lose: asked before the application quits, and before they sign out. */
export function onBeforeLeaving(settle: SettlementHandler): Unsubscribe {
  const stopAtQuit = getDesktopBridge()?.onBeforeQuit?.(settle)
  handlers.add(settle)
  return () => {
    handlers.delete(settle)
    stopAtQuit?.()
  }
}

/** As the host does it before it quits, for whoever signs out. Never fails. */
export async function settleBeforeSignOut(): Promise<void> {
  await Promise.allSettled([...handlers].map(async (settle) => settle()))
}
