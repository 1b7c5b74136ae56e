import type { ReactNode } from 'react'
import type { FactsOf } from './list-cells'
import type { ColumnAlign, ListColumnId } from './list-columns'

interface ListedWord {
  readonly id: string
}

/** A narrow column of a word table beside the word and its meaning. */
export interface InfoColumn<Row = ListedWord> {
  readonly id: string
  readonly header: string
  readonly align?: ColumnAlign
  readonly widthPx: number
  render(row: Row): ReactNode
}

export interface InfoColumnsInput {
  readonly visible: readonly ListColumnId[]
  readonly ids: readonly string[]
  readonly factsOf: FactsOf
  readonly layout?: 'table' | 'narrow'
}

export interface InfoColumnsView {
  readonly showPhonetic: boolean
  readonly showDefinition: boolean
  readonly infoColumns: readonly InfoColumn[]
  isDimmed(id: string): boolean
  /** For a tile's corner. */
  gridCorner(id: string): ReactNode
  /** For a tile's last line. */
  gridBand(id: string, actions?: ReactNode): ReactNode
  narrowSlots(id: string): { readonly first?: ReactNode; readonly second?: ReactNode }
}

export function useInfoColumns(_input: InfoColumnsInput): InfoColumnsView {
  throw new Error('NOT BUILT')
}
