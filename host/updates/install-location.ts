export type InstallLocation = 'applications' | 'install-disk' | 'downloads' | 'translocated' | 'other'

export const INSTALL_LOCATION_LABELS: Readonly<Record<InstallLocation, string>> = {
  applications: '应用程序（默认安装位置）',
  'install-disk': '安装盘',
  downloads: '下载',
  translocated: '被系统转移',
  other: '其他',
}

/** macOS runs an application from a read-only place when it lies in its disk image or is not trusted yet. */
export function isReadOnlyLocation(platform: string, executable: string): boolean {
  return (
    platform === 'darwin' && (executable.startsWith('/Volumes/') || executable.includes('/AppTranslocation/'))
  )
}

/** A word for the place, so that support learns where the application lies without reading the learner's path. */
export function classifyInstallLocation(platform: string, executable: string): InstallLocation {
  if (platform === 'darwin') return classifyOnMac(executable.split('/').filter(Boolean))
  if (platform === 'win32') return classifyOnWindows(executable.toLowerCase().split(/[\\/]/).filter(Boolean))
  return 'other'
}

function classifyOnMac(pieces: readonly string[]): InstallLocation {
  const [first, , third] = pieces
  if (pieces.includes('AppTranslocation')) return 'translocated'
  if (first === 'Volumes') return 'install-disk'
  if (first === 'Applications' || (first === 'Users' && third === 'Applications')) return 'applications'
  return pieces.includes('Downloads') ? 'downloads' : 'other'
}

/** Installed for one user, programs lie under AppData\Local\Programs. */
function classifyOnWindows(pieces: readonly string[]): InstallLocation {
  const programs = pieces.indexOf('programs')
  if (programs >= 2 && pieces[programs - 1] === 'local' && pieces[programs - 2] === 'appdata') {
    return 'applications'
  }
  return pieces.includes('downloads') ? 'downloads' : 'other'
}
