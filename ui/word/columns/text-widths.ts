import { measureTextWidth, textFontOf } from '@/ui/kit/page/text-width'

/** The width in px of a text in the page's font. */
export type MeasureText = (text: string, sizePx: number, weight: number) => number

/** Where nothing can be measured, a letter takes this part of the font size. */
const ROUGH_LETTER_WIDTH = 0.65

export function createTextMeasurer(): MeasureText {
  const font = textFontOf(document.documentElement)
  return (text, sizePx, weight) => {
    const width = measureTextWidth(text, { ...font, weight: String(weight) }, sizePx)
    return Number.isNaN(width) ? text.length * sizePx * ROUGH_LETTER_WIDTH : width
  }
}

/** How much wider a text may be than its letters one by one. */
const KERNING = 1.05

/**
 * The width of the widest text. Measuring 20,000 words takes a third of a second, so the widths of their letters
 * tell first which few of them can be the widest.
 */
export function widestTextWidth(texts: readonly string[], measure: (text: string) => number): number {
  const letterWidths: number[] = []
  const roughWidth = (text: string) => {
    let sum = 0
    for (let index = 0; index < text.length; index += 1) {
      const code = text.charCodeAt(index)
      sum += letterWidths[code] ??= measure(String.fromCharCode(code))
    }
    return sum
  }

  const roughWidths = texts.map(roughWidth)
  const widestRough = roughWidths.reduce((widest, width) => Math.max(widest, width), 0)
  let widest = measure(texts[roughWidths.indexOf(widestRough)] ?? '')
  texts.forEach((text, index) => {
    if ((roughWidths[index] ?? 0) * KERNING > widest) widest = Math.max(widest, measure(text))
  })
  return widest
}
