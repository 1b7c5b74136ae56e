import type { FactsOf } from './list-cells'
import type { ListColumnId, ListColumnPage } from './list-columns'

export interface ColumnPreferences {
  readonly page: ListColumnPage
  readonly visible: readonly ListColumnId[]
  isVisible(id: ListColumnId): boolean
  toggle(id: ListColumnId): 'ok' | 'narrow-limit'
  reveal(ids: readonly ListColumnId[]): void
  reset(): void
}

export function useColumnPreferences(_page: ListColumnPage): ColumnPreferences {
  throw new Error('NOT BUILT')
}

/** Shows the columns without which the words of the list would say too little. */
export function useRevealColumnsForFacts(
  _preferences: ColumnPreferences,
  _ids: readonly string[],
  _factsOf: FactsOf,
): void {
  // NOT BUILT
}
