/** The columns of word lists, in the order in which every list shows them. */
export const LIST_COLUMN_IDS = [
  'phonetic',
  'definition',
  'marks',
  'sourceDay',
  'round',
  'missCount',
  'frequency',
  'wordCount',
  'learned',
  'status',
  'schedule',
] as const

export type ListColumnId = (typeof LIST_COLUMN_IDS)[number]

export type ColumnAlign = 'start' | 'center' | 'end'

export interface ListColumn {
  readonly label: string
  readonly align: ColumnAlign
  readonly group: 'text' | 'info'
  /** Stands before the cell's text where no header names it. */
  readonly inlineLabel?: string
}

/** Which columns a list can show. */
export interface ListColumnPage {
  /** The list, as its remembered settings know it. */
  readonly scope: string
  readonly available: readonly ListColumnId[]
  readonly defaults: readonly ListColumnId[]
  /** There is room for two info columns at most. */
  readonly narrow?: boolean
}

export type ColumnToggle =
  | { readonly ok: true; readonly next: readonly ListColumnId[] }
  | { readonly ok: false; readonly reason: 'narrow-limit' }

export interface InfoColumnLayout {
  readonly first: ListColumnId | undefined
  readonly second: ListColumnId | undefined
  readonly singleLine: boolean
}

export const listColumns = {} as Readonly<Record<ListColumnId, ListColumn>> // NOT BUILT

export function isInfoColumn(_id: ListColumnId): boolean {
  throw new Error('NOT BUILT')
}

export function listColumnAlign(_id: ListColumnId): ColumnAlign {
  throw new Error('NOT BUILT')
}

export function orderListColumns(
  _ids: readonly ListColumnId[],
  _available: readonly ListColumnId[],
): readonly ListColumnId[] {
  throw new Error('NOT BUILT')
}

export function visibleListColumns(
  _page: ListColumnPage,
  _chosen: readonly ListColumnId[] | null | undefined,
): readonly ListColumnId[] {
  throw new Error('NOT BUILT')
}

export function toggleListColumn(
  _page: ListColumnPage,
  _current: readonly ListColumnId[],
  _id: ListColumnId,
): ColumnToggle {
  throw new Error('NOT BUILT')
}

export function revealListColumns(
  _page: ListColumnPage,
  _current: readonly ListColumnId[],
  _ids: readonly ListColumnId[],
): readonly ListColumnId[] {
  throw new Error('NOT BUILT')
}

export function infoColumnLayout(_visible: readonly ListColumnId[]): InfoColumnLayout {
  throw new Error('NOT BUILT')
}

export function parseListColumns(_stored: unknown): readonly ListColumnId[] | undefined {
  throw new Error('NOT BUILT')
}
