/*
 * Reads the end of the macOS update installer's error log and reduces it to a failure category or
 * a short summary. `readShipItLog` does the file access; the other functions work on the text it
 * returns. The last line that speaks of an error or failure decides the category. The summary
 * gives counts, a category and a time, but none of the log's own wording.
 */
import { closeSync, fstatSync, openSync, readSync } from 'node:fs'
import { join } from 'node:path'

/** Why the macOS update installer says that it failed. */
export type ShipItFailureCategory =
  'code-signature' | 'permission' | 'disk-full' | 'in-use' | 'missing-file' | 'unknown'

/**
 * The first match wins, so order matters: a line with both "code signature" and "no such file"
 * counts as `code-signature`.
 */
const CATEGORIES: readonly (readonly [ShipItFailureCategory, RegExp])[] = [
  ['code-signature', /code signature|code requirement|did not pass validation|codesign/i],
  ['permission', /permission denied|not permitted|EACCES|EPERM/i],
  ['disk-full', /no space left|disk is full|ENOSPC/i],
  ['in-use', /in use|resource busy|EBUSY|is open/i],
  ['missing-file', /no such file|does not exist|ENOENT|couldn.t be found/i],
]

/** The installer writes this line on every run, also on one that goes well. */
const HARMLESS = 'Unrecognized attribute string flag'

const linesOf = (text: string): string[] => text.split(/\r?\n/).map((line) => line.trim())

function failureLines(text: string): string[] {
  return linesOf(text).filter((line) => /error|fail/i.test(line) && !line.includes(HARMLESS))
}

export function shipItFailureCategory(text: string): ShipItFailureCategory | null {
  const last = failureLines(text).at(-1)
  if (last === undefined) return null
  // `unknown` means that a failure line fits no pattern; null above means that there is no failure
  // line.
  return CATEGORIES.find(([, phrases]) => phrases.test(last))?.[0] ?? 'unknown'
}

export function summarizeShipItLog(text: string): string {
  const lines = linesOf(text).filter((line) => line !== '')
  const failures = failureLines(text)
  const last = failures.at(-1)
  const [time = '无时间'] = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d/.exec(last ?? '') ?? []
  return [
    `最近失败类别 ${shipItFailureCategory(text) ?? '无'}`,
    `尾部 ${lines.length} 行，其中失败行 ${failures.length} 条`,
    `最近一条失败行时间 ${last === undefined ? '无' : time}`,
  ].join('；')
}

export interface LogTail {
  readonly text: string
  readonly modifiedAt: number
}

/** The end of the installer's log; null when there is none to read. */
export function readShipItLog(homeFolder: string, bytes: number): LogTail | null {
  const path = join(homeFolder, 'Library', 'Caches', 'com.quorvane.app.ShipIt', 'ShipIt_stderr.log')
  let file: number
  try {
    file = openSync(path, 'r')
  } catch {
    return null
  }
  try {
    const { size, mtimeMs } = fstatSync(file)
    // With a size of 10,000 and `bytes` of 4096, reading starts at 5904, so the first line may be
    // cut. A shorter file is read from 0.
    const tail = Buffer.alloc(Math.min(size, bytes))
    const length = readSync(file, tail, 0, tail.length, size - tail.length)
    // Decodes only what was really read, since `readSync` may deliver less than the buffer holds.
    return { text: tail.toString('utf8', 0, length), modifiedAt: mtimeMs }
  } catch {
    return null
  } finally {
    closeSync(file)
  }
}
