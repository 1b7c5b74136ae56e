import { open, readdir, stat } from 'node:fs/promises'
import { join } from 'node:path'

export interface CrashDump {
  readonly name: string
  readonly path: string
  readonly size: number
  readonly modifiedAt: number
}

export interface AttachedDump {
  readonly name: string
  readonly bytes: Uint8Array
}

const MAX_ATTACHED = 3
const MAX_ATTACHED_BYTES = 62_914_560

async function dumpAt(folder: string, name: string): Promise<CrashDump[]> {
  const path = join(folder, name)
  const facts = await stat(path).catch(() => null)
  return facts?.isFile() ? [{ name, path, size: facts.size, modifiedAt: facts.mtimeMs }] : []
}

async function dumpsIn(folder: string): Promise<CrashDump[]> {
  const names = await readdir(folder).catch(() => [])
  const dumps = names.filter((name) => name.endsWith('.dmp')).map((name) => dumpAt(folder, name))
  return (await Promise.all(dumps)).flat()
}

/** The crash dumps in the folder and one level below it, newest first. */
export async function listCrashDumps(folder: string): Promise<CrashDump[]> {
  const entries = await readdir(folder, { withFileTypes: true }).catch(() => [])
  const below = entries.filter((entry) => entry.isDirectory()).map(({ name }) => join(folder, name))
  const dumps = await Promise.all([folder, ...below].map(dumpsIn))
  return dumps.flat().sort((first, second) => second.modifiedAt - first.modifiedAt)
}

/** Null when the file cannot be read, or has grown since it was listed and so is still being written. */
async function readDump({ path, size }: CrashDump): Promise<Uint8Array | null> {
  const file = await open(path).catch(() => null)
  if (!file) return null
  try {
    const bytes = Buffer.alloc(size + 1)
    let length = 0
    while (length < bytes.length) {
      const { bytesRead } = await file.read(bytes, length)
      if (bytesRead === 0) return bytes.subarray(0, length)
      length += bytesRead
    }
    return null
  } catch {
    return null
  } finally {
    await file.close()
  }
}

/** The newest dumps that fit into an e-mail. One that is too large is skipped in favour of older ones. */
export async function pickAttachedDumps(dumps: readonly CrashDump[]): Promise<AttachedDump[]> {
  const attached: AttachedDump[] = []
  let left = MAX_ATTACHED_BYTES
  for (const dump of dumps) {
    if (attached.length === MAX_ATTACHED) break
    const bytes = dump.size <= left ? await readDump(dump) : null
    if (!bytes) continue
    attached.push({ name: dump.name, bytes })
    left -= bytes.length
  }
  return attached
}
