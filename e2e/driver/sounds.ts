import type { Page } from '@playwright/test'

/** Notes which sound begins and which one stops: "playing word/….wav", "pause sentence/….wav". */
export async function listenToSounds(page: Page): Promise<void> {
  await page.evaluate(`
    window.sounds = []
    const note = ({ target, type }) => {
      if (target.src) sounds.push(type + ' ' + new URL(target.src).pathname.replace('/media/', ''))
    }
    for (const type of ['playing', 'pause']) document.addEventListener(type, note, true)
  `)
}

/** All that was heard so far. */
export const allHeard = (page: Page) => page.evaluate<string>(`sounds.join(', ')`)

/** What was heard since the last look. */
export const heard = (page: Page) => page.evaluate<string>(`sounds.splice(0).join(', ')`)
