import { join } from 'node:path'
import { app } from 'electron'
import { hostAnswers } from '../channels/host-answers'
import { answerPageCalls } from '../channels/page-calls'
import { exportDiagnosticsArchive } from '../diagnostics/export'
import { showPageCrashDialog } from '../faults/crash-dialogs'
import { installCrashHooks } from '../faults/crash-hooks'
import { initErrorReporting, reportWarning } from '../faults/error-reporting'
import { recordFault } from '../faults/record-fault'
import { log } from '../log/host-log'
import { setupFileLog } from '../log/setup'
import { onNetworkFailure } from '../requests/api-requests'
import { setDevelopmentMode } from '../signer/development-mode'
import { onSignerLoadFailure } from '../signer/load-failures'
import { isQuittingForUpdate } from '../updates/updates'
import { registerAppSchemePrivileges } from '../window/app-scheme'
import { getMainWindow, reopenPage } from '../window/main-window'
import { rendererOriginLogLine } from '../window/page-origin'
import { isDevelopmentRun, rendererOrigin } from '../window/run-origin'
import { createClosing } from './closing'
import { endFailedStart, runReadySequence } from './ready-sequence'

const { QV_USER_DATA: ownUserFolder } = process.env
if (!app.isPackaged && ownUserFolder) {
  app.setPath('userData', ownUserFolder)
  // On macOS the log otherwise lies elsewhere, in one folder for all copies of the application.
  app.setAppLogsPath(join(ownUserFolder, 'logs'))
}

setDevelopmentMode(isDevelopmentRun)
if (isDevelopmentRun) app.commandLine.appendSwitch('remote-debugging-port', '9229')
// Unsent judgments wait in local storage, which Chromium otherwise writes to disk many seconds late.
app.commandLine.appendSwitch('enable-aggressive-domstorage-flushing')
// It holds the application's name, and goes out with every request: servers may refuse what isn't ASCII.
app.userAgentFallback = app.userAgentFallback.replace(/[^ -~]+/g, 'Quorvane')

const closing = createClosing({ mainWindow: getMainWindow, quit: () => app.quit(), isQuittingForUpdate, log })

onNetworkFailure(reportWarning)
onSignerLoadFailure({ recordFault })
setupFileLog({ recordFault })
installCrashHooks({
  recordFault,
  onPageCrash(page, feedbackId) {
    const window = getMainWindow()
    if (window?.webContents !== page) return
    const { isExiting } = closing
    void showPageCrashDialog({
      window,
      feedbackId,
      exportDiagnostics: exportDiagnosticsArchive,
      isExiting,
      reopenPage,
    })
  },
  onPageKilled(page) {
    const window = getMainWindow()
    if (window?.webContents === page && !closing.isExiting()) reopenPage(window)
  },
})
log[rendererOrigin.reason === 'invalid' ? 'warn' : 'info'](rendererOriginLogLine(rendererOrigin))
void initErrorReporting(isDevelopmentRun)
registerAppSchemePrivileges()

async function start(): Promise<void> {
  // Fails without a folder for the learner's data. The lock would only be refused, as if another process held it.
  app.getPath('userData')
  if (!app.requestSingleInstanceLock()) {
    log.info('岚帆已经在运行，这次启动只把它的窗口带到前面')
    app.quit()
    return
  }
  answerPageCalls(hostAnswers(closing.pageSettled))
  app.on('before-quit', (request) => closing.holdQuit(request))
  app.on('window-all-closed', () => {
    if (process.platform !== 'darwin') app.quit()
  })
  await app.whenReady()
  await runReadySequence(closing)
}

start().catch(endFailedStart)
