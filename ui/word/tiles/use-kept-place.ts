import { useLayoutEffect, useRef } from 'react'

interface ScrolledRows {
  readonly range: { readonly startIndex: number; readonly endIndex: number } | null
  readonly isScrolling: boolean
  scrollToIndex(index: number, options: { readonly align: 'start' | 'center' }): void
}

interface Place {
  readonly index: number
  /** A word that was asked for lies anywhere in sight, any other at the top. */
  readonly isAskedFor: boolean
  readonly journey: 'asked' | 'moving' | 'over'
}

/** Where the learner is in a wall of tiles: in more or fewer columns, it still shows the same words. */
export function useKeptPlace(rows: ScrolledRows, columnCount: number) {
  const place = useRef<Place>({ index: 0, isAskedFor: false, journey: 'over' })
  const drawnColumnCount = useRef(columnCount)

  useLayoutEffect(() => {
    const { index, isAskedFor, journey } = place.current
    const row = Math.floor(index / columnCount)
    if (drawnColumnCount.current !== columnCount) {
      drawnColumnCount.current = columnCount
      place.current = { index, isAskedFor, journey: 'asked' }
      rows.scrollToIndex(row, { align: isAskedFor ? 'center' : 'start' })
      return
    }
    if (!rows.range) return
    const { startIndex, endIndex } = rows.range
    if (row >= startIndex && row <= (isAskedFor ? endIndex : startIndex)) {
      place.current = { index, isAskedFor, journey: 'over' }
    } else if (journey === 'asked' || (journey === 'moving' && rows.isScrolling)) {
      place.current = { index, isAskedFor, journey: rows.isScrolling ? 'moving' : 'asked' }
    } else {
      place.current = { index: startIndex * columnCount, isAskedFor: false, journey: 'over' }
    }
  })

  return (index: number) => {
    place.current = { index, isAskedFor: true, journey: 'asked' }
  }
}
