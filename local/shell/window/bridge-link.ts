import type { WebFrameMain } from 'electron'
import { shellEvent } from '../system/shell-event'
import { BRIDGE_WORLD } from './bridge-script'
import type { Messages } from './devtools-commands'
import type { DevtoolsSession } from './devtools-pipe'
import { ipcMain } from './ipc-main'
import { packValue, unpackValue } from './wire-values'

const byteText = {
  encode: (bytes: Uint8Array) =>
    Buffer.from(bytes.buffer, bytes.byteOffset, bytes.byteLength).toString('base64'),
  decode: (text: string) => new Uint8Array(Buffer.from(text, 'base64')),
}

/** The isolated context of one document. */
interface Context {
  /** Another process may use the same number. */
  readonly id: number
  readonly uniqueId: string
}

/** The web contents that a call comes from. */
export interface Caller {
  readonly mainFrame: Pick<WebFrameMain, 'url'>
  /** Hears everything from the page that is not a call to the host. */
  hearPage(kind: string, fact: unknown): void
}

/** Carries calls and pushes between the host and the document that the window shows. */
export class BridgeLink {
  readonly #caller: Caller
  #session: DevtoolsSession | null = null
  #context: Context | null = null

  constructor(caller: Caller) {
    this.#caller = caller
  }

  /** Whether the window shows a document of the host's, with its bridge script. */
  get hasPage(): boolean {
    return this.#context !== null
  }

  attach(session: DevtoolsSession, frameId: string): void {
    this.#session = session
    session.on('Runtime.executionContextCreated', ({ context }) => {
      if (context.name === BRIDGE_WORLD && context.auxData?.frameId === frameId) this.#context = context
    })
    session.on('Runtime.executionContextDestroyed', ({ executionContextId }) => {
      if (this.#context?.id === executionContextId) this.#context = null
    })
    session.on('Runtime.executionContextsCleared', () => this.forgetPage())
    session.on('Runtime.bindingCalled', (call) => this.#hear(call))
  }

  forgetPage(): void {
    this.#context = null
  }

  push(channel: string, args: readonly unknown[]): void {
    this.#tell('push', [channel, ...args], this.#context)
  }

  #hear({ payload, executionContextId }: Messages['Runtime.bindingCalled']): void {
    const [kind, ...facts] = JSON.parse(payload)
    const context = this.#context?.id === executionContextId ? this.#context : null
    const unpackAll = (args: never[]): unknown[] => args.map((arg) => unpackValue(arg, byteText))
    if (kind === 'invoke') {
      const [id, channel, args] = facts
      void this.#answer(context, id, channel, unpackAll(args))
    } else if (kind === 'send') {
      const [channel, args] = facts
      ipcMain.emit(channel, this.#callFrom(context), ...unpackAll(args))
    } else {
      this.#caller.hearPage(kind, facts[0])
    }
  }

  async #answer(context: Context | null, id: number, channel: string, args: unknown[]): Promise<void> {
    try {
      this.#tell('kept', [id, await ipcMain.answer(this.#callFrom(context), channel, args)], context)
    } catch (failure) {
      this.#tell('thrown', [id, `Error invoking remote method '${channel}': ${failure}`], context)
    }
  }

  /** The first argument of the host's handlers: who calls. */
  #callFrom(context: Context | null): object {
    const { mainFrame } = this.#caller
    const isShown = (): boolean => context !== null && context === this.#context
    return shellEvent({
      type: 'frame',
      processId: 1,
      frameId: 1,
      sender: this.#caller,
      /** Null once the document that made the call is gone. */
      get senderFrame() {
        return isShown() ? mainFrame : null
      },
    })
  }

  #tell(kind: 'kept' | 'thrown' | 'push', values: readonly unknown[], context: Context | null): void {
    const text = JSON.stringify(packValue(values, byteText))
    if (context === null || context !== this.#context) return
    const expression = `shellAnswer('${kind}', ${JSON.stringify(text)})`
    this.#session?.tell('Runtime.evaluate', { expression, uniqueContextId: context.uniqueId })
  }
}
