import { moveWordDetailFocus } from '@/ui/word/detail/detail-focus'

export type FocusedWing = 'left' | 'center' | 'right'

/** The card of the word before is still there while it fades out. */
const current = ':not([inert], [inert] *)'
const wingSelectors: Readonly<Record<FocusedWing, string>> = {
  left: `[data-wing="left"]${current}`,
  center: `[data-slot="canvas-triptych-center-card"]${current}`,
  right: `[data-wing="right"]${current}`,
}

const findWing = (frame: HTMLElement | null, wing: FocusedWing) =>
  frame?.querySelector<HTMLElement>(wingSelectors[wing])

function findViewport(frame: HTMLElement | null, wing: FocusedWing): HTMLElement | undefined {
  const found = findWing(frame, wing)?.querySelectorAll<HTMLElement>('[data-scroll-view-viewport]')
  const viewports = [...(found ?? [])]
  return viewports.find(({ scrollHeight, clientHeight }) => scrollHeight > clientHeight) ?? viewports[0]
}

/** False when there is nothing to focus. */
export function focusWingViewport(frame: HTMLElement | null, wing: FocusedWing): boolean {
  const viewport = findViewport(frame, wing)
  if (!viewport) return false
  if (!viewport.hasAttribute('tabindex')) viewport.tabIndex = -1
  viewport.focus({ preventScroll: true })
  return true
}

const LINES_PER_PRESS = 2.5
/** A little of the page before stays in sight. */
const PAGE_SHARE = 0.9
const USUAL_FONT_SIZE = 16

export function scrollWingByKey(frame: HTMLElement | null, wing: FocusedWing, key: string): void {
  const viewport = findViewport(frame, wing)
  if (!viewport) return
  const line = Number.parseFloat(getComputedStyle(viewport).fontSize) || USUAL_FONT_SIZE
  const distances: Readonly<Record<string, number>> = {
    ArrowDown: LINES_PER_PRESS * line,
    ArrowUp: -LINES_PER_PRESS * line,
    PageDown: PAGE_SHARE * viewport.clientHeight,
    PageUp: -PAGE_SHARE * viewport.clientHeight,
    Home: -viewport.scrollHeight,
    End: viewport.scrollHeight,
  }
  viewport.scrollTop += distances[key] ?? 0
}

/** Enters the text of the wing at its first part, or at its last. There the text takes the keys over. */
export function stepWingSection(frame: HTMLElement | null, wing: FocusedWing, key: '[' | ']'): void {
  const text = findWing(frame, wing)?.querySelector<HTMLElement>('[role="group"][data-reading-focus]')
  if (text) moveWordDetailFocus(text, key, text)
}
