import type { ListFilterDimension, ListFilterExecution, ListViewState } from './list-filters'

export interface ListViewInput<Item, Result> {
  readonly scope: string
  readonly dimensions: readonly ListFilterDimension<Item>[]
  readonly execution: ListFilterExecution<Item, Result>
  readonly onRevealColumns?: ((columns: readonly string[]) => void) | undefined
}

export function useListViewState<Item, Result>(_input: ListViewInput<Item, Result>): ListViewState<Result> {
  throw new Error('NOT BUILT')
}
