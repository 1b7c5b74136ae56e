import type { HostPushChannel, HostPushes } from '@/shared/contracts/bridge/channels'

/** What these rules need to know of a window. */
export interface PageWindow {
  isDestroyed(): boolean
  readonly webContents: {
    isDestroyed(): boolean
    isCrashed(): boolean
    send(channel: string, ...payload: unknown[]): void
  }
}

/** False once the window or the page in it is gone: nobody is left who could hear a push. */
export function hasLivePage(window: PageWindow): boolean {
  return !window.isDestroyed() && !window.webContents.isDestroyed() && !window.webContents.isCrashed()
}

export function pushToPage<Channel extends HostPushChannel>(
  window: PageWindow,
  channel: Channel,
  ...payload: HostPushes[Channel]
): void {
  if (hasLivePage(window)) window.webContents.send(channel, ...payload)
}
