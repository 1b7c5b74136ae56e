import { closeSync, openSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { app } from 'electron'

/** Files that security software is known to take out of an installation. */
const REQUIRED_FILES = ['ffmpeg.dll']

function isReadable(path: string): boolean {
  try {
    closeSync(openSync(path, 'r'))
    return true
  } catch {
    return false
  }
}

/** The names of program files that a Windows installation lacks. */
export function missingProgramFiles(): string[] {
  if (process.platform !== 'win32' || !app.isPackaged) return []
  const folder = dirname(app.getPath('exe'))
  return REQUIRED_FILES.filter((name) => !isReadable(join(folder, name)))
}
