import { type IpcMainInvokeEvent, ipcMain } from 'electron'
import type { PageCallChannel, PageCalls } from '@/shared/contracts/bridge/channels'
import { assertTrustedSender } from '../window/trusted-sender'

/** The page's arguments arrive unchecked, whatever the table promises. */
type Unchecked<Args extends readonly unknown[]> = { [Index in keyof Args]: unknown }

/** One handler for each of the channels named: a channel without one does not compile. */
export type PageCallHandlers<Channels extends PageCallChannel> = {
  readonly [Channel in Channels]: (
    call: IpcMainInvokeEvent,
    ...args: Unchecked<PageCalls[Channel]['args']>
  ) => PageCalls[Channel]['answer'] | Promise<PageCalls[Channel]['answer']>
}

type AnyHandler = (call: IpcMainInvokeEvent, ...args: unknown[]) => unknown

/** The one place where page calls come in. Calls from anyone but the page are refused here. */
export function answerPageCalls(handlers: Partial<PageCallHandlers<PageCallChannel>>): void {
  for (const [channel, answer] of Object.entries<AnyHandler>(handlers)) {
    ipcMain.handle(channel, (call, ...args) => {
      assertTrustedSender(call)
      return answer(call, ...args)
    })
  }
}
