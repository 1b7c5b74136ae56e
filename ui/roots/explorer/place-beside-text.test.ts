/*
 * Checks which of the candidate places placeBesideText chooses for a 384 by 448 popover. Each row
 * gives a window area, a link and the text around it, then the side, alignment and anchor edges
 * expected. The numbers are set so that candidates fall out for lack of room or lose by covering
 * more unread text.
 */
import { expect, it } from 'vitest'
import { type Box, placeBesideText } from './place-beside-text'

const box = (left: number, top: number, right: number, bottom: number): Box => ({ left, top, right, bottom })
const wide = box(10, 40, 1590, 890)
/**
 * A text from 100 to 900 leaves 90 pixels on its left and 114 on its right here, so a popover of
 * 384 fits on neither side.
 */
const small = box(10, 40, 1014, 670)

// Where two places cover equally little, the earlier candidate wins, because the sort is stable.
// In the third row the place above the link covers nothing either, yet the left one comes first.
// In the fifth, right of the link would cover 384 × 448 pixels, the window's right edge only 270 ×
// 448, and its anchor is 1014 + 4 = 1018.
it.each<[string, Box, { link: Box; text: Box }, object | undefined]>([
  [
    'right of a link at the end of its line',
    wide,
    { link: box(700, 100, 780, 120), text: box(200, 60, 784, 890) },
    { side: 'right', align: 'start', anchor: { left: 780, top: 100 } },
  ],
  [
    'right of the text',
    wide,
    { link: box(300, 100, 380, 120), text: box(200, 60, 800, 890) },
    { side: 'right', align: 'start', anchor: { left: 800, top: 100 } },
  ],
  [
    'left of a text at the right edge, and level with a link far down',
    wide,
    { link: box(1500, 800, 1570, 820), text: box(1000, 60, 1590, 890) },
    { side: 'left', align: 'end', anchor: { left: 1000, bottom: 890 } },
  ],
  [
    'above a link with no room beside the text',
    small,
    { link: box(300, 600, 380, 620), text: box(100, 60, 900, 670) },
    { side: 'top', align: 'start', anchor: { left: 300, top: 600 } },
  ],
  [
    'over the end of the lines where all else would cover more',
    small,
    { link: box(300, 100, 380, 120), text: box(100, 60, 900, 670) },
    { side: 'left', align: 'start', anchor: { left: 1018, top: 100 } },
  ],
  ['nowhere beside a link that fills the window', small, { link: small, text: small }, undefined],
])('opens %s', (_name, area, { link, text }, expected) => {
  const placed = placeBesideText({ link, text, area, width: 384, height: 448 })
  // Compares only the edges that a row names; the anchor has four.
  if (expected) expect(placed).toMatchObject(expected)
  else expect(placed).toBeUndefined()
})
