import type { ChildProcess } from 'node:child_process'
import { readdirSync, readFileSync } from 'node:fs'

export function ended(child: ChildProcess): Promise<number | null> {
  if (child.exitCode !== null || child.signalCode !== null) return Promise.resolve(child.exitCode)
  return new Promise((resolve) => child.once('exit', (code) => resolve(code)))
}

/** What a process prints, to look things up in and to show when something fails. */
export class Output {
  text = ''
  readonly #child: ChildProcess
  readonly #name: string

  constructor(child: ChildProcess, name: string) {
    this.#child = child
    this.#name = name
    for (const stream of [child.stdout, child.stderr]) {
      stream?.setEncoding('utf8').on('data', (text: string) => {
        this.text += text
      })
    }
  }

  async find(pattern: RegExp, timeoutMs = 30_000): Promise<RegExpExecArray> {
    const deadline = Date.now() + timeoutMs
    while (Date.now() < deadline) {
      const found = pattern.exec(this.text)
      if (found) return found
      if (this.#child.exitCode !== null) throw this.failure(`ended with code ${this.#child.exitCode}`)
      await new Promise((resolve) => setTimeout(resolve, 20))
    }
    throw this.failure(`did not print ${pattern} within ${timeoutMs} ms`)
  }

  failure(what: string): Error {
    return new Error(`${this.#name} ${what}. It printed:\n${this.text.slice(-4_000) || '(nothing)'}`)
  }
}

/** Living processes whose command line names the folder; Linux only. */
export function processesOf(folder: string): number[] {
  return readdirSync('/proc')
    .filter((name) => /^\d+$/.test(name))
    .filter((pid) => {
      try {
        return readFileSync(`/proc/${pid}/cmdline`, 'utf8').includes(folder)
      } catch {
        return false
      }
    })
    .map(Number)
}

/** What they are at, to find out why one hangs: running, asleep, or held by the system, and where; Linux only. */
export function describeProcesses(pids: readonly number[]): string {
  const read = (pid: number, file: string): string => {
    try {
      return readFileSync(`/proc/${pid}/${file}`, 'utf8')
    } catch {
      return ''
    }
  }
  return pids
    .map((pid) => {
      const [, state = 'gone'] = /^State:\s*(.+)$/m.exec(read(pid, 'status')) ?? []
      const [, type = 'main'] = /--type=([\w-]+)/.exec(read(pid, 'cmdline')) ?? []
      return `${pid} ${type}: ${state} ${read(pid, 'wchan')}`
    })
    .join('\n')
}
