import type { PopoverContentProps } from '@/ui/kit/popups/popover'

type Padding = Extract<PopoverContentProps['collisionPadding'], object>

/** Where a note opens. */
export interface NotePlacement {
  readonly anchor: Element
  readonly side: 'right' | 'bottom'
  readonly align: 'start' | 'center'
  readonly sideOffset?: number
  readonly collisionPadding?: Padding
  /** In pixels. */
  readonly width?: number
  readonly maxWidth?: number
}

const GAP = 4

/** What else the place of a note depends on. */
export interface NoteSurroundings {
  /** Of the popover that the title stands in. */
  readonly header: Element | null
  /** The note stays within it. */
  readonly container: Element | null
  /** The note must not cover it. */
  readonly avoid: Element | null
}

export function findNoteSurroundings(anchor: Element): NoteSurroundings {
  const header =
    anchor.closest('[data-markup-popover-layer]')?.querySelector('[data-markup-popover-header]') ?? null
  const card = anchor.closest('h1')?.closest('[data-testid="learn-detail-canvas-layout"]')
  if (!card) return { header, container: anchor.closest('[data-scroll-view-layer-host]'), avoid: null }
  const entry = card.querySelector('[data-note-entry]')
  return { header, container: null, avoid: entry?.closest('[data-slot="word-action-bar"]') ?? null }
}

/** To the right of the title; below it where there is no room, or where the note would cover the word's buttons. */
export function placeNote(
  anchor: Element,
  popup: HTMLElement,
  { header, container, avoid }: NoteSurroundings,
): NotePlacement {
  if (header) {
    const { width } = header.getBoundingClientRect()
    return { anchor: header, side: 'bottom', align: 'start', sideOffset: 0, width }
  }
  const title = anchor.getBoundingClientRect()
  const bounds = (container ?? document.documentElement).getBoundingClientRect()
  const { width, height } = naturalSize(popup)
  const left = title.right + GAP
  const covered = avoid?.getBoundingClientRect()
  const covers =
    covered !== undefined &&
    left < covered.right &&
    left + width > covered.left &&
    title.top < covered.bottom &&
    title.top + height > covered.top
  const fitsBeside = left + width <= bounds.right - GAP && !covers
  const leastWidth = Number.parseFloat(getComputedStyle(popup).minWidth) || 0
  // Out of a column that is narrower than any note, the note reaches a little.
  const reach = Math.max(0, leastWidth + 2 * GAP - bounds.width)
  return {
    anchor,
    ...(fitsBeside
      ? ({ side: 'right', align: 'start' } as const)
      : ({ side: 'bottom', align: 'center' } as const)),
    collisionPadding: {
      top: Math.max(GAP, bounds.top + GAP),
      right: Math.max(GAP, window.innerWidth - bounds.right + GAP - reach),
      bottom: Math.max(GAP, window.innerHeight - bounds.bottom + GAP),
      left: Math.max(GAP, bounds.left + GAP - reach),
    },
    ...(container && { maxWidth: bounds.width }),
  }
}

/** Its size when nothing holds back its width. */
function naturalSize(popup: HTMLElement) {
  const { maxWidth } = popup.style
  popup.style.maxWidth = 'none'
  const { offsetWidth: width, offsetHeight: height } = popup
  popup.style.maxWidth = maxWidth
  return { width, height }
}
