import type { OsSupportStatus } from '@/shared/contracts/bridge/os-support'
import { compareVersions } from '../updates/versions'

const REQUIRED_MACOS = '13'

/** The settings application was renamed with macOS 13. */
const updatePath = (major: number): string =>
  major >= 13 ? '系统设置 → 通用 → 软件更新' : '系统偏好设置 → 软件更新'

/** Future versions of the application drop support for old releases of macOS, and of no other system. */
export function computeOsSupport(platform: string, systemVersion: string): OsSupportStatus {
  if (platform !== 'darwin') return { kind: 'unaffected' }
  const current = versionParts(systemVersion)
  const required = versionParts(REQUIRED_MACOS)
  if (!current || !required || compareVersions(current, required) >= 0) return { kind: 'unaffected' }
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
