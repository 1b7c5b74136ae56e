import { useEffect, useMemo, useReducer, useState } from 'react'
import { afterTwoFrames } from '@/ui/kit/motion/after-two-frames'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { createWidthFitChannel } from './create-width-fit-channel'
import type { WidthFit, WidthFitIntent } from './width-fit'
import { widthFitStyle } from './width-fit-style'

interface AppliedWidth {
  readonly width: 'fill' | number
  /** A table asked for it, so that the next change starts from a width that meant something. */
  readonly isReal: boolean
}

function applyIntent(before: AppliedWidth | null, intent: WidthFitIntent): AppliedWidth {
  if (intent === 'pending') return before ?? { width: 0, isReal: false }
  return before?.isReal && before.width === intent ? before : { width: intent, isReal: true }
}

/** For a page that is as wide as the table in it needs. The page takes the style and provides the channel. */
export function useWidthFitChannel(comfortWidthPx: number, maxWidth?: string): WidthFit {
  const [applied, apply] = useReducer(applyIntent, null)
  const [channel] = useState(() => createWidthFitChannel(apply))
  const [hasSettled, setHasSettled] = useState(false)
  const reducedMotion = usePrefersReducedMotion()

  const isReal = applied?.isReal ?? false
  useEffect(() => {
    if (isReal) return afterTwoFrames(() => setHasSettled(true))
  }, [isReal])

  const animated = hasSettled && !reducedMotion
  const width = applied?.width
  return useMemo(
    () => ({
      channel,
      style: width === undefined ? undefined : widthFitStyle(width, { comfortWidthPx, maxWidth }, animated),
      fitted: typeof width === 'number',
      animated,
    }),
    [channel, width, comfortWidthPx, maxWidth, animated],
  )
}
