import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { open, rename } from 'node:fs/promises'
import { dirname } from 'node:path'

/** Changes are gathered this long before they are written. */
const GATHER_MS = 50

/** Quick for long histories, whose finished pieces are the same buffers each time. */
function sameBytes(a: readonly Buffer[], b: readonly Buffer[]): boolean {
  return (
    a.length === b.length && a.every((piece, index) => piece === b[index] || piece.equals(b[index] ?? piece))
  )
}

/** Hands the pieces over as they are: copying a long history into one buffer would hold up answers. */
async function writePieces(path: string, pieces: readonly Buffer[]): Promise<void> {
  const file = await open(path, 'w', 0o600)
  try {
    const { bytesWritten } = await file.writev([...pieces])
    const size = pieces.reduce((sum, piece) => sum + piece.length, 0)
    // A full disk ends a write early without failing it.
    if (bytesWritten !== size) throw new Error(`${bytesWritten} of ${size} bytes written`)
  } finally {
    await file.close()
  }
}

/**
 * Keeps the whole state in one file, written beside it and moved over it, so that whatever ends the process
 * leaves one whole state behind.
 */
export class StateFile {
  readonly #path: string
  readonly #pieces: () => readonly Buffer[]
  #timer: NodeJS.Timeout | undefined
  #writing: Promise<void> | undefined
  #changed = false
  #written: readonly Buffer[] = []

  constructor(path: string, pieces: () => readonly Buffer[]) {
    this.#path = path
    this.#pieces = pieces
    mkdirSync(dirname(path), { recursive: true })
  }

  /** To be called after anything that may have changed the state; the write follows by itself. */
  changed(): void {
    this.#changed = true
    if (this.#timer || this.#writing) return
    this.#timer = setTimeout(() => {
      this.#timer = undefined
      this.#changed = false
      this.#writing = this.#write().finally(() => {
        this.#writing = undefined
        if (this.#changed) this.changed()
      })
    }, GATHER_MS)
  }

  async #write(): Promise<void> {
    const beside = `${this.#path}.tmp`
    const pieces = this.#pieces()
    try {
      if (!sameBytes(pieces, this.#written)) {
        await writePieces(beside, pieces)
        await rename(beside, this.#path)
        this.#written = pieces
      }
    } catch (failure) {
      process.stderr.write(`[状态] 无法写入 ${this.#path}：${String(failure)}\n`)
    }
  }

  /** Saves what is not saved yet, before the process ends. */
  async close(): Promise<void> {
    clearTimeout(this.#timer)
    this.#timer = undefined
    await this.#writing
    clearTimeout(this.#timer)
    const beside = `${this.#path}.tmp`
    writeFileSync(beside, Buffer.concat(this.#pieces()), { mode: 0o600 })
    renameSync(beside, this.#path)
  }
}

export type ReadState = { kind: 'none' } | { kind: 'read'; value: unknown } | { kind: 'damaged' }

export function readStateFile(path: string): ReadState {
  let text: string
  try {
    text = readFileSync(path, 'utf8')
  } catch (failure) {
    if (failure instanceof Error && 'code' in failure && failure.code === 'ENOENT') return { kind: 'none' }
    throw failure
  }
  try {
    return { kind: 'read', value: JSON.parse(text) }
  } catch {
    return { kind: 'damaged' }
  }
}

/** Puts a file that cannot be used out of the way without losing it, and tells where it went. */
export function setAside(path: string): string {
  const aside = `${path}.damaged-${new Date().toISOString().replaceAll(':', '-')}`
  renameSync(path, aside)
  return aside
}
