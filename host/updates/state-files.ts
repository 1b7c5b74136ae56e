import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { writeFileBeside } from '../files/write-beside'
import { errorCode } from './error-code'

/** Files that survive an install, in the learner's own folder. */
export const stateFile = {
  receipt: (userDataFolder: string) => join(userDataFolder, 'update-install-receipt.json'),
  attempt: (userDataFolder: string) => join(userDataFolder, 'update-install-attempt.json'),
  reported: (userDataFolder: string) => join(userDataFolder, 'update-install-reported.json'),
  moveDeclined: (userDataFolder: string) => join(userDataFolder, 'move-to-applications-declined.json'),
}

/** Null for a missing file. An unreadable one gives an empty record, which never counts as valid. */
export function readStateFile(path: string): unknown {
  try {
    return JSON.parse(readFileSync(path, 'utf8')) ?? {}
  } catch (failure) {
    return errorCode(failure) === 'ENOENT' ? null : {}
  }
}

export function writeStateFile(path: string, record: object): void {
  writeFileBeside(path, JSON.stringify(record))
}
