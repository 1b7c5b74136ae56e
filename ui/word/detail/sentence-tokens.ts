export interface SentenceToken {
  /** Its place among the tokens of the sentence. */
  readonly index: number
  readonly start: number
  /** Exclusive. */
  readonly end: number
  readonly text: string
}

/** The server counts in the same way: of a word that is looked up, only the index is sent. */
const tokenPattern = /[A-Za-z]+(?:'[A-Za-z]+)?/g

export function tokenizeSentence(text: string): readonly SentenceToken[] {
  return [...text.matchAll(tokenPattern)].map((match, index) => ({
    index,
    start: match.index,
    end: match.index + match[0].length,
    text: match[0],
  }))
}
