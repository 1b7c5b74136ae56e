import {
  existsSync,
  linkSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  watch,
  writeFileSync,
} from 'node:fs'
import { join } from 'node:path'

export interface Launch {
  readonly argv: readonly string[]
  readonly workingDirectory: string
  readonly data: unknown
}

export interface InstanceLock {
  /** Reports every other launch that found this process running, earlier ones included. */
  onLaunch(listener: (launch: Launch) => void): void
  release(): void
}

/** A process id alone may by now belong to another program; together with its start it is unique. */
function identityOf(pid: number): string | null {
  try {
    process.kill(pid, 0)
  } catch {
    return null
  }
  try {
    const fields = readFileSync(`/proc/${pid}/stat`, 'utf8').split(') ').at(-1)?.split(' ') ?? []
    return `${pid} ${fields[19]}`
  } catch {
    return String(pid)
  }
}

function isAlive(identity: string): boolean {
  return identityOf(Number.parseInt(identity, 10)) === identity
}

/** Null when another living process holds the folder; that one is told of this launch. */
export function lockInstance(folder: string, launch: Launch): InstanceLock | null {
  const lock = join(folder, 'instance.lock')
  const launches = join(folder, 'launches')
  mkdirSync(launches, { recursive: true })

  const own = `${lock}.${process.pid}`
  writeFileSync(own, identityOf(process.pid) ?? '')
  try {
    while (!placeLock(own, lock)) {
      if (isAlive(readLock(lock))) {
        const note = join(launches, `${process.pid}`)
        writeFileSync(`${note}.new`, JSON.stringify(launch))
        linkSync(`${note}.new`, `${note}.json`)
        rmSync(`${note}.new`)
        return null
      }
      rmSync(lock, { force: true })
    }
  } finally {
    rmSync(own, { force: true })
  }

  return {
    onLaunch(listener) {
      const readLaunches = (): void => {
        const files = existsSync(launches) ? readdirSync(launches) : []
        for (const name of files.filter((file) => file.endsWith('.json'))) {
          const text = readFileSync(join(launches, name), 'utf8')
          rmSync(join(launches, name))
          listener(JSON.parse(text))
        }
      }
      watch(launches, { persistent: false }, readLaunches)
      readLaunches()
    },
    release: () => rmSync(lock, { force: true }),
  }
}

/** A link appears at once and with its content, or not at all. */
function placeLock(own: string, lock: string): boolean {
  try {
    linkSync(own, lock)
    return true
  } catch (failure) {
    if (failure instanceof Error && 'code' in failure && failure.code === 'EEXIST') return false
    throw failure
  }
}

function readLock(lock: string): string {
  try {
    return readFileSync(lock, 'utf8')
  } catch {
    return ''
  }
}
