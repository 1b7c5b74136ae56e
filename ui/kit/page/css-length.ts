const LENGTH = /^(-?(?:\d+(?:\.\d*)?|\.\d+))(px|rem|em)?$/

const fontSizeOf = (element: Element) => Number.parseFloat(getComputedStyle(element).fontSize)

/** A length of the style sheet in px, as it is on the element; NaN for a text that is none. */
export function parseCssLengthPx(text: string, element: Element): number {
  const [, digits, unit] = LENGTH.exec(text.trim()) ?? []
  const number = Number(digits)
  if (unit === 'px') return number
  if (unit === 'rem') return number * fontSizeOf(document.documentElement)
  if (unit === 'em') return number * fontSizeOf(element)
  return number === 0 ? 0 : Number.NaN
}
