/*
 * Checks the arithmetic behind the monument without a canvas or a graphics context. Most tests
 * hand small made-up inputs to one function and compare numbers. The last one replaces the page's
 * globals to play the frames by hand, and the hook below puts them back.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { startFrames } from './frames'
import { type InkReach, layOutGlyph } from './glyph-layout'
import { countInk, waterLevel } from './ink'
import { parseHslChannels, readPalette } from './palette'
import { flow } from './water'

afterEach(() => {
  vi.unstubAllGlobals()
})

/** A picture whose rows, from the top, hold so many pixels of ink. */
function picture(...rows: number[]): ImageData {
  const width = 4
  const data = new Uint8ClampedArray(width * rows.length * 4)
  for (const [row, inked] of rows.entries()) {
    // Only the opacity is set, the fourth byte of a pixel, because `countInk` reads nothing else.
    for (let x = 0; x < inked; x++) data[(row * width + x) * 4 + 3] = 255
  }
  return { data, width, height: rows.length, colorSpace: 'srgb' }
}

it('raises the water by the ink that it covers, not by the height of the glyph', () => {
  const ink = countInk(picture(2, 2, 0, 0, 0, 4, 4, 4, 4, 4))
  // From the bottom the rows hold 4, 4, 4, 4, 4, 0, 0, 0, 2, 2, together 24. A share of 3/24 fills
  // three quarters of the first of ten rows: 0.075. At 20/24 the water stops at 0.5, under the
  // gap; 22/24 needs one row above it: 0.9.
  const levels = [0, 3 / 24, 12 / 24, 20 / 24, 22 / 24, 1].map((share) => waterLevel(ink, share))
  expect(levels.map((level) => level.toFixed(3))).toEqual([
    '0.000',
    '0.075',
    '0.300',
    '0.500',
    '0.900',
    '1.000',
  ])
  // Without ink there is nothing to weigh, so the share itself is the level.
  expect([waterLevel(countInk(picture(0, 0)), 0.4), waterLevel(null, 0.4)]).toEqual([0.4, 0.4])
})

it('centres the ink in its box, and draws a label smaller that is too wide', () => {
  /** Ink that leans to the right, as wide as five letters. */
  const measure = (size: number): InkReach => ({
    left: size * 2,
    right: size * 3,
    ascent: size * 0.7,
    descent: size * 0.2,
  })
  const box = { width: 800, height: 130, fontSize: 100, pixelRatio: 2 }
  // On the screen the ink is 400 + 600 = 1000 wide, within 94% of 1600. Four outlines of 6 make it
  // 1024, and x is (1024 + 400 - 600) / 2 = 412.
  expect(layOutGlyph(box, measure)).toEqual({
    width: 1024,
    height: 260,
    fontSize: 200,
    outlineWidth: 6,
    x: 412,
    baseline: 180,
  })
  // Now 94% of 800 leaves 752, so the font shrinks from 200 to 150.4, and the width is 752 + 24 =
  // 776.
  const narrow = layOutGlyph({ ...box, width: 400 }, measure)
  expect(narrow).toMatchObject({ width: 776, height: 260 })
  expect((narrow?.fontSize ?? 0) * 5).toBeCloseTo(800 * 0.94)
  expect(layOutGlyph({ ...box, width: 0 }, measure)).toBeNull()
})

it('reads colours as the tokens write them, and mixes no water without all of them', () => {
  const green = [0, 0.5, 0]
  for (const text of ['120 100% 25%', ' hsl(120, 100%, 25%) ', 'HSL(120 100% 25%)', '120 ,100% ,25%']) {
    expect(parseHslChannels(text)).toEqual(green)
  }
  for (const text of [
    '',
    '#008000',
    'rgb(0 128 0)',
    '120 100 25',
    'hsl(120 100% 25% / 0.5)',
    '1.2.3 1% 1%',
  ]) {
    expect(parseHslChannels(text)).toBeNull()
  }
  const read = (name: string) => (name.endsWith('alpha') ? '0.13' : '0 0% 50%')
  expect(readPalette(read)).toMatchObject({ deep: [0.5, 0.5, 0.5], strokeAlpha: 0.13 })
  expect(readPalette((name) => (name === '--monument-crest' ? 'white' : read(name)))).toBeNull()
})

it('lets the water rise gently, and stand where it belongs after a long absence', () => {
  const rising = flow({ level: 0, surge: 1 }, 0.5, 0.3)
  // After 0.3 seconds the level has come about 45% of the way to 0.5.
  expect(rising).toEqual({ level: expect.closeTo(0.2256), surge: expect.closeTo(0.75) })
  // An hour in one step must land on the level, not shoot past it.
  expect(flow(rising, 0.5, 3600)).toEqual({ level: 0.5, surge: 0 })
})

it('draws thirty times a second, and nothing while hidden', () => {
  const page = { hidden: false }
  let follow: FrameRequestCallback = () => {}
  vi.stubGlobal('document', page)
  vi.stubGlobal('requestAnimationFrame', (callback: FrameRequestCallback) => {
    follow = callback
    return 1
  })
  const draw = vi.fn()
  startFrames(draw)
  // Three seconds at 60 frames each, the middle one hidden. Every second frame is drawn, 30 in
  // each visible second.
  for (let frame = 1; frame <= 180; frame++) {
    page.hidden = frame > 60 && frame <= 120
    follow((frame * 1000) / 60)
  }
  expect(draw).toHaveBeenCalledTimes(60)
})
