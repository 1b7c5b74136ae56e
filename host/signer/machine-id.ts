import { exec } from 'node:child_process'
import { promisify } from 'node:util'

interface Source {
  readonly command: string
  readonly identifier: RegExp
}

/** How each system tells the identifier that it keeps of the computer. */
const SOURCES: Readonly<Record<string, Source>> = {
  win32: {
    command: '%windir%\\System32\\reg.exe query HKLM\\SOFTWARE\\Microsoft\\Cryptography /v MachineGuid',
    identifier: /REG_SZ\s+(\S+)/,
  },
  darwin: {
    command: 'ioreg -rd1 -c IOPlatformExpertDevice',
    identifier: /"IOPlatformUUID" = "([^"]+)"/,
  },
  linux: {
    command: 'cat /etc/machine-id /var/lib/dbus/machine-id 2>/dev/null; hostname',
    identifier: /(\S+)/,
  },
}

/** The identifier in what the system's command printed. */
export function machineIdIn(answer: string, platform: string): string {
  const [, identifier] = SOURCES[platform]?.identifier.exec(answer) ?? []
  if (identifier === undefined) throw new Error(`No machine identifier on ${platform}`)
  return identifier
}

export async function readMachineId(platform: string = process.platform): Promise<string> {
  const command = SOURCES[platform]?.command ?? ''
  // Otherwise Windows shows a terminal for a moment.
  const { stdout } = await promisify(exec)(command, { windowsHide: true })
  return machineIdIn(stdout, platform)
}
