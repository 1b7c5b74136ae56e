import type { ChildProcess } from 'node:child_process'
import type { ControlOutcome, Controls } from './controls'

/** The controls as whoever started the process calls them. */
export type RemoteControls = {
  readonly [Name in keyof Controls]: (
    ...args: Parameters<Controls[Name]>
  ) => Promise<Awaited<ReturnType<Controls[Name]>>>
}

export function remoteControls(shell: ChildProcess): RemoteControls {
  const waiting = new Map<number, (outcome: ControlOutcome) => void>()
  let lastId = 0
  shell.on('message', (outcome: ControlOutcome) => {
    waiting.get(outcome.id)?.(outcome)
    waiting.delete(outcome.id)
  })
  shell.once('exit', () => {
    for (const [id, answer] of waiting) answer({ id, failure: 'The application has ended' })
    waiting.clear()
  })

  const call = async (name: string, args: readonly unknown[]): Promise<unknown> => {
    lastId += 1
    const id = lastId
    const outcome = await new Promise<ControlOutcome>((resolve) => {
      waiting.set(id, resolve)
      if (!shell.connected) resolve({ id, failure: 'The application has ended' })
      else shell.send({ id, name, args })
    })
    if (outcome.failure !== undefined) throw new Error(`shell.${name}: ${outcome.failure}`)
    return outcome.result
  }
  return new Proxy({} as RemoteControls, {
    // Otherwise `await` would take these controls for a promise.
    get: (_, name) => (name === 'then' ? undefined : (...args: unknown[]) => call(String(name), args)),
  })
}
