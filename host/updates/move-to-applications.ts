/*
 * Asks a macOS user to move the application into the Applications folder and carries out the move.
 * Whether to ask is settled first, then comes the dialog. A refusal is stored with the current
 * version, which keeps the question away until the version changes. Only the real move can give
 * true; a refusal, a simulated run and a failed move give false.
 */
import { app, dialog } from 'electron'
import { isRecord } from '@/shared/contracts/values/record'
import { log } from '../log/host-log'
import type { Installation } from './installation'
import { readStateFile, stateFile, writeStateFile } from './state-files'

const isSimulated = ({ isPackaged }: Installation): boolean =>
  !isPackaged && process.env.QV_DEV_SIMULATED_MOVE_TO_APPLICATIONS === '1'

/** Asked once for each version, and only where the answer matters. */
function shouldPromptMoveToApplications(installation: Installation): boolean {
  const { platform, isPackaged, userDataFolder, version } = installation
  if (platform !== 'darwin') return false
  if (!isPackaged && !isSimulated(installation)) return false
  // Electron offers this call on macOS only, so the platform check above has to come first.
  if (isPackaged && app.isInApplicationsFolder()) return false
  const declined = readStateFile(stateFile.moveDeclined(userDataFolder))
  // A missing or damaged record asks again, and so does a refusal stored for 1.3.6 once 1.3.7
  // runs.
  return !isRecord(declined) || declined.version !== version
}

/**
 * Both numbers are positions in the `buttons` array below and must change along with its order.
 */
const MOVE = 0
const NOT_NOW = 1

/** True when the application has been moved. The moved copy is then started, and this process must stop here. */
export async function promptMoveToApplications(installation: Installation): Promise<boolean> {
  if (!shouldPromptMoveToApplications(installation)) return false
  const { response } = await dialog.showMessageBox({
    type: 'info',
    message: '请把岚帆放进「应用程序」',
    detail: '岚帆放在「应用程序」文件夹里才能自动更新到新版本。点「移到应用程序」后会自动重新打开。',
    buttons: ['移到应用程序', '暂不'],
    defaultId: MOVE,
    cancelId: NOT_NOW,
  })
  if (response !== MOVE) {
    keepDeclined(installation)
    return false
  }
  if (isSimulated(installation)) {
    log.info('[update] 开发态模拟：用户选择移到应用程序（不执行）')
    return false
  }
  try {
    const moved = app.moveToApplicationsFolder()
    log.info('[update] 移到应用程序', { moved })
    return moved
  } catch (failure) {
    log.error('[update] 移到应用程序失败', failure)
    return false
  }
}

function keepDeclined({ version, userDataFolder }: Installation): void {
  log.info('[update] 用户暂不移到应用程序', { version })
  // A failed write is only logged; without the record, the question comes back at the next call.
  try {
    writeStateFile(stateFile.moveDeclined(userDataFolder), { version })
  } catch (failure) {
    log.warn('[update] 暂不移到应用程序的记录写入失败', failure)
  }
}
