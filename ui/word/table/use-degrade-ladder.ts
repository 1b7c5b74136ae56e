import { type RefObject, useEffect, useLayoutEffect, useState } from 'react'
import { flushSync } from 'react-dom'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import {
  type Ladder,
  type LadderColumns,
  probedColumn,
  resizeLadder,
  stepDown,
  unmeasuredLadder,
  withEverything,
} from './degrade-ladder'

interface DegradeLadderInput extends LadderColumns {
  /** As wide as the table, with a `data-column-id` on each cell. */
  readonly headerRef: RefObject<HTMLElement | null>
  /** Changes with the columns and what they ask for: the table then tries again with everything. */
  readonly columnSignature: string
  /** How long the page around takes to fit itself to other columns; the table waits for it. */
  readonly transitionMs: number | undefined
}

/** Gives up columns while they don't fit. Every step is taken before the next paint, so none shows half-way. */
export function useDegradeLadder({
  headerRef,
  columnSignature,
  transitionMs = 0,
  showPhonetic,
  showDefinition,
  wordColumnWidth,
  rootFontSize,
}: DegradeLadderInput): Ladder {
  const [ladder, setLadder] = useState(unmeasuredLadder)
  const [signature, setSignature] = useState(columnSignature)
  const [pause, setPause] = useState<{ readonly ms: number } | null>(null)

  if (signature !== columnSignature) {
    setSignature(columnSignature)
    setLadder(withEverything(ladder))
    setPause(transitionMs > 0 ? { ms: transitionMs } : null)
  } else if (pause && transitionMs === 0) {
    setPause(null)
  }

  useEffect(() => {
    if (!pause) return
    const timer = setTimeout(() => setPause(null), pause.ms)
    return () => clearTimeout(timer)
  }, [pause])

  useLayoutEffect(() => {
    const width = headerRef.current?.offsetWidth ?? 0
    setLadder((before) => resizeLadder(before, width))
  }, [headerRef])

  useElementResize(headerRef, () => {
    const width = headerRef.current?.offsetWidth ?? 0
    if (width === ladder.tableWidth) return
    flushSync(() => setLadder((before) => resizeLadder(before, width)))
  })

  useLayoutEffect(() => {
    if (pause) return
    const columns = { showPhonetic, showDefinition, wordColumnWidth, rootFontSize }
    const columnId = probedColumn(ladder, columns)
    const cell = headerRef.current?.querySelector<HTMLElement>(`[data-column-id="${columnId}"]`)
    if (!cell) return
    const next = stepDown(ladder, columns, cell.offsetWidth)
    setLadder((before) => (before === ladder ? next : before))
  }, [ladder, pause, headerRef, showPhonetic, showDefinition, wordColumnWidth, rootFontSize])

  return ladder
}
