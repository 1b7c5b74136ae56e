/** A word as previews list it. What the page doesn't know of it is undefined, and read once its row is in sight. */
export interface PreviewWord {
  readonly id: string
  readonly spelling: string
  readonly pronunciation?: string | undefined
  /** Null for a word without a meaning. */
  readonly definition_cn?: string | null | undefined
}

type WordParts = Pick<PreviewWord, 'pronunciation' | 'definition_cn'>

export const lacksBody = ({ pronunciation, definition_cn }: WordParts) =>
  pronunciation === undefined || definition_cn === undefined

/** What a row shows beside the spelling. */
export type PreviewWordBody =
  | { readonly state: 'loading' }
  | { readonly state: 'error'; readonly retry: () => void }
  | { readonly state: 'ready'; readonly phonetic: string; readonly definition: string | null }

/** What the page knows of the word stays; the rest is as it was read. */
export function readyBody(
  { pronunciation, definition_cn }: WordParts,
  fetched: Required<WordParts> | undefined,
): PreviewWordBody {
  return {
    state: 'ready',
    phonetic: pronunciation || fetched?.pronunciation || '',
    definition: (definition_cn === undefined ? fetched?.definition_cn : definition_cn) ?? null,
  }
}
