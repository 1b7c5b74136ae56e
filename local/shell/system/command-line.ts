import type { CommandLine } from 'electron'

const switches = new Map<string, string>()

/** Switches that the host sets before it is ready; they are Chromium's. */
export const commandLine: Pick<
  CommandLine,
  'appendSwitch' | 'hasSwitch' | 'getSwitchValue' | 'removeSwitch'
> = {
  appendSwitch: (name, value = '') => {
    switches.set(name, value)
  },
  hasSwitch: (name) => switches.has(name),
  getSwitchValue: (name) => switches.get(name) ?? '',
  removeSwitch: (name) => {
    switches.delete(name)
  },
}

export function chromiumSwitches(): string[] {
  return [...switches].map(([name, value]) => (value === '' ? `--${name}` : `--${name}=${value}`))
}
