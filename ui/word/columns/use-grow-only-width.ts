import { useState } from 'react'

interface GrownWidths<Key> {
  readonly rootFontSizePx: number
  readonly widths: ReadonlyMap<Key, number>
}

/** The same widths as before while none has grown. */
function growWidths<Key>(
  before: GrownWidths<Key>,
  widths: ReadonlyMap<Key, number>,
  rootFontSizePx: number,
): GrownWidths<Key> {
  if (before.rootFontSizePx !== rootFontSizePx) return { rootFontSizePx, widths }
  const grown = [...widths].filter(([key, width]) => width > (before.widths.get(key) ?? -1))
  return grown.length === 0 ? before : { rootFontSizePx, widths: new Map([...before.widths, ...grown]) }
}

/** The largest width so far under each key, forgotten when the font size changes. */
export function useGrowOnlyWidths<Key>(
  widths: ReadonlyMap<Key, number>,
  rootFontSizePx: number,
): ReadonlyMap<Key, number> {
  const [before, setGrown] = useState({ rootFontSizePx, widths })
  const grown = growWidths(before, widths, rootFontSizePx)
  if (grown !== before) setGrown(grown)
  return grown.widths
}

/** The largest width so far, forgotten when the font size changes. */
export function useGrowOnlyWidth(width: number, rootFontSizePx: number): number {
  return useGrowOnlyWidths(new Map([['', width]]), rootFontSizePx).get('') ?? width
}
