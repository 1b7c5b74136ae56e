import type { ReactNode, RefObject } from 'react'

interface NetworkLostDialogProps {
  readonly open: boolean
  readonly onReconnect: () => Promise<unknown>
  readonly context: 'browse' | 'session'
  /** What is paused. */
  readonly pausedLabel: string
  readonly onExit?: (() => void) | undefined
  readonly finalFocusRef?: RefObject<HTMLElement | null> | undefined
}

/** Covers a session that can't go on without the server. */
export function NetworkLostDialog(_: NetworkLostDialogProps): ReactNode {
  return null // NOT BUILT
}
