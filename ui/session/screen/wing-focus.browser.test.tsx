/*
 * Checks in a browser that keys and focus reach the text in front. One frame is drawn with an
 * inert old card, an inert left wing, a live centre and an empty right wing. The steps share that
 * frame, so a scroll position builds on the press before it.
 */
import { expect, it } from 'vitest'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { type FocusedWing, focusWingViewport, scrollWingByKey, stepWingSection } from './wing-focus'

/**
 * A line counts 20 pixels, like the font size, and the viewport is 100 high. So 50 lines make 1000
 * and can scroll by 900, while 5 lines just fit and can't scroll.
 */
const text = (lines: number) => (
  <div data-scroll-view-viewport="" style={{ height: 100, overflow: 'auto', fontSize: 20 }}>
    {/* biome-ignore lint/a11y/useSemanticElements: a field set is for inputs */}
    <div role="group" data-reading-focus="" style={{ height: lines * 20 }}>
      <p data-word-detail-unit="" tabIndex={-1}>
        first
      </p>
      <p data-word-detail-unit="" tabIndex={-1}>
        last
      </p>
    </div>
  </div>
)

/**
 * In document order the viewports are the inert card's, the left wing's, then a short and a long
 * one in the live centre. The short one stands first, so the search has to pass over it to the one
 * that overflows.
 */
function drawFrame(): HTMLElement {
  drawOnPage(
    <main>
      <div inert>
        <div data-slot="canvas-triptych-center-card">{text(50)}</div>
      </div>
      <div data-wing="left" inert>
        {text(50)}
      </div>
      <div data-slot="canvas-triptych-center-card">
        {text(5)}
        {text(50)}
      </div>
      <div data-wing="right" />
    </main>,
  )
  const frame = document.querySelector('main')
  if (!frame) throw new Error('Nothing is drawn')
  return frame
}

it('finds what scrolls in a wing, but not in a hidden one or in the word before', () => {
  const frame = drawFrame()
  // Reads the position of all four viewports, so that a scroll in the wrong one shows up as well.
  const scrolled = () =>
    [...frame.querySelectorAll('[data-scroll-view-viewport]')].map(({ scrollTop }) => Math.round(scrollTop))
  const press = (wing: FocusedWing, key: string) => {
    scrollWingByKey(frame, wing, key)
    return scrolled()
  }
  // 2.5 lines of 20 pixels make 50. A page adds 0.9 of the visible 100, which gives 140, and
  // ArrowUp takes 50 off again. End adds the whole 1000, and the browser stops at 900.
  expect(press('center', 'ArrowDown')).toEqual([0, 0, 0, 50])
  expect(press('center', 'PageDown')).toEqual([0, 0, 0, 140])
  expect(press('center', 'ArrowUp')).toEqual([0, 0, 0, 90])
  expect(press('center', 'End')).toEqual([0, 0, 0, 900])
  expect(press('center', 'Home')).toEqual([0, 0, 0, 0])
  expect(press('left', 'End')).toEqual([0, 0, 0, 0])

  // The left wing is inert and the right one has no viewport, so neither call finds anything to
  // focus.
  expect([focusWingViewport(frame, 'left'), focusWingViewport(frame, 'right')]).toEqual([false, false])
  expect(focusWingViewport(frame, 'center')).toBe(true)
  expect(document.activeElement).toBe(frame.querySelectorAll('[data-scroll-view-viewport]')[3])
  // The step starts from the group itself and not from one of its parts: backwards it enters at
  // the last, forwards at the first.
  stepWingSection(frame, 'center', '[')
  expect(document.activeElement?.textContent).toBe('last')
  stepWingSection(frame, 'center', ']')
  expect(document.activeElement?.textContent).toBe('first')
})
