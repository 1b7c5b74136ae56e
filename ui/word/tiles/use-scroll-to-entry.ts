import { useEffectEvent, useLayoutEffect } from 'react'
import type { ScrollToItemMode } from '@/ui/kit/surfaces/scroll-to-item'

export interface ScrollRequests {
  /** Brought to the middle. */
  readonly scrollToItemIndex?: number | null | undefined
  readonly onScrollToItemSettled?: (() => void) | undefined
  /** Brought just into view. */
  readonly followItemIndex?: number | null | undefined
  readonly onFollowItemSettled?: (() => void) | undefined
}

type ScrollToEntry = (index: number, mode: ScrollToItemMode) => void

/** Carries out what a list's owner wants to be seen, once its entries can be scrolled to. */
export function useScrollToEntry(requests: ScrollRequests, entryCount: number, scrollTo: ScrollToEntry) {
  const { scrollToItemIndex, onScrollToItemSettled, followItemIndex, onFollowItemSettled } = requests
  const scroll = useEffectEvent((index: number, mode: ScrollToItemMode) => {
    if (index >= 0 && index < entryCount) scrollTo(index, mode)
  })

  useLayoutEffect(() => {
    if (typeof scrollToItemIndex !== 'number') return
    scroll(scrollToItemIndex, 'locate')
    onScrollToItemSettled?.()
  }, [scrollToItemIndex, onScrollToItemSettled])

  useLayoutEffect(() => {
    if (typeof followItemIndex !== 'number') return
    scroll(followItemIndex, 'follow')
    onFollowItemSettled?.()
  }, [followItemIndex, onFollowItemSettled])
}
