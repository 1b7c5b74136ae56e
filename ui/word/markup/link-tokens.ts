// NOT BUILT
export interface MarkupLinkToken {
  /** Ties the token to its record among the text's links. */
  readonly target: string
  readonly display: string
  readonly raw: string
}

/** The links written in a text, in their order. */
export function listMarkupLinkTokens(_text: string): readonly MarkupLinkToken[] {
  return []
}

/** What a reader sees of a markup text, without its marks. */
export function stripMarkupText(text: string): string {
  return text
}
