/*
 * Shows questions and errors in a short-lived Chromium with a temporary profile. A question is
 * answered asynchronously through a binding in the page, while an error blocks the host's thread
 * until its browser exits. Both remove the profile only after the browser has gone.
 */
import { spawnSync } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Answer, ErrorBox, Question } from '../system/dialogs'
import { Chromium, installedChromium, rootSwitches } from './chromium'
import { errorPage, questionPage } from './dialog-page'
import { firstPage } from './open-window'

/** A dialog has a browser of its own: the application's may have crashed, or may not have started yet. */
const newProfile = (): string => mkdtempSync(join(tmpdir(), 'lanfan-dialog-'))
/**
 * Retries cover files that are still being released just after the browser has ended.
 */
const removeProfile = (folder: string): void =>
  rmSync(folder, { recursive: true, force: true, maxRetries: 5 })
const switchesFor = (page: string): string[] => ['--window-size=520,280', `--app=${page}`]

export async function askInWindow(question: Question): Promise<Answer> {
  const profileFolder = newProfile()
  const switches = switchesFor(questionPage(question))
  const chromium = await Chromium.start({ profileFolder, crashDumpFolder: null, switches })
  try {
    const targetId = await firstPage(chromium.browser)
    const { sessionId } = await chromium.browser.send('Target.attachToTarget', { targetId, flatten: true })
    const page = chromium.session(sessionId)
    const answered = new Promise<Answer>((resolve) => {
      page.on('Runtime.bindingCalled', ({ payload }) => resolve(JSON.parse(payload)))
      // A window closed without a choice answers null; after a real answer this resolve has no
      // effect.
      void chromium.ended.then(() => resolve(null))
    })
    // Without this the browser would not report calls of the binding, and the listener above would
    // hear nothing.
    await page.send('Runtime.enable', {})
    await page.send('Runtime.addBinding', { name: 'answer' })
    return await answered
  } finally {
    await chromium.end()
    removeProfile(profileFolder)
  }
}

/** The host goes on only when the window has been closed, as with the system's own box. */
export function showErrorWindow(box: ErrorBox): void {
  const profileFolder = newProfile()
  const switches = [`--user-data-dir=${profileFolder}`, '--no-first-run', ...rootSwitches]
  // With a fresh profile there is no running browser to hand the page to, so the process lasts as
  // long as its window.
  spawnSync(installedChromium(), [...switches, ...switchesFor(errorPage(box))], { stdio: 'ignore' })
  removeProfile(profileFolder)
}
