import type { ReactNode } from 'react'

export interface ListFilterOption {
  readonly value: string
  readonly label: string
}

export type ListFilterValue = string | number | boolean

/** Fields of the request for a list that the server filters. */
export type ListQueryFields = Readonly<Record<string, ListFilterValue>>

/** One of the things by which a list can be filtered. */
export interface ListFilterDimension<Item = never> {
  /** Its choice is kept under this name. */
  readonly key: string
  readonly label: string
  readonly icon?: ReactNode
  /** Without them the options are the values that the items have. */
  readonly options?: readonly ListFilterOption[]
  readonly optionLabel?: (value: string) => string
  readonly select?: 'single' | 'multiple'
  readonly memory?: 'remembered' | 'session'
  readonly availableWhen?: (options: readonly ListFilterOption[]) => boolean
  /** The column to show once the learner filters by this. */
  readonly revealsColumn?: string
  readonly toQuery?: (values: readonly string[]) => ListQueryFields
  readonly of?: (item: Item) => ListFilterValue | readonly ListFilterValue[] | null | undefined
  readonly optionsNote?: string
  readonly optionsDisabled?: boolean
  readonly optionsAriaLabel?: string
}

export interface ListFilterSelection<Item = never> {
  readonly dimension: ListFilterDimension<Item>
  readonly values: readonly string[]
}

/** How many items an option would leave; the empty value stands for all. Undefined where nothing was counted. */
export type ListHitCount = (dimensionKey: string, value: string) => number | undefined

/** Who filters a list, and how: the page itself, or the server. */
export interface ListFilterExecution<Item, Result> {
  /** The values that the items have for it. May stop looking once there are `enough` different ones. */
  deriveOptionValues(dimension: ListFilterDimension<Item>, enough?: number): readonly string[] | undefined
  run(selections: readonly ListFilterSelection<Item>[], searchText: string): Result
  countHits?(
    dimensions: readonly ListFilterDimension<Item>[],
    selections: readonly ListFilterSelection<Item>[],
    searchText: string,
  ): ListHitCount
  readonly hitCountOf?: ListHitCount | undefined
  /** What it was made from. While these are the same, so is what it does. */
  readonly deps: readonly unknown[]
}

/** A filter as the menu shows it. */
export interface ListFilterDimensionView {
  readonly key: string
  readonly label: string
  readonly icon?: ReactNode
  readonly select: 'single' | 'multiple'
  readonly options: readonly ListFilterOption[]
  readonly values: readonly string[]
  readonly valueLabel: string | undefined
  setValues(values: readonly string[]): void
  toggle(value: string): void
  readonly hitCountOf?: ((value: string) => number | undefined) | undefined
  readonly optionsDisabled: boolean
  readonly optionsAriaLabel?: string | undefined
  readonly optionsNote?: string | undefined
}

export interface ListViewState<Result> {
  readonly result: Result
  readonly dimensions: readonly ListFilterDimensionView[]
  readonly activeCount: number
  readonly hasActiveFilters: boolean
  clearFilters(): void
  /** Filters by this alone, without touching what is remembered. */
  overrideFilter(key: string, values: readonly string[]): void
  readonly searchQuery: string
  setSearchQuery(query: string): void
  /** The trimmed search text that the result belongs to. */
  readonly deferredSearchQuery: string
}
