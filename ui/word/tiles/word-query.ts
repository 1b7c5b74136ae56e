export interface SearchedWord {
  readonly spelling: string
  readonly definition?: string | null | undefined
  readonly pronunciation?: string | null | undefined
}

type WordTest = (word: SearchedWord) => boolean

/** Chinese characters are only found in meanings. */
export function isCjkQuery(text: string): boolean {
  return /[\u4e00-\u9fff]/.test(text)
}

function wordTestFor(searchText: string): WordTest {
  const wanted = searchText.trim().toLowerCase()
  if (wanted === '') return () => true
  if (isCjkQuery(wanted)) return ({ definition }) => contains(definition, wanted)
  // Most words contain any one letter; looking one up starts at its beginning.
  if (/^[a-z]$/.test(wanted)) return ({ spelling }) => spelling.toLowerCase().startsWith(wanted)
  return ({ spelling, pronunciation }) => contains(spelling, wanted) || contains(pronunciation, wanted)
}

const contains = (text: string | null | undefined, wanted: string) =>
  text?.toLowerCase().includes(wanted) ?? false

let lastSearch: { readonly text: string; readonly test: WordTest } | undefined

/** A list asks this of all its words at each key press, so the search text is read only once. */
export function matchesWordQuery(word: SearchedWord, searchText: string): boolean {
  if (lastSearch?.text !== searchText) lastSearch = { text: searchText, test: wordTestFor(searchText) }
  return lastSearch.test(word)
}
