/**
 * Gives the strips between columns their look, and a short line that follows the pointer along
 * them. The line's classes read the strip's `group/gap` class and its
 * `data-panel-group-direction`, so `GapHint` has to lie inside an element that has both. The
 * handles call `moveGapHint` as the pointer moves; it writes the line's `translate` straight to
 * the DOM, without a React render.
 */
interface PointerPlace {
  readonly currentTarget: EventTarget
  readonly clientX: number
  readonly clientY: number
}

/** The look of a strip between two columns. It holds a `GapHint`. */
export const gapHandleClass = [
  'group/gap relative flex shrink-0 items-center justify-center bg-transparent outline-none select-none focus-visible:ring-2 focus-visible:ring-ring focus-visible:ring-inset',
  'data-[panel-group-direction=horizontal]:h-full data-[panel-group-direction=horizontal]:w-(--app-workspace-gutter)',
  'data-[panel-group-direction=vertical]:h-(--app-workspace-gutter) data-[panel-group-direction=vertical]:w-full',
].join(' ')

/** A short line that shows, near the pointer, that the strip can be dragged. */
export function GapHint() {
  return (
    <span
      data-slot="resizable-gap-hint"
      aria-hidden="true"
      className="pointer-events-none h-20 w-px shrink-0 bg-linear-to-b from-transparent via-foreground to-transparent opacity-0 transition-opacity motion-fade group-hover/gap:opacity-100 group-focus-visible/gap:opacity-100 group-data-resize-handle-active/gap:opacity-100 motion-reduce:transition-none group-data-[panel-group-direction=vertical]/gap:h-px group-data-[panel-group-direction=vertical]/gap:w-20 group-data-[panel-group-direction=vertical]/gap:bg-linear-to-r"
    />
  )
}

/** Centres the strip's hint on the pointer. */
export function moveGapHint({ currentTarget: strip, clientX, clientY }: PointerPlace) {
  if (!(strip instanceof HTMLElement)) return
  const hint = strip.querySelector<HTMLElement>('[data-slot=resizable-gap-hint]')
  if (!hint) return
  const { left, top, width, height } = strip.getBoundingClientRect()
  // Flex layout centres the line, so the shift counts from the strip's middle: with top 100,
  // height 400 and the pointer at 150 it is 150 - 100 - 200 = -150px. The strips of a vertical
  // group lie flat, so there the line moves sideways.
  hint.style.translate =
    strip.dataset.panelGroupDirection === 'vertical'
      ? `${clientX - left - width / 2}px 0`
      : `0 ${clientY - top - height / 2}px`
}
