import type { IpcMainInvokeEvent } from 'electron'
import { isPageAddress } from './page-addresses'
import { pageBaseUrl } from './run-origin'

/** Lets a page call through only when the page itself made it: every handler asks this first. */
export function assertTrustedSender(call: IpcMainInvokeEvent): void {
  const address = call.senderFrame?.url ?? call.sender.getURL()
  if (!isPageAddress(address, pageBaseUrl)) throw new Error('Rejected IPC sender')
}
