import type { OsSupportStatus } from '@/shared/contracts/bridge/os-support'

const REQUIRED_MACOS = '13'

/** The settings application was renamed with macOS 13. */
const updatePath = (major: number): string =>
  major >= 13 ? '系统设置 → 通用 → 软件更新' : '系统偏好设置 → 软件更新'

/** Only macOS has releases that coming versions of the application leave behind. */
export function computeOsSupport(platform: string, systemVersion: string): OsSupportStatus {
  if (platform !== 'darwin') return { kind: 'unaffected' }
  const current = versionParts(systemVersion)
  const required = versionParts(REQUIRED_MACOS)
  if (!current || !required || !isOlder(current, required)) return { kind: 'unaffected' }
  return {
    kind: 'ending',
    current: { name: 'macOS', version: current.join('.') },
    required: { name: 'macOS', version: REQUIRED_MACOS },
    updatePath: updatePath(current[0] ?? 0),
  }
}

function versionParts(version: string): readonly number[] | null {
  const text = version.trim()
  return /^\d+(\.\d+)*$/.test(text) ? text.split('.').map(Number) : null
}

function isOlder(version: readonly number[], than: readonly number[]): boolean {
  const length = Math.max(version.length, than.length)
  for (let part = 0; part < length; part++) {
    const difference = (version[part] ?? 0) - (than[part] ?? 0)
    if (difference !== 0) return difference < 0
  }
  return false
}
