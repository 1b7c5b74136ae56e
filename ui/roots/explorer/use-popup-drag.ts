import { useLayoutEffect, useMemo } from 'react'
import { subscribeRootFontSize } from '@/ui/kit/theme/root-font-size'
import { createPopupDrag } from './popup-drag'

/** Gives what a press drags the popup with. It returns to its anchor whenever that gives it another place. */
export function usePopupDrag(popup: HTMLElement | null, anchor: unknown) {
  const drag = useMemo(() => popup && createPopupDrag(popup), [popup])
  // biome-ignore lint/correctness/useExhaustiveDependencies: another anchor is another place
  useLayoutEffect(() => {
    if (!drag) return
    const { reset } = drag
    window.addEventListener('resize', reset)
    const unsubscribe = subscribeRootFontSize(reset)
    return () => {
      window.removeEventListener('resize', reset)
      unsubscribe()
      reset()
    }
  }, [drag, anchor])
  return drag?.start
}
