export interface SearchedWord {
  readonly spelling: string
  readonly definition?: string | null | undefined
  readonly pronunciation?: string | null | undefined
}

export function isCjkQuery(_text: string): boolean {
  throw new Error('NOT BUILT')
}

export function matchesWordQuery(_word: SearchedWord, _searchText: string): boolean {
  throw new Error('NOT BUILT')
}
