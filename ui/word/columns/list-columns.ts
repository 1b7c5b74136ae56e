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

export const listColumns: Readonly<Record<ListColumnId, ListColumn>> = {
  phonetic: { label: '音标', align: 'start', group: 'text' },
  definition: { label: '释义', align: 'start', group: 'text' },
  marks: { label: '标记', align: 'center', group: 'info' },
  sourceDay: { label: '来源 Day', align: 'end', group: 'info' },
  round: { label: '轮次', align: 'end', group: 'info' },
  missCount: { label: '不认识次数', align: 'end', group: 'info', inlineLabel: '不认识' },
  frequency: { label: '词频', align: 'end', group: 'info', inlineLabel: '词频' },
  wordCount: { label: '词数', align: 'end', group: 'info' },
  learned: { label: '已学', align: 'center', group: 'info' },
  status: { label: '状态', align: 'center', group: 'info' },
  schedule: { label: '排期', align: 'end', group: 'info' },
}

const NARROW_INFO_COLUMNS = 2

export function isInfoColumn(id: ListColumnId): boolean {
  return listColumns[id].group === 'info'
}

export function listColumnAlign(id: ListColumnId): ColumnAlign {
  return isInfoColumn(id) ? listColumns[id].align : 'end'
}

export function orderListColumns(
  ids: readonly ListColumnId[],
  available: readonly ListColumnId[],
): readonly ListColumnId[] {
  return LIST_COLUMN_IDS.filter((id) => ids.includes(id) && available.includes(id))
}

export function visibleListColumns(
  page: ListColumnPage,
  chosen: readonly ListColumnId[] | null | undefined,
): readonly ListColumnId[] {
  const columns = orderListColumns(chosen ?? page.defaults, page.available)
  if (!page.narrow) return columns
  const shownInfo = columns.filter(isInfoColumn).slice(0, NARROW_INFO_COLUMNS)
  return columns.filter((id) => !isInfoColumn(id) || shownInfo.includes(id))
}

/** Shows a hidden column or hides a shown one. */
export function toggleListColumn(
  page: ListColumnPage,
  current: readonly ListColumnId[],
  id: ListColumnId,
): ColumnToggle {
  if (!page.available.includes(id)) return { ok: true, next: current }
  if (current.includes(id)) return { ok: true, next: current.filter((shown) => shown !== id) }
  const isFull = page.narrow === true && current.filter(isInfoColumn).length >= NARROW_INFO_COLUMNS
  if (isFull && isInfoColumn(id)) return { ok: false, reason: 'narrow-limit' }
  return { ok: true, next: orderListColumns([...current, id], page.available) }
}

/** Shows columns that are needed now; in a narrow list each takes the place of the last info column. */
export function revealListColumns(
  page: ListColumnPage,
  current: readonly ListColumnId[],
  ids: readonly ListColumnId[],
): readonly ListColumnId[] {
  return ids.reduce((shown, id) => {
    if (shown.includes(id)) return shown
    const toggled = toggleListColumn(page, shown, id)
    if (toggled.ok) return toggled.next
    const last = shown.findLast(isInfoColumn)
    return orderListColumns([...shown.filter((column) => column !== last), id], page.available)
  }, current)
}

/** Where the info cells stand in a row without a header. */
export function infoColumnLayout(visible: readonly ListColumnId[]): InfoColumnLayout {
  const [first, second] = visible.filter(isInfoColumn)
  return { first, second, singleLine: !visible.includes('definition') }
}

/** Undefined for a choice that names a column which doesn't exist. */
export function parseListColumns(stored: unknown): readonly ListColumnId[] | undefined {
  return Array.isArray(stored) && stored.every(isListColumnId) ? stored : undefined
}

function isListColumnId(value: unknown): value is ListColumnId {
  return LIST_COLUMN_IDS.some((id) => id === value)
}
