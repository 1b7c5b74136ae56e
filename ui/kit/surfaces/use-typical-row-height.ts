import { useRef } from 'react'

interface VirtualList {
  measure(options: { readonly keepMeasured: boolean }): void
}

/**
 * The height that a virtual list expects of rows it has yet to draw: a guess, until a typical row has been measured.
 * What was measured holds for one layout.
 */
export function useTypicalRowHeight(guess: number, layoutKey = '') {
  const typical = useRef<{ readonly layoutKey: string; readonly height: number }>(undefined)
  const measured = () => (typical.current?.layoutKey === layoutKey ? typical.current.height : undefined)
  const estimate = () => measured() ?? guess
  return {
    estimate,
    isMeasured: () => measured() !== undefined,
    /** Rows that the list has measured itself keep their height. */
    learn(height: number, list: VirtualList) {
      const isNew = height !== estimate()
      typical.current = { layoutKey, height }
      if (isNew) list.measure({ keepMeasured: true })
    },
  }
}
