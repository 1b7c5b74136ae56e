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
    const observeSizes = () => {
      sizes.disconnect()
      for (const element of [row, ...row.children]) sizes.observe(element)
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
