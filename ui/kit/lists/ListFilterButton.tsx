import type { ListViewState } from './list-filters'

export interface ListFilterButtonProps {
  readonly view: Pick<ListViewState<unknown>, 'dimensions' | 'activeCount' | 'clearFilters'>
  readonly triggerLabel?: string
  readonly clearLabel?: string
  readonly overlayOwner?: string
  readonly open?: boolean
  readonly onOpenChange?: (open: boolean) => void
}

export function ListFilterButton(_props: ListFilterButtonProps) {
  return null // NOT BUILT
}
