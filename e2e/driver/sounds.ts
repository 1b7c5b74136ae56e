import type { Page } from '@playwright/test'

/** Notes which sound begins and which one stops: "playing word/….wav", "pause sentence/….wav". */
export async function listenToSounds(page: Page): Promise<void> {
  await page.evaluate(`
    window.sounds = []
    const note = ({ target, type }) => {
      if (target.src) sounds.push(type + ' ' + new URL(target.src).pathname.replace('/media/', ''))
    }
    const { play } = HTMLMediaElement.prototype
    // Some sounds have no element in the document, which would hear of them.
    HTMLMediaElement.prototype.play = function () {
      for (const type of ['playing', 'pause']) this.addEventListener(type, note)
      return play.call(this)
    }
  `)
}

/** All that was heard so far. */
export const allHeard = (page: Page) => page.evaluate<string>(`sounds.join(', ')`)

/** What was heard since the last look. */
export const heard = (page: Page) => page.evaluate<string>(`sounds.splice(0).join(', ')`)
