/** Written as `[[target|display]]`, or `[[target]]` when both are equal. */
export interface MarkupLinkToken {
  /** Ties the token to its record among the text's links. */
  readonly target: string
  readonly display: string
  readonly raw: string
}

const half = String.raw`((?:(?!\[\[|\]\])[^|\n])+)`
const linkToken = new RegExp(String.raw`\[\[${half}(?:\|${half})?\]\]`, 'g')

/** The links written in a text, in their order. */
export function listMarkupLinkTokens(text: string): readonly MarkupLinkToken[] {
  return Array.from(text.matchAll(linkToken), ([raw, target = '', display = target]) => ({
    target,
    display,
    raw,
  }))
}

export function rewriteMarkupLinkTokens(
  text: string,
  replace: (target: string, display: string) => string,
): string {
  return text.replace(linkToken, (_raw, target: string, display: string | undefined) =>
    replace(target, display ?? target),
  )
}

/** The first line of a text, and what follows it. */
export function splitMarkupHead(text: string): { readonly head: string; readonly rest: string } {
  const end = text.indexOf('\n')
  return end < 0 ? { head: text, rest: '' } : { head: text.slice(0, end), rest: text.slice(end + 1) }
}

/** What marks leave of the text that they stand around. */
const marks: readonly (readonly [RegExp, string])[] = [
  [/!\[[^\]]*\]\([^)]*\)/g, ''],
  [/\[([^\]]*)\]\([^)]*\)/g, '$1'],
  [/^ {0,3}(?:#{1,6}|>|[-*+])[ \t]+/gm, ''],
  [/(?<!\\)\*\*(?!\s)(.+?)(?<![\s\\])\*\*/g, '$1'],
  [/(?<!\\)\*(?![\s*])(.+?)(?<![\s\\*])\*/g, '$1'],
  [/(?<![\\\w])(__|_)(?![\s_])(.+?)(?<![\s\\_])\1(?!\w)/g, '$2'],
  [/`+([^`]+)`+/g, '$1'],
  [/\\([!-/:-@[-`{-~])/g, '$1'],
]

/** What a reader sees of a markup text, without its marks. Blanks and line feeds stay as they are. */
export function stripMarkupText(text: string): string {
  const read = rewriteMarkupLinkTokens(text, (_target, display) => display)
  return marks.reduce((plain, [mark, kept]) => plain.replace(mark, kept), read)
}
