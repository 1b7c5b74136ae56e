/** How a row gets from where it was to where it now stands. */
export interface RowMove {
  /** Where it comes from, in px below its place. */
  readonly y: number
  /** `cell` when the order changed, `disclose` when a row was opened or closed. */
  readonly transition: 'cell' | 'disclose'
  /** Another order brought it into sight: it fades in. */
  readonly enter: boolean
  /** Something above it closed. */
  readonly closing: boolean
}

export interface DrawnRow {
  readonly id: string
  /** In px from the start of the list. */
  readonly start: number
  readonly isExpanded: boolean
}

type RowOrder = readonly { readonly id: string }[]

/** What one layout of the rows leaves for the next one to compare with. */
export interface RowsLayout {
  readonly order: RowOrder
  readonly rows: ReadonlyMap<string, DrawnRow>
  /** A row was opened or closed, and nothing has moved for it yet. */
  readonly hasDisclosed: boolean
}

/** Undefined: moves that run go on. None at all: they end. */
export type RowMoves = ReadonlyMap<string, RowMove> | undefined

const LEAST_MOVE_PX = 0.5
const noMoves: ReadonlyMap<string, RowMove> = new Map()

/** The rows to move now that they are laid out anew. */
export function rowMovesBetween(
  before: RowsLayout | undefined,
  order: RowOrder,
  drawn: readonly DrawnRow[],
  reducedMotion: boolean,
): { readonly moves: RowMoves; readonly layout: RowsLayout } {
  const rows = new Map(drawn.map((row) => [row.id, row]))
  const known = before?.rows ?? new Map<string, DrawnRow>()
  const isReordered = before !== undefined && !startsWith(order, before.order)
  const hasDisclosed =
    before?.hasDisclosed === true ||
    drawn.some(({ id, isExpanded }) => (known.get(id)?.isExpanded ?? isExpanded) !== isExpanded)
  const hasMoved = drawn.some((row) => Math.abs(offsetFrom(known, row)) > LEAST_MOVE_PX)

  if (!isReordered && !(hasMoved && hasDisclosed)) {
    return { moves: undefined, layout: { order, rows, hasDisclosed } }
  }
  const layout = { order, rows, hasDisclosed: false }
  if (reducedMotion || known.size === 0) return { moves: noMoves, layout }

  const moves = new Map<string, RowMove>()
  for (const row of drawn) {
    const y = offsetFrom(known, row)
    if (Math.abs(y) > LEAST_MOVE_PX) {
      const closing = !isReordered && y > 0
      moves.set(row.id, { y, transition: isReordered ? 'cell' : 'disclose', enter: false, closing })
    } else if (isReordered && !known.has(row.id)) {
      moves.set(row.id, { y: 0, transition: 'cell', enter: true, closing: false })
    }
  }
  return { moves: moves.size > 0 ? moves : undefined, layout }
}

function offsetFrom(known: RowsLayout['rows'], { id, start }: DrawnRow): number {
  return (known.get(id)?.start ?? start) - start
}

/** Whether the order is the earlier one, with or without more rows at its end. */
function startsWith(order: RowOrder, earlier: RowOrder): boolean {
  if (order === earlier) return true
  return earlier.length <= order.length && earlier.every(({ id }, index) => order[index]?.id === id)
}
