import { type IpcMainInvokeEvent, ipcMain } from 'electron'
import type { PageCallChannel, PageCalls } from '@/shared/contracts/bridge/channels'
import { assertTrustedSender } from '../window/trusted-sender'

/** The page's arguments arrive unchecked, whatever the table promises. */
type Unchecked<Args extends readonly unknown[]> = { [Index in keyof Args]: unknown }

export type PageCallHandlers = {
  readonly [Channel in PageCallChannel]?: (
    call: IpcMainInvokeEvent,
    ...args: Unchecked<PageCalls[Channel]['args']>
  ) => PageCalls[Channel]['answer'] | Promise<PageCalls[Channel]['answer']>
}

type AnyHandler = (call: IpcMainInvokeEvent, ...args: unknown[]) => unknown

/** The one place where page calls come in: whoever is not the page gets no further than here. */
export function answerPageCalls(handlers: PageCallHandlers): void {
  for (const [channel, answer] of Object.entries<AnyHandler>(handlers)) {
    ipcMain.handle(channel, (call, ...args) => {
      assertTrustedSender(call)
      return answer(call, ...args)
    })
  }
}
