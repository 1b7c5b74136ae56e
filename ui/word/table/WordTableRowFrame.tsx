import { memo, useLayoutEffect, useRef } from 'react'
import { passFocusToViewport } from '@/ui/kit/surfaces/pass-focus-to-viewport'
import type { WordTableRowProps } from './table-row'
import { WordTableRow } from './WordTableRow'
import type { WordTableRowRecord } from './word-table'

interface WordTableRowFrameProps<Row extends WordTableRowRecord> extends WordTableRowProps<Row> {
  /** In px from the start of the list. */
  readonly start: number
  measure(frame: HTMLDivElement | null): void
}

/** The place of a row in the list. */
function Frame<Row extends WordTableRowRecord>({ start, measure, ...row }: WordTableRowFrameProps<Row>) {
  const frameRef = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    const frame = frameRef.current
    measure(frame)
    return () => {
      if (frame) passFocusToViewport(frame)
    }
  }, [measure])

  return (
    <div
      ref={frameRef}
      data-index={row.index}
      className="absolute inset-x-0 top-0"
      style={{ transform: `translateY(${start}px)` }}
    >
      <div>
        <WordTableRow {...row} />
      </div>
    </div>
  )
}

// `memo` forgets that the component is generic.
export const WordTableRowFrame = memo(Frame) as typeof Frame
