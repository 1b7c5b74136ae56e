/*
 * Keeps one answering function per channel and runs it on request, next to the ordinary events
 * inherited from `EventEmitter`.
 */
import { EventEmitter } from 'node:events'
import type { IpcMain } from 'electron'

type Answer = (call: never, ...args: unknown[]) => unknown

/** The host's end of the channels between page and host. */
class LocalIpcMain extends EventEmitter {
  readonly #answers = new Map<string, Answer>()

  handle(channel: string, answer: Answer): void {
    // Replacing a handler takes `removeHandler` first.
    if (this.#answers.has(channel)) {
      throw new Error(`Attempted to register a second handler for '${channel}'`)
    }
    this.#answers.set(channel, answer)
  }

  removeHandler(channel: string): void {
    this.#answers.delete(channel)
  }

  async answer(call: object, channel: string, args: readonly unknown[]): Promise<unknown> {
    const answer = this.#answers.get(channel)
    try {
      if (!answer) throw new Error(`No handler registered for '${channel}'`)
      // The `await` matters: without it a rejected promise would skip the catch and go unlogged.
      return await answer(call as never, ...args)
    } catch (failure) {
      const place = failure instanceof Error ? failure.stack : failure
      console.error(`Error occurred in handler for '${channel}': ${place}`)
      throw failure
    }
  }
}

export const ipcMain = new LocalIpcMain()
// Checked by the compiler alone: these three Electron names must exist here, whatever their
// signatures.
ipcMain satisfies Record<keyof Pick<IpcMain, 'handle' | 'removeHandler' | 'on'>, unknown>
