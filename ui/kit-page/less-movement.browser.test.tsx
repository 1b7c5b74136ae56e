/*
 * Asks the browser for reduced movement through its devtools protocol, then presses what is on the
 * kit page. One test draws the page once with the showcases loaded and looks for running movements
 * after each press; the other opens and closes things and waits for them to be really gone. The
 * request is made before each test and lifted after it, so it doesn't leak into the next.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page'
import { KitPage } from './KitPage'
import { showcaseFiles } from './showcases'

const askForMovement = (value: 'reduce' | '') =>
  cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value }] })

// Has to come before drawing, so that components find the preference in place when they first
// render.
beforeEach(() => askForMovement('reduce'))
afterEach(() => askForMovement(''))

const movingProperties = ['transform', 'translate', 'scale', 'rotate', 'width', 'height', 'flexGrow']

function movements(): string[] {
  return document.getAnimations().flatMap(({ effect, playState }) => {
    if (!(effect instanceof KeyframeEffect) || playState !== 'running') return []
    // One keyframe that names a property is enough, so fades and colour changes pass.
    const moved = movingProperties.filter((property) =>
      effect.getKeyframes().some((step) => property in step),
    )
    const lasts = Number(effect.getComputedTiming().duration) > 0
    return lasts && moved.length > 0 ? `${moved} of ${effect.target?.outerHTML.slice(0, 200)}` : []
  })
}

const control =
  ':is(button, [role=tab], [role=radio], [role=switch], [role=checkbox]):not(:disabled, [data-disabled])'

it('moves nothing that a press changes for a learner who asked for less movement', {
  timeout: 120_000,
}, async () => {
  await page.viewport(1280, 832)
  await Promise.all(showcaseFiles.map((file) => file.load()))
  drawOnPage(<KitPage choices={{ themes: ['light'], fontSize: 'medium', only: '' }} />)
  await expect.element(page.getByText('更多操作')).toBeVisible()
  for (const pressed of document.querySelectorAll<HTMLElement>(`[data-showcase] ${control}`)) {
    pressed.click()
    // Gives what the press started a frame to appear among the animations.
    await new Promise(requestAnimationFrame)
    expect(movements(), pressed.outerHTML.slice(0, 200)).toEqual([])
  }
})

it('lets nothing wait for a movement that is left out', async () => {
  drawOnPage(<KitPage choices={{ themes: ['light'], fontSize: 'medium', only: 'o' }} />)
  await page.getByText('收起辅助栏').click()
  // Polls because removal may come later than the press; an element kept for an exit that never
  // ends would fail here.
  await expect.poll(() => page.getByText('相关单词').elements()).toEqual([])
  await page.getByText('今日额度').click()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => page.getByRole('dialog').elements()).toEqual([])
})
