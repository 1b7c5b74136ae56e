/** How far ink reaches from the point where a text is drawn. */
export interface InkReach {
  readonly left: number
  readonly right: number
  readonly ascent: number
  readonly descent: number
}

/** The box in the page, in CSS pixels, and the pixel ratio of the screen. */
export interface MonumentBox {
  readonly width: number
  readonly height: number
  readonly fontSize: number
  readonly pixelRatio: number
}

/** Where the glyph stands in a picture of its own; everything in pixels of the screen. */
export interface GlyphLayout {
  readonly width: number
  readonly height: number
  readonly fontSize: number
  readonly outlineWidth: number
  readonly x: number
  readonly baseline: number
}

const OUTLINE_WIDTH = 3
const WIDTH_BUDGET = 0.94

/** Centres the ink of the label, drawn smaller where the box is too narrow. None without a box. */
export function layOutGlyph(box: MonumentBox, measure: (fontSize: number) => InkReach): GlyphLayout | null {
  if (box.width <= 1 || box.height <= 1) return null
  const { pixelRatio } = box
  const boxWidth = box.width * pixelRatio
  let fontSize = box.fontSize * pixelRatio
  let ink = measure(fontSize)
  const room = boxWidth * WIDTH_BUDGET
  if (ink.left + ink.right > room) {
    fontSize *= room / (ink.left + ink.right)
    ink = measure(fontSize)
  }
  const outlineWidth = OUTLINE_WIDTH * pixelRatio
  const width = Math.max(1, Math.round(Math.min(ink.left + ink.right + 4 * outlineWidth, boxWidth)))
  const height = Math.max(1, Math.round(box.height * pixelRatio))
  return {
    width,
    height,
    fontSize,
    outlineWidth,
    x: (width + ink.left - ink.right) / 2,
    baseline: (height + ink.ascent - ink.descent) / 2,
  }
}
