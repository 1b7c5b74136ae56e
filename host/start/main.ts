import { app } from 'electron'
import { hostAnswers } from '../channels/host-answers'
import { answerPageCalls } from '../channels/page-calls'
import { log } from '../log/host-log'
import { setupFileLog } from '../log/setup'
import { setDevelopmentMode } from '../signer/development-mode'
import { onSignerLoadFailure } from '../signer/load-failures'
import { registerAppSchemePrivileges } from '../window/app-scheme'
import { getMainWindow } from '../window/main-window'
import { rendererOriginLogLine } from '../window/page-origin'
import { isDevelopmentMode, rendererOrigin } from '../window/run-origin'
import { createClosing } from './closing'
import { runReadySequence } from './ready-sequence'

const recordFault = (failure: unknown): void => log.error('未捕获的错误', failure)

setDevelopmentMode(isDevelopmentMode)
if (isDevelopmentMode) app.commandLine.appendSwitch('remote-debugging-port', '9229')
// Unsent judgments wait in local storage, which Chromium otherwise writes to disk many seconds late.
app.commandLine.appendSwitch('enable-aggressive-domstorage-flushing')

onSignerLoadFailure({ recordFault })
setupFileLog({ recordFault })
log[rendererOrigin.reason === 'invalid' ? 'warn' : 'info'](rendererOriginLogLine(rendererOrigin))
registerAppSchemePrivileges()

const closing = createClosing({ mainWindow: getMainWindow, quit: () => app.quit(), log })

if (app.requestSingleInstanceLock()) {
  answerPageCalls({
    ...hostAnswers,
    'app:session-settled': (_call, answer) => {
      closing.pageSettled(answer)
    },
  })
  app.on('before-quit', (request) => closing.holdQuit(request))
  app.on('window-all-closed', () => {
    if (process.platform !== 'darwin') app.quit()
  })
  void app.whenReady().then(() => runReadySequence(closing))
} else {
  app.quit()
}
