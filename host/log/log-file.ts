import { appendFileSync, mkdirSync, renameSync, statSync } from 'node:fs'
import { dirname } from 'node:path'

const SIZE_LIMIT = 5_242_880

/** Where the generation before the current one lies. */
export function previousLogPath(path: string): string {
  return path.replace(/\.log$/, '.old.log')
}

function turnOver(path: string, sizeLimit: number): void {
  const size = statSync(path, { throwIfNoEntry: false })?.size ?? 0
  if (size < sizeLimit) return
  try {
    renameSync(path, previousLogPath(path))
  } catch {
    // Another program holds one of the two files: better a file over its limit than a lost line.
  }
}

/** Appends one entry. A full file becomes the previous generation first, in place of the older one. */
export function appendToLog(path: string, entry: string, sizeLimit = SIZE_LIMIT): void {
  mkdirSync(dirname(path), { recursive: true })
  turnOver(path, sizeLimit)
  appendFileSync(path, `${entry}\n`)
}
