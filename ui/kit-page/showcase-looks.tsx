import { afterEach, beforeEach, expect } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { KitPage } from './KitPage'
import type { PageChoices } from './page-choices'
import { showcaseFiles } from './showcases'
import { visibleFaults } from './visible-faults'

const { classList, dataset } = document.documentElement
const askForMovement = (value: 'reduce' | '') =>
  cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value }] })

/** For test files that look at the showcases. Each has one look, so that they run side by side. */
export function lookWithoutMovement(): void {
  // Whatever waited for a movement that is left out would never open or close.
  beforeEach(() => askForMovement('reduce'))
  afterEach(async () => {
    classList.remove('dark')
    delete dataset.fontSize
    await askForMovement('')
  })
}

interface Look {
  readonly theme: 'light' | 'dark'
  readonly fontSize: PageChoices['fontSize']
}

/** Draws one after the other: among all of them at once every press would take long. */
export async function eachShowcase(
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
export async function lastingFaults(place: Element): Promise<string[]> {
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

/** Everything that is cut, overlaps, reaches out of the window or can't be read, with all that opens from it. */
export async function faultsOfLook(look: Look, width: number, height: number): Promise<readonly string[]> {
  await page.viewport(width, height)
  const faults = new Set<string>()
  await eachShowcase(look, async (name) => {
    for (let top = 0; top < document.documentElement.scrollHeight; top += height * 0.8) {
      window.scrollTo({ top, behavior: 'instant' })
      for (const fault of await lastingFaults(document.body)) faults.add(`${name}: ${fault}`)
    }
    for (const fault of await faultsBehind(document.body)) faults.add(`${name}: ${fault}`)
  })
  return [...faults]
}
