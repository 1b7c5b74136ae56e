/** What was chosen in the filters of one list, by the filter's key. */
export interface ListSelections {
  get(key: string): readonly string[] | undefined
  set(key: string, values: readonly string[]): void
  /** Leaves nothing chosen under these keys. */
  reset(keys: readonly string[]): void
}

export interface ListSessionFilters {
  readonly selections: ListSelections
  readonly searchQuery: string
  setSearchQuery(query: string): void
}

/** Choices that come back on the next visit. */
export function useRememberedSelections(_scope: string): ListSelections {
  throw new Error('NOT BUILT')
}

/** Choices and a search text that end with the list's view. */
export function useListSessionFilters(_scope: string): ListSessionFilters {
  throw new Error('NOT BUILT')
}
