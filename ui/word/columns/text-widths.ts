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

/** Measures each text only once. */
export function measuredOnce(measure: MeasureText): MeasureText {
  const widths = new Map<string, number>()
  return (text, sizePx, weight) => {
    const key = `${weight} ${sizePx} ${text}`
    const width = widths.get(key) ?? measure(text, sizePx, weight)
    widths.set(key, width)
    return width
  }
}

/** How much wider a text may be than its letters one by one. */
const KERNING = 1.05

/**
 * The width of the widest text. Measuring 20,000 words takes a third of a second, so the widths of their letters
 * tell first which few of them can be the widest.
 */
export function widestTextWidth(texts: readonly string[], measure: (text: string) => number): number {
  const letterWidths = new Map<string, number>()
  const roughWidth = (text: string) => {
    let sum = 0
    for (const letter of text) {
      let width = letterWidths.get(letter)
      if (width === undefined) {
        width = measure(letter)
        letterWidths.set(letter, width)
      }
      sum += width
    }
    return sum
  }

  let longest = { text: '', width: 0 }
  const roughWidths = new Map<string, number>()
  for (const text of texts) {
    const width = roughWidth(text)
    roughWidths.set(text, width)
    if (width > longest.width) longest = { text, width }
  }
  let widest = measure(longest.text)
  for (const [text, width] of roughWidths) {
    if (width * KERNING > widest) widest = Math.max(widest, measure(text))
  }
  return widest
}
