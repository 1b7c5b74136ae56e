import { useMemo, useRef } from 'react'
import { getHomeReturnFocus } from '@/ui/word/keys/word-capabilities'

/** Hands the focus of a closing menu back to the word beside which it was opened. */
export function useMenuFocusReturn() {
  const returnFocus = useRef((): boolean => false)
  return useMemo(
    () => ({
      captureOnTrigger({ target }: { readonly target: EventTarget | null }): void {
        returnFocus.current = getHomeReturnFocus(target instanceof Element ? target : null)
      },
      /** For the menu: whether it has to see to the focus itself. */
      finalFocus: (): boolean => !returnFocus.current(),
    }),
    [],
  )
}
