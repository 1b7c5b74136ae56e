import { afterEach, expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page'
import { KitPage } from './KitPage'
import { showcaseFiles } from './showcases'
import { visibleFaults } from './visible-faults'

const { classList, dataset } = document.documentElement

afterEach(() => {
  classList.remove('dark')
  delete dataset.fontSize
})

/** A spinner or a shimmer never ends. */
const atRest = (element: Element) =>
  Promise.allSettled(
    element
      .getAnimations({ subtree: true })
      .map(({ finished, effect }) =>
        effect?.getComputedTiming().iterations === Number.POSITIVE_INFINITY ? undefined : finished,
      ),
  )

/** Everything that was opened above the page, the newest last. Tooltips come and go with the focus. */
const overlays = () => [
  ...document.querySelectorAll('[data-slot$=-content][data-open]:not([data-slot=tooltip-content])'),
]

function isInWindow(overlay: Element): boolean {
  const { left, top, right, bottom } = overlay.getBoundingClientRect()
  return left >= 0 && top >= 0 && right <= window.innerWidth && bottom <= window.innerHeight
}

/** Opens, by the keyboard alone, whatever can be opened from here, and what can be opened from there. */
async function faultsBehind(place: Element): Promise<string[]> {
  const faults: string[] = []
  const triggers = place.querySelectorAll<HTMLElement>(
    '[aria-haspopup]:not(input, :disabled, [data-disabled])',
  )
  for (const trigger of triggers) {
    const before = overlays().length
    trigger.focus()
    await userEvent.keyboard('{Enter}')
    await expect.poll(() => overlays().length, { message: trigger.textContent }).toBe(before + 1)
    const overlay = overlays().at(-1)
    if (!overlay) continue
    await atRest(overlay)
    if (!isInWindow(overlay)) faults.push(`reaches out of the window: ${trigger.textContent}`)
    faults.push(...visibleFaults(overlay), ...(await faultsBehind(overlay)))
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
  { timeout: 120_000 },
  async (theme, fontSize, width, height) => {
    await page.viewport(width, height)
    classList.toggle('dark', theme === 'dark')
    dataset.fontSize = fontSize
    await Promise.all(showcaseFiles.map((file) => file.load()))
    drawOnPage(<KitPage choices={{ themes: [theme], fontSize, only: '' }} />)
    const sections = () => document.querySelectorAll('[data-showcase]')
    await expect.poll(() => sections().length).toBe(showcaseFiles.length)
    await document.fonts.ready

    const faults = new Set<string>()
    for (let top = 0; top < document.documentElement.scrollHeight; top += height * 0.8) {
      window.scrollTo({ top, behavior: 'instant' })
      for (const fault of visibleFaults(document.body)) faults.add(fault)
    }
    for (const fault of await faultsBehind(document.body)) faults.add(fault)
    expect([...faults]).toEqual([])
  },
)
