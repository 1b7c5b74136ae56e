import { createHash } from 'node:crypto'
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { hostname } from 'node:os'
import { join } from 'node:path'
import { getPath } from '../system/paths'

/** The same for every start on this machine, in the form of both systems. */
function machineId(): string {
  let source = hostname()
  try {
    source += readFileSync('/etc/machine-id', 'utf8')
  } catch {
    // The name alone must do.
  }
  const digest = createHash('sha256').update(source).digest('hex')
  return digest.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12}).*$/, '$1-$2-$3-$4-$5').toUpperCase()
}

/**
 * A host that believes it runs on Windows or macOS asks that system's own commands for the machine's
 * identifier. These answer in the same words.
 */
export function provideSystemCommands(platform: 'darwin' | 'win32'): void {
  const folder = join(getPath('userData'), 'system-commands')
  mkdirSync(folder, { recursive: true })
  const provide = (name: string, answer: string): string => {
    const path = join(folder, name)
    writeFileSync(path, `#!/bin/sh\ncat <<'END'\n${answer}\nEND\n`, { mode: 0o755 })
    return path
  }
  if (platform === 'darwin') {
    provide('ioreg', `    "IOPlatformUUID" = "${machineId()}"`)
    process.env.PATH = `${folder}:${process.env.PATH}`
  } else {
    // Node hands every command line to this program there.
    process.env.comspec = provide('cmd', `    MachineGuid    REG_SZ    ${machineId()}`)
  }
}
