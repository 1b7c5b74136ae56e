/*
 * Runs two checks over showcases that eachShowcase draws one by one, with reduced movement asked
 * for before each test. The first puts a row into its pointed-at and selected states and looks for
 * lasting faults; the second presses control after control and reads the document's running
 * animations.
 */
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { eachShowcase, lastingFaults, lookWithoutMovement } from './showcase-looks'
import { showcaseFiles } from './showcases'

lookWithoutMovement()

it.each(['light', 'dark'] as const)('keeps links legible in a row that is pointed at: %s', async (theme) => {
  await page.viewport(1280, 832)
  await eachShowcase(
    { theme, fontSize: 'medium' },
    async () => {
      const row = page.getByRole('row', { name: 'inspect' }).first()
      await row.getByRole('button', { name: 'inspect', exact: true }).hover()
      expect(await lastingFaults(row.element())).toEqual([])
      // Sets the attribute straight on the element, so the selected look is checked without
      // pressing anything.
      row.element().toggleAttribute('data-selected', true)
      await moveMouseAway()
      expect(await lastingFaults(row.element())).toEqual([])
    },
    showcaseFiles.filter(({ name }) => name === 'roots/family/word-examples'),
  )
})

const movingProperties = ['transform', 'translate', 'scale', 'rotate', 'width', 'height', 'flexGrow']

function movements(): string[] {
  return document.getAnimations().flatMap(({ effect, playState }) => {
    // Animations that have ended can still be listed, so only running ones count.
    if (!(effect instanceof KeyframeEffect) || playState !== 'running') return []
    const moved = movingProperties.filter((property) =>
      effect.getKeyframes().some((step) => property in step),
    )
    // A change of zero length is a jump, not a movement, and passes.
    const lasts = Number(effect.getComputedTiming().duration) > 0
    return lasts && moved.length > 0 ? `${moved} of ${effect.target?.outerHTML.slice(0, 200)}` : []
  })
}

it('moves nothing, whatever is pressed, for a learner who asked for less movement', {
  timeout: 480_000,
}, async () => {
  await eachShowcase({ theme: 'light', fontSize: 'medium' }, async () => {
    const controls = document.querySelectorAll<HTMLElement>(
      '[data-showcase] :is(button, [role=tab], [role=radio], [role=switch], [role=checkbox]):not(:disabled, [data-disabled])',
    )
    // The list was taken before the first press: controls that a press brings in are not pressed.
    for (const control of controls) {
      control.click()
      await new Promise(requestAnimationFrame)
      expect(movements(), control.outerHTML.slice(0, 200)).toEqual([])
    }
    await expect.poll(() => page.getByText('相关单词').elements()).toEqual([])
  })
})
