import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'
import type { PopoverContentProps } from '@/ui/kit/popups/popover'
import { currentRootFontSize } from '@/ui/kit/theme/root-font-size'
import type { MarkupPopoverLayer } from '@/ui/word/links/markup-popover'
import { type Box, type PlacedBeside, placeBesideText } from './place-beside-text'
import { POPUP_EDGE_PX, popoverPadding } from './popup-drag'

export interface PopoverPlacement {
  readonly anchor: PopoverContentProps['anchor']
  readonly side?: PlacedBeside['side']
  readonly align: PlacedBeside['align']
}

/** A popover that comes nearer to what it leaves free is turned over to the other side of its anchor. */
const TURNING_PX = 2
const EDGE = POPUP_EDGE_PX + TURNING_PX

const WIDTH_REM = 24
const heightsRem = { word: 28, root: 26 }

const heightOf = (targetType: MarkupTargetType) =>
  heightsRem[targetType === 'word' ? 'word' : 'root'] * currentRootFontSize()

/** Stays where it was measured, however the page scrolls, but not outside a window that has become smaller. */
function anchorAt({ left, top, right, bottom }: Box): PopoverPlacement['anchor'] {
  return {
    getBoundingClientRect() {
      const within = (value: number, size: number) => Math.min(value, size - EDGE)
      const [x, y] = [within(left, innerWidth), within(top, innerHeight)]
      return new DOMRect(x, y, within(right, innerWidth) - x, within(bottom, innerHeight) - y)
    },
  }
}

/** Stays, too, when the learner moves the panel away, but follows it when another size of the window moves it. */
function anchorAtPanel(panel: Element): PopoverPlacement['anchor'] {
  const box = panel.getBoundingClientRect()
  const size = [innerWidth, innerHeight].join()
  return {
    contextElement: panel,
    getBoundingClientRect: () =>
      size === [innerWidth, innerHeight].join() ? box : panel.getBoundingClientRect(),
  }
}

/** Beside the text around the link, or else below the link. */
function placeOnPage(trigger: Element, targetType: MarkupTargetType): PopoverPlacement {
  const link = trigger.getBoundingClientRect()
  const text = trigger.closest('[data-markup-region="reading-body"]')
  const placed = text && placeBesideText({ link, text: readingBox(text), ...roomFor(targetType) })
  const { anchor, ...beside } = placed ?? { anchor: link, side: 'bottom', align: 'start' }
  return { anchor: anchorAt(anchor), ...beside }
}

/** With the room below it, where other texts follow. */
function readingBox(text: Element): Box {
  const { left, top, right, bottom } = text.getBoundingClientRect()
  const view = text.closest('[data-scroll-view-viewport]')?.getBoundingClientRect()
  return { left, top, right, bottom: Math.max(bottom, view?.bottom ?? bottom) }
}

function roomFor(targetType: MarkupTargetType) {
  const area = {
    left: EDGE,
    top: popoverPadding.top + TURNING_PX,
    right: innerWidth - EDGE,
    bottom: innerHeight - EDGE,
  }
  return {
    area,
    width: Math.min(WIDTH_REM * currentRootFontSize(), area.right - area.left),
    height: Math.min(heightOf(targetType), area.bottom - area.top),
  }
}

/** Beside the first popover, from which the learner came. */
function placeBesidePrimary(trigger: Element, targetType: MarkupTargetType): PopoverPlacement {
  const primary = '[data-markup-popover-layer="primary"]'
  const panel = trigger.closest(primary) ?? [...document.querySelectorAll(primary)].at(-1) ?? trigger
  const isLow = panel.getBoundingClientRect().top + heightOf(targetType) > innerHeight - POPUP_EDGE_PX
  return { anchor: anchorAtPanel(panel), align: isLow ? 'end' : 'start' }
}

export function placeMarkupPopover(
  trigger: Element,
  targetType: MarkupTargetType,
  layer: MarkupPopoverLayer,
): PopoverPlacement {
  return layer === 'page' ? placeOnPage(trigger, targetType) : placeBesidePrimary(trigger, targetType)
}
