import { settings } from '../system/settings'
import type { DevtoolsSession } from './devtools-pipe'

/** Puts into local storage what the environment asks for, unless the page has written something else since. */
export async function fillPageStorage(page: DevtoolsSession): Promise<void> {
  if (!settings.pageStorage) return
  await page.send('Page.addScriptToEvaluateOnNewDocument', {
    source: `if (window === window.top && location.protocol.startsWith('http')) {
      for (const [name, text] of Object.entries(${settings.pageStorage})) localStorage[name] ??= text
    }`,
  })
}
