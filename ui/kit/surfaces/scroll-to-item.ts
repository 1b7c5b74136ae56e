import { preferredScrollBehavior } from '@/ui/kit/motion/reduced-motion'

/** `locate` brings an item to the middle, `follow` just into view. */
export type ScrollToItemMode = 'locate' | 'follow'

interface VirtualList {
  scrollToIndex(
    index: number,
    options: { readonly align: 'center' | 'auto'; readonly behavior: 'auto' | 'smooth' },
  ): void
}

export function scrollVirtualToIndex(list: VirtualList, index: number, mode: ScrollToItemMode): void {
  list.scrollToIndex(
    index,
    mode === 'locate'
      ? { align: 'center', behavior: preferredScrollBehavior() }
      : { align: 'auto', behavior: 'auto' },
  )
}

export function scrollElementIntoView(element: Element, mode: ScrollToItemMode): void {
  element.scrollIntoView(
    mode === 'locate' ? { block: 'center', behavior: preferredScrollBehavior() } : { block: 'nearest' },
  )
}

/** Whether any of it can be seen; in a hidden list, everything counts as seen. */
export function isInSight(item: Element, viewport: Element): boolean {
  const { top, bottom } = item.getBoundingClientRect()
  const sight = viewport.getBoundingClientRect()
  return sight.height === 0 || (bottom > sight.top && top < sight.bottom)
}
