import { animateMini } from 'motion/react'
import { type ReactNode, type RefObject, useLayoutEffect, useRef } from 'react'
import { prefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition } from '@/ui/kit/motion/transitions'

interface VocabularyListRegionProps {
  readonly ref: RefObject<HTMLElement | null>
  /** By what the list is filtered and ordered. */
  readonly scope: string
  readonly children: ReactNode
}

/** Where the entries stand. Those of another scope fade in. */
export function VocabularyListRegion({ ref, scope, children }: VocabularyListRegionProps) {
  const shownScope = useRef(scope)
  useLayoutEffect(() => {
    if (shownScope.current === scope) return
    shownScope.current = scope
    if (ref.current && !prefersReducedMotion()) {
      animateMini(ref.current, { opacity: [0, 1] }, motionEnterTransition('base'))
    }
  }, [ref, scope])
  return (
    <section ref={ref} aria-label="生词列表" tabIndex={-1} className="h-full focus-visible:outline-none">
      {children}
    </section>
  )
}
