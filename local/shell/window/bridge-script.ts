import { randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import type { DevtoolsSession } from './devtools-pipe'
import { type DoorNames, pageSideScript } from './page-side'

/** The isolated context in which the host's bridge script runs. */
export const BRIDGE_WORLD = 'shell'

export interface BridgeScript {
  readonly path: string
  /** Lets the browser ask before a person closes its window. */
  readonly holdsClose: boolean
}

/** Runs before every document's own scripts, in the top frame alone. Fails when there is no such file. */
export async function installBridgeScript(
  page: DevtoolsSession,
  { path, holdsClose }: BridgeScript,
): Promise<void> {
  const door: DoorNames = { page: randomUUID(), bridge: randomUUID() }
  const { platform, arch } = process
  const laidReady = [{ platform, arch, type: 'renderer', sandboxed: true }, door, holdsClose]
  const source = `if (window === window.top) {
    try {
      (function (process, shellDoor, shellHoldsClose) {${readFileSync(path, 'utf8')}
      })(${laidReady.map((value) => JSON.stringify(value)).join()})
    } catch (failure) {
      shellCall(JSON.stringify(['preload-error', String(failure?.stack ?? failure)]))
    }
  }`
  await Promise.all([
    page.send('Runtime.addBinding', { name: 'shellCall', executionContextName: BRIDGE_WORLD }),
    page.send('Page.addScriptToEvaluateOnNewDocument', {
      source: `if (window === window.top) ${pageSideScript(door)}`,
    }),
    page.send('Page.addScriptToEvaluateOnNewDocument', { source, worldName: BRIDGE_WORLD }),
  ])
}
