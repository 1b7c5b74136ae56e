/*
 * Measures a label in the font of its box, then draws it on two canvases that are not in the page.
 * `layOutLabel` comes first, and its layout tells `drawMasks` how large the canvases are and where
 * the text stands. Both set the font through the same helper, so what is drawn has the size that
 * was measured. The font has to be loaded before either runs, or a fallback font is measured and
 * drawn.
 */
import { type GlyphLayout, type InkReach, layOutGlyph } from './glyph-layout'
import { countInk, type InkRows } from './ink'

/** The glyph as two pictures, of which only the opacity counts. */
export interface GlyphMasks {
  readonly body: HTMLCanvasElement
  /** The part of its outline that lies outside of it. */
  readonly outline: HTMLCanvasElement
  readonly ink: InkRows
}

function canvasContext(willReadFrequently: boolean): CanvasRenderingContext2D {
  const context = document.createElement('canvas').getContext('2d', { willReadFrequently })
  if (!context) throw new Error('This page cannot draw')
  return context
}

/** The font of the box, in any size. */
function setFont(context: CanvasRenderingContext2D, style: CSSStyleDeclaration, fontSize: number): void {
  // A box at 100px and a wanted size of 200 give 2, so a letter spacing of 4px becomes 8px.
  const scale = fontSize / Number.parseFloat(style.fontSize)
  // The value `normal` is no number and counts as 0.
  const scaled = (spacing: string): string => `${(Number.parseFloat(spacing) || 0) * scale}px`
  context.font = `${style.fontWeight} ${fontSize}px ${style.fontFamily}`
  context.letterSpacing = scaled(style.letterSpacing)
  context.wordSpacing = scaled(style.wordSpacing)
  // The reach to the left and right is measured from this middle, and `x` in the layout relies on
  // it.
  context.textAlign = 'center'
}

export function layOutLabel(label: string, box: HTMLElement, pixelRatio: number): GlyphLayout | null {
  const style = getComputedStyle(box)
  const context = canvasContext(false)
  const measure = (fontSize: number): InkReach => {
    setFont(context, style, fontSize)
    const ink = context.measureText(label)
    return {
      left: ink.actualBoundingBoxLeft,
      right: ink.actualBoundingBoxRight,
      ascent: ink.actualBoundingBoxAscent,
      descent: ink.actualBoundingBoxDescent,
    }
  }
  const { clientWidth: width, clientHeight: height } = box
  return layOutGlyph({ width, height, fontSize: Number.parseFloat(style.fontSize), pixelRatio }, measure)
}

export function drawMasks(label: string, box: HTMLElement, layout: GlyphLayout): GlyphMasks {
  const style = getComputedStyle(box)
  const { width, height, fontSize, outlineWidth, x, baseline } = layout
  const sheet = (isRead: boolean): CanvasRenderingContext2D => {
    const context = canvasContext(isRead)
    // Resizing a canvas resets its context, so the font can only be set afterwards.
    Object.assign(context.canvas, { width, height })
    setFont(context, style, fontSize)
    return context
  }

  const body = sheet(true)
  body.fillText(label, x, baseline)

  const outline = sheet(false)
  // A stroke lies half inside the letter. Of a width of 6, about 3 pixels remain once the fill has
  // been cut out.
  outline.lineWidth = outlineWidth
  outline.lineJoin = 'round'
  outline.strokeText(label, x, baseline)
  outline.globalCompositeOperation = 'destination-out'
  outline.fillText(label, x, baseline)

  const ink = countInk(body.getImageData(0, 0, width, height))
  return { body: body.canvas, outline: outline.canvas, ink }
}
