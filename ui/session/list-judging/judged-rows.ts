import type { Judgment } from '@/shared/contracts/learning/enumerations'

interface ListedRow {
  readonly id: string
}

interface PlacedRow<Row> {
  readonly row: Row
  readonly index: number
}
type PlacedRows<Row> = ReadonlyMap<string, PlacedRow<Row>>

/** What has been judged in a list so far. */
export interface JudgedRows<Row> {
  readonly latestByWordId: ReadonlyMap<string, Judgment>
  /** Sent, with the places that they had then. */
  readonly captured: PlacedRows<Row>
  /** Recorded: they keep their places when the server lists them no longer. */
  readonly retained: PlacedRows<Row>
}

export const noJudgedRows: JudgedRows<never> = {
  latestByWordId: new Map(),
  captured: new Map(),
  retained: new Map(),
}

function placeOf<Row extends ListedRow>(rows: readonly Row[], id: string): PlacedRow<Row> | undefined {
  const index = rows.findIndex((row) => row.id === id)
  const row = rows[index]
  return row && { row, index }
}

export function captureRows<Row extends ListedRow>(
  judged: JudgedRows<Row>,
  wordIds: readonly string[],
  shown: readonly Row[],
): JudgedRows<Row> {
  const ids = new Set(wordIds)
  const places = shown.flatMap((row, index): [string, PlacedRow<Row>][] =>
    ids.has(row.id) ? [[row.id, { row, index }]] : [],
  )
  // The first place counts, should a word be sent again before it was answered.
  return { ...judged, captured: new Map([...places, ...judged.captured]) }
}

interface AnsweredWord {
  readonly wordId: string
  /** Null when it was not recorded. */
  readonly recorded: Judgment | null
}

export function withAnswers<Row extends ListedRow>(
  judged: JudgedRows<Row>,
  answers: readonly AnsweredWord[],
  shown: readonly Row[],
): JudgedRows<Row> {
  const latestByWordId = new Map(judged.latestByWordId)
  const captured = new Map(judged.captured)
  const retained = new Map(judged.retained)
  for (const { wordId, recorded } of answers) {
    // What was sent on an earlier visit and only now arrived has no captured place.
    const place = captured.get(wordId) ?? placeOf(shown, wordId)
    captured.delete(wordId)
    if (!recorded) continue
    latestByWordId.set(wordId, recorded)
    if (place && !retained.has(wordId)) retained.set(wordId, place)
  }
  return { latestByWordId, captured, retained }
}

/** The page's rows, with the judged ones where they were. What the page knows of a row is newer than what was kept. */
export function withRetainedRows<Row extends ListedRow>(
  rows: readonly Row[],
  retained: PlacedRows<Row>,
  retainWithin?: ReadonlySet<string>,
): readonly Row[] {
  const kept = [...retained.values()].filter(({ row }) => retainWithin?.has(row.id) ?? true)
  if (kept.length === 0) return rows
  const keptIds = new Set(kept.map(({ row }) => row.id))
  const listed = new Map(rows.map((row) => [row.id, row]))
  const shown = rows.filter(({ id }) => !keptIds.has(id))
  for (const { row, index } of kept.toSorted((one, other) => one.index - other.index)) {
    shown.splice(index, 0, listed.get(row.id) ?? row)
  }
  return shown
}
