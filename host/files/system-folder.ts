import { app } from 'electron'

/** Null when the system can't make the folder. Whoever only wants to keep something there goes on without it. */
export function systemFolder(name: 'logs' | 'crashDumps' | 'downloads'): string | null {
  try {
    return app.getPath(name)
  } catch {
    return null
  }
}
