/** The font of an element, without its size. */
export interface TextFont {
  readonly family: string
  readonly weight: string
  readonly style: string
  /** As a fraction of the font size. */
  readonly letterSpacing: number
}

export function textFontOf(element: Element): TextFont {
  const { fontFamily, fontWeight, fontStyle, letterSpacing, fontSize } = getComputedStyle(element)
  return {
    family: fontFamily,
    weight: fontWeight,
    style: fontStyle,
    letterSpacing: Number.parseFloat(letterSpacing) / Number.parseFloat(fontSize) || 0,
  }
}

export const fontAtSize = ({ style, weight, family }: TextFont, sizePx: number) =>
  `${style} ${weight} ${sizePx}px ${family}`

let canvas: CanvasRenderingContext2D | null = null

/** How wide the text would be on one line, without laying it out. */
export function measureTextWidth(text: string, font: TextFont, sizePx: number): number {
  canvas ??= document.createElement('canvas').getContext('2d')
  if (!canvas) return Number.NaN
  canvas.font = fontAtSize(font, sizePx)
  canvas.letterSpacing = `${font.letterSpacing * sizePx}px`
  return canvas.measureText(text).width
}
