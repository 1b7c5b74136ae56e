import { useLayoutEffect, useRef } from 'react'

interface ScrolledRows {
  readonly range: { readonly startIndex: number; readonly endIndex: number } | null
  readonly isScrolling: boolean
  readonly scrollOffset: number | null
  getVirtualItems(): readonly { readonly index: number; readonly start: number }[]
  scrollToIndex(index: number, options: { readonly align: 'start' | 'center' }): void
}

interface Place {
  readonly index: number
  /** A word that was asked for lies anywhere in sight, any other at the top. */
  readonly isAskedFor: boolean
  readonly journey: 'asked' | 'moving' | 'over'
}

/** Where the learner is in a list: in more or fewer columns, or a larger font, it still shows the same words. */
export function useKeptPlace(rows: ScrolledRows, columnCount: number, layoutKey: string) {
  const place = useRef<Place>({ index: 0, isAskedFor: false, journey: 'over' })
  const drawnLayoutKey = useRef(layoutKey)

  useLayoutEffect(() => {
    const { index, isAskedFor, journey } = place.current
    const row = Math.floor(index / columnCount)
    if (drawnLayoutKey.current !== layoutKey) {
      drawnLayoutKey.current = layoutKey
      place.current = { index, isAskedFor, journey: 'asked' }
      rows.scrollToIndex(row, { align: isAskedFor ? 'center' : 'start' })
      return
    }
    if (!rows.range) return
    const { startIndex, endIndex } = rows.range
    const topRow = firstWholeRow(rows) ?? startIndex
    if (isAskedFor ? row >= startIndex && row <= endIndex : row === topRow) {
      place.current = { index, isAskedFor, journey: 'over' }
    } else if (journey === 'asked' || (journey === 'moving' && rows.isScrolling)) {
      place.current = { index, isAskedFor, journey: rows.isScrolling ? 'moving' : 'asked' }
    } else {
      place.current = { index: topRow * columnCount, isAskedFor: false, journey: 'over' }
    }
  })

  return (index: number) => {
    place.current = { index, isAskedFor: true, journey: 'asked' }
  }
}

/** The one before it may still show at the edge. */
function firstWholeRow(rows: ScrolledRows): number | undefined {
  const top = (rows.scrollOffset ?? 0) - 1
  return rows.getVirtualItems().find(({ start }) => start >= top)?.index
}
