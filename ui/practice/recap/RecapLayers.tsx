import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { useKeptFocus } from '@/ui/kit/surfaces/use-kept-focus'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface RecapLayersProps {
  readonly list: ReactNode
  /** Covers the list while there is any. */
  readonly judgment: ReactNode | null
}

/** The list of a recap, which keeps its place while words of it are judged on top. */
export function RecapLayers({ list, judgment }: RecapLayersProps) {
  const isJudging = judgment !== null
  const isFadedOut = useFadedOut(isJudging)
  const listRef = useRef<HTMLDivElement>(null)
  const wasJudging = useRef(false)
  useLayoutEffect(() => {
    if (wasJudging.current && !isJudging) listRef.current?.focus({ preventScroll: true })
    wasJudging.current = isJudging
  }, [isJudging])
  // The words take the place of the button that asked for them once more.
  useKeptFocus(() => listRef.current?.focus({ preventScroll: true }))

  return (
    <div className="grid size-full grid-cols-[minmax(0,1fr)] grid-rows-[minmax(0,1fr)] *:[grid-area:1/1]">
      <div
        ref={listRef}
        tabIndex={-1}
        inert={isJudging}
        // Without a layout the list would forget how far it was scrolled.
        className={mergeClassNames('min-h-0 outline-none', isFadedOut && 'invisible')}
      >
        <FadePresence tier="fast" visible={!isJudging} className="size-full">
          {list}
        </FadePresence>
      </div>
      {isJudging && (
        <FadePresence tier="fast" className="min-h-0">
          {judgment}
        </FadePresence>
      )}
    </div>
  )
}

/** True from the end of a fade on, until what has faded is wanted again. */
function useFadedOut(isFading: boolean): boolean {
  const reducedMotion = usePrefersReducedMotion()
  const [isOver, setIsOver] = useState(false)
  useEffect(() => {
    if (!isFading) return
    const timer = setTimeout(() => setIsOver(true), reducedMotion ? 0 : motionDurationMs('fast'))
    return () => {
      clearTimeout(timer)
      setIsOver(false)
    }
  }, [isFading, reducedMotion])
  return isFading && isOver
}
