/** For words that another of the learner's books already covers. */
export const DEDUPE_WORD = '去重'

export function dedupeLabel(text: string): string {
  return `${DEDUPE_WORD} · ${text}`
}

const NAMED_BOOKS = 3

/** The first three by name, of more than that the number: "《A》、《B》、《C》等 5 本". */
export function bookTitleList(names: readonly string[]): string {
  const named = names
    .slice(0, NAMED_BOOKS)
    .map((name) => `《${name}》`)
    .join('、')
  return names.length > NAMED_BOOKS ? `${named}等 ${names.length} 本` : named
}

export function dedupeSummary(names: readonly string[]): string {
  return names.length > 0 ? dedupeLabel(bookTitleList(names)) : DEDUPE_WORD
}
