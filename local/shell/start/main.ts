/*
 * Loads the host after "./pretend", settles who answers dialogs, and only then lets the
 * application become ready.
 */
import './pretend'

import '@/host/start/main'

import { app } from '../system/app'
import { answerDialogs, printErrorBox } from '../system/dialogs'
import { settings } from '../system/settings'
import { askInWindow, showErrorWindow } from '../window/dialog-window'
import { answerControls, keepDialogOpen } from './controls'

// Node.js sets process.send only when a parent started this process with a message channel.
if (process.send) {
  const parent = process.send.bind(process)
  answerControls((outcome) => parent(outcome))
  answerDialogs({ ask: keepDialogOpen, tell: printErrorBox })
  // Whoever drives this process is gone.
  process.on('disconnect', () => app.exit())
} else if (!settings.isHeadless) {
  answerDialogs({ ask: askInWindow, tell: showErrorWindow })
}

// Put off until the modules have finished loading, so listeners they add meanwhile are in place.
setImmediate(() => app.becomeReady())
