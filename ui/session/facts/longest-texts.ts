const FIRST_WIDE_LETTER = 0x2e80

/** In Latin letters; Chinese ones are twice as wide. */
function lengthOf(text: string): number {
  let length = text.length
  for (let index = 0; index < text.length; index += 1) {
    if (text.charCodeAt(index) >= FIRST_WIDE_LETTER) length += 1
  }
  return length
}

/** So many of the texts that the widest one is among them, whatever its letters are. */
export function longestTexts(texts: readonly string[], most: number): readonly string[] {
  if (texts.length <= most) return texts
  return texts
    .map((text) => ({ text, length: lengthOf(text) }))
    .sort((a, b) => b.length - a.length)
    .slice(0, most)
    .map(({ text }) => text)
}
