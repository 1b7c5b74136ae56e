/*
 * Hands places to the system's opener and notes what was asked for. `openOutside` notes the place
 * first and starts a program only when no parent drives this process and the real platform has an
 * opener.
 */
import { spawn } from 'node:child_process'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import type { Shell } from 'electron'
import { isDriven, realPlatform } from './settings'

/** What the host asked other programs to open or show, oldest first. */
export const opened: string[] = []
let refuses = false

/**
 * While this is set, openings fail before they are noted.
 */
export function refuseToOpen(refused: boolean): void {
  refuses = refused
}

const OPENERS: Readonly<Record<string, string>> = { darwin: 'open', win32: 'explorer', linux: 'xdg-open' }

async function openOutside(place: string): Promise<void> {
  if (refuses) throw new Error('Failed to open')
  opened.push(place)
  const program = OPENERS[realPlatform]
  if (isDriven || !program) return
  // Waits until the opener has started, not until it has finished.
  await new Promise<void>((resolve, reject) => {
    const child = spawn(program, [place], { stdio: 'ignore', detached: true })
    child.once('error', (failure) => reject(new Error(`Failed to open: ${failure.message}`)))
    child.once('spawn', () => resolve())
    // Together with `detached`, this lets the host exit while the opener still runs.
    child.unref()
  })
}

export const shell: Pick<
  Shell,
  'openExternal' | 'openPath' | 'showItemInFolder' | 'readShortcutLink' | 'writeShortcutLink'
> = {
  openExternal: (address) => openOutside(address),
  // Never rejects for a failed opening: an empty text means success, any other is the reason.
  openPath: (path) =>
    openOutside(path).then(
      () => '',
      (failure: Error) => failure.message,
    ),
  showItemInFolder: (path) => {
    opened.push(path)
  },
  // A shortcut of this shell is a file with the same facts as JSON.
  readShortcutLink: (path) => JSON.parse(readFileSync(path, 'utf8')),
  writeShortcutLink: (path: string, ...rest: unknown[]) => {
    // The operation may be left out, so the details are taken from the end of the arguments.
    const operation = typeof rest[0] === 'string' ? rest[0] : 'create'
    const details = rest.at(-1)
    if (operation !== 'create' && !existsSync(path)) return false
    // Only an update keeps old facts: `{a: 1, b: 2}` updated with `{b: 3}` becomes `{a: 1, b: 3}`.
    const kept = operation === 'update' ? JSON.parse(readFileSync(path, 'utf8')) : {}
    writeFileSync(path, JSON.stringify({ ...kept, ...Object(details) }))
    return true
  },
}
