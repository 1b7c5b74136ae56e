import { afterEach, beforeEach, expect, it } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { drawOnPage, moveMouseAway } from '@/ui/kit/theme/drawn-page'
import { KitPage } from './KitPage'
import type { PageChoices } from './page-choices'
import { showcaseFiles } from './showcases'
import { visibleFaults } from './visible-faults'

const { classList, dataset } = document.documentElement
const askForMovement = (value: 'reduce' | '') =>
  cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value }] })

// Whatever waited for a movement that is left out would never open or close.
beforeEach(() => askForMovement('reduce'))
afterEach(async () => {
  classList.remove('dark')
  delete dataset.fontSize
  await askForMovement('')
})

interface Look {
  readonly theme: 'light' | 'dark'
  readonly fontSize: PageChoices['fontSize']
}

/** Draws one after the other: among all of them at once every press would take long. */
async function eachShowcase(
  { theme, fontSize }: Look,
  check: (name: string) => Promise<void>,
  files = showcaseFiles,
) {
  classList.toggle('dark', theme === 'dark')
  dataset.fontSize = fontSize
  await moveMouseAway()
  for (const { name, load } of files) {
    await load()
    drawOnPage(<KitPage choices={{ themes: [theme], fontSize, only: name }} />)
    await expect.poll(() => document.querySelector(`[data-showcase="${name}"] h2`)).not.toBeNull()
    await document.fonts.ready
    await check(name)
  }
}

/** Everything that was opened above the page, the newest last. Tooltips come and go with the focus. */
const overlays = () => [
  ...document.querySelectorAll('[data-slot$=-content][data-open]:not([data-slot=tooltip-content])'),
]

/** What was just drawn or opened may still be laying itself out: only what stays is a fault. */
async function lastingFaults(place: Element): Promise<string[]> {
  let faults = visibleFaults(place)
  for (let frame = 0; faults.length > 0 && frame < 30; frame++) {
    await new Promise(requestAnimationFrame)
    faults = visibleFaults(place)
  }
  return faults
}

function isInWindow(overlay: Element): boolean {
  const { left, top, right, bottom } = overlay.getBoundingClientRect()
  return left >= 0 && top >= 0 && right <= window.innerWidth && bottom <= window.innerHeight
}

/**
 * Opens, by the keyboard alone, whatever can be opened from here, and what can be opened from there. Only the links in
 * texts are passed over: they all open the same popovers, whose states are a showcase of their own.
 */
async function faultsBehind(place: Element): Promise<string[]> {
  const faults: string[] = []
  const triggers = place.querySelectorAll<HTMLElement>(
    '[aria-haspopup]:not([aria-haspopup=false], [lang=en], [inert] *, input, :disabled, [data-disabled])',
  )
  for (const trigger of triggers) {
    const before = overlays().length
    // By itself the focus would move its place to the middle, and a panel's title above out of the window.
    trigger.scrollIntoView({ block: 'nearest', behavior: 'instant' })
    trigger.focus()
    await userEvent.keyboard('{Enter}')
    await expect.poll(() => overlays().length, { message: trigger.textContent }).toBe(before + 1)
    const overlay = overlays().at(-1)
    if (!overlay) continue
    await Promise.allSettled(overlay.getAnimations().map(({ finished }) => finished))
    if (!isInWindow(overlay)) faults.push(`reaches out of the window: ${trigger.textContent}`)
    faults.push(...(await lastingFaults(overlay)), ...(await faultsBehind(overlay)))
    await userEvent.keyboard('{Escape}')
    await expect.poll(() => overlays().length, { message: trigger.textContent }).toBe(before)
    await expect.poll(() => document.activeElement).toBe(trigger)
  }
  return faults
}

it.each([
  ['light', 'medium', 1280, 832],
  ['dark', 'large', 1024, 680],
] as const)(
  'is legible and whole, with all that opens from it: %s, %s text, %i × %i',
  { timeout: 480_000 },
  async (theme, fontSize, width, height) => {
    await page.viewport(width, height)
    const faults = new Set<string>()
    await eachShowcase({ theme, fontSize }, async (name) => {
      for (let top = 0; top < document.documentElement.scrollHeight; top += height * 0.8) {
        window.scrollTo({ top, behavior: 'instant' })
        for (const fault of await lastingFaults(document.body)) faults.add(`${name}: ${fault}`)
      }
      for (const fault of await faultsBehind(document.body)) faults.add(`${name}: ${fault}`)
    })
    expect([...faults]).toEqual([])
  },
)

it.each(['light', 'dark'] as const)('keeps links legible in a row that is pointed at: %s', async (theme) => {
  await page.viewport(1280, 832)
  await eachShowcase(
    { theme, fontSize: 'medium' },
    async () => {
      const row = page.getByRole('row', { name: 'inspect' }).first()
      await row.getByRole('button', { name: 'inspect', exact: true }).hover()
      expect(await lastingFaults(row.element())).toEqual([])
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
    if (!(effect instanceof KeyframeEffect) || playState !== 'running') return []
    const moved = movingProperties.filter((property) =>
      effect.getKeyframes().some((step) => property in step),
    )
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
    for (const control of controls) {
      control.click()
      await new Promise(requestAnimationFrame)
      expect(movements(), control.outerHTML.slice(0, 200)).toEqual([])
    }
    await expect.poll(() => page.getByText('相关单词').elements()).toEqual([])
  })
})
