/** The word as it is typed; capital letters need no Shift. */
export function spellingTarget(word: string): string {
  return word
    .normalize('NFKC')
    .trim()
    .replace(/[A-Z]/g, (letter) => letter.toLowerCase())
}

/** The characters that keys produce. */
export const isKey = (character: string) => /^[a-z'-]$/.test(character)

/** The character that a key stands for; null when it is none of a word's. */
export function keyOf(text: string): string | null {
  const key = text.normalize('NFKC').toLowerCase()
  return isKey(key) ? key : null
}

/** What no key produces, like the blank of a phrase or an é, lands by itself as soon as it is reached. */
export function landed(target: string, committed: string): string {
  const [reached = ''] = /^[^a-z'-]*/.exec(target.slice(committed.length)) ?? []
  return committed + reached
}

/** Takes back the last letter typed, and what landed by itself behind it. */
export function withoutLastLetter(target: string, committed: string): string {
  return landed(target, committed.replace(/[a-z'-]?[^a-z'-]*$/, ''))
}

/** Whether the key is meant for what has just landed by itself: the e for an é, the apostrophe for a ’. */
export function repeatsLanded(committed: string, key: string): boolean {
  const [last = ''] = /[^a-z'-]*$/.exec(committed) ?? []
  const plain = last
    .normalize('NFD')
    .replace(/[‘’]/g, "'")
    .replace(/\p{Dash}/gu, '-')
  return plain.toLowerCase().includes(key)
}
