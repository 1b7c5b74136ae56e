import { app, BrowserWindow, type IpcMainInvokeEvent, Notification, shell } from 'electron'
import type { PageCallChannel } from '@/shared/contracts/bridge/channels'
import type { OsSupportStatus } from '@/shared/contracts/bridge/os-support'
import { toDesktopError } from '@/shared/contracts/failures/desktop-errors'
import { exportDiagnosticsArchive } from '../diagnostics/export'
import { keepInstallationId } from '../faults/installation-id'
import { clockOffsetMs, proxyApiRequest, refreshHostSession } from '../requests/api-requests'
import { currentHardwareId } from '../signer/hardware-id'
import { clearHostSession, readSessionTokens } from '../tokens/vault'
import type { UpdateChannel } from '../updates/updates'
import { applyWindowTheme, performWindowControl } from '../window/window-calls'
import { openNotificationSettings } from './notification-settings'
import { computeOsSupport } from './os-support'
import type { PageCallHandlers } from './page-calls'

const callingWindow = (call: IpcMainInvokeEvent): BrowserWindow | null =>
  BrowserWindow.fromWebContents(call.sender)

let osSupport: OsSupportStatus | null = null

function readOsSupport(): OsSupportStatus {
  osSupport ??= computeOsSupport(process.platform, runningSystemVersion())
  return osSupport
}

/** A developer may pretend to run on another release, to see the notice. */
function runningSystemVersion(): string {
  const simulated = app.isPackaged ? '' : process.env.QV_DEV_SIMULATED_SYSTEM_VERSION?.trim()
  return simulated || process.getSystemVersion()
}

/** Everything that the page can ask before the updater is there, which answers for itself. */
export const hostAnswers = (
  pageSettled: (answer: unknown) => void,
): PageCallHandlers<Exclude<PageCallChannel, UpdateChannel>> => ({
  'app:hardware-id': async () => {
    try {
      return await currentHardwareId()
    } catch (failure) {
      throw toDesktopError(failure, 'hardware-id')
    }
  },
  'app:version': () => app.getVersion(),
  'app:os-support': readOsSupport,
  'app:request': (_call, request) => proxyApiRequest(request),
  'app:clock-offset': () => {
    const offset = clockOffsetMs()
    return offset === null ? null : Math.round(offset / 1000)
  },

  'app:session:refresh': () => refreshHostSession(),
  'app:session:access-token': () => readSessionTokens().tokens.access_token ?? null,
  'app:session:clear': () => {
    clearHostSession()
  },

  'app:window-theme': (call, theme) => {
    applyWindowTheme(callingWindow(call), theme)
  },
  'app:window-control': (call, action) => {
    performWindowControl(callingWindow(call), action)
  },
  'app:window-maximized': (call) => callingWindow(call)?.isMaximized() ?? false,

  'app:notify': (_call, title, body) => {
    new Notification({ title: String(title), body: String(body) }).show()
  },
  'app:open-notification-settings': () =>
    openNotificationSettings(process.platform, (address) => shell.openExternal(address)),
  'app:export-diagnostics': (call) => exportDiagnosticsArchive(callingWindow(call)),
  'app:installation-id': (_call, installationId) => {
    keepInstallationId(installationId)
  },
  'app:session-settled': (_call, answer) => {
    pageSettled(answer)
  },
})
