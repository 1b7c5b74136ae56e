import { homedir } from 'node:os'
import { app } from 'electron'

/** What the rules of installing need to know of this copy of the application and where it lies. */
export interface Installation {
  readonly version: string
  readonly isPackaged: boolean
  readonly platform: string
  readonly arch: string
  /** Also when a build for Intel runs translated there. */
  readonly isAppleSilicon: boolean
  readonly executable: string
  readonly userDataFolder: string
  readonly resourcesFolder: string
  readonly homeFolder: string
}

export function thisInstallation(): Installation {
  const { platform, arch } = process
  return {
    version: app.getVersion(),
    isPackaged: app.isPackaged,
    platform,
    arch,
    isAppleSilicon: platform === 'darwin' && (arch === 'arm64' || app.runningUnderARM64Translation),
    executable: app.getPath('exe'),
    userDataFolder: app.getPath('userData'),
    resourcesFolder: process.resourcesPath,
    homeFolder: homedir(),
  }
}
