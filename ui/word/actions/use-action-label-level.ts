import { type RefObject, useLayoutEffect, useState } from 'react'
import { flushSync } from 'react-dom'
import { subscribeRootFontSize } from '@/ui/kit/theme/root-font-size'
import { type ActionLabelLevel, fitLabels, forgetFit, fullyLabelled } from './action-labels'
import { measureRow } from './measure-row'

/** How many labels the row has room for. It is never painted too full. */
export function useActionLabelLevel(
  rowRef: RefObject<HTMLElement | null>,
  isFitted: boolean,
): ActionLabelLevel {
  const [fitting, setFitting] = useState(fullyLabelled)

  // Each change is measured in turn before anything is painted, until one holds.
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new fitting is to be measured.
  useLayoutEffect(() => {
    const row = rowRef.current
    if (!row || !isFitted) return
    const measured = measureRow(row)
    setFitting((current) => fitLabels(current, measured))
  }, [rowRef, isFitted, fitting])

  useLayoutEffect(() => {
    const row = rowRef.current
    if (!row || !isFitted) return
    const measure = (isForgetting = false) => {
      const measured = measureRow(row)
      flushSync(() =>
        setFitting((current) => fitLabels(isForgetting ? forgetFit(current) : current, measured)),
      )
    }
    const sizes = new ResizeObserver(() => measure())
    let observed = new Set<Element>()
    // One that is observed already would report its size once more, too late for this frame.
    const observeSizes = () => {
      const present = new Set([row, ...row.children])
      for (const element of observed) if (!present.has(element)) sizes.unobserve(element)
      for (const element of present) if (!observed.has(element)) sizes.observe(element)
      observed = present
    }
    const content = new MutationObserver(() => {
      observeSizes()
      measure()
    })
    observeSizes()
    content.observe(row, {
      childList: true,
      subtree: true,
      characterData: true,
      attributeFilter: ['aria-label'],
    })
    const unsubscribe = subscribeRootFontSize(() => measure(true))
    return () => {
      sizes.disconnect()
      content.disconnect()
      unsubscribe()
    }
  }, [rowRef, isFitted])

  return isFitted ? fitting.level : 0
}
