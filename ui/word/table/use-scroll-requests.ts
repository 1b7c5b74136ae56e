/*
 * Handles two kinds of request. Locating asks the list to scroll and reports at once; following
 * keeps the index in a ref and reports later, when the row is drawn, in sight and the list has
 * come to rest.
 */
import { useLayoutEffect, useRef } from 'react'
import { isInSight, scrollVirtualToIndex } from '@/ui/kit/surfaces/scroll-to-item'
import type { WordTableRowOptions } from './word-table'

interface ScrollRequestsInput
  extends Pick<
    WordTableRowOptions<never>,
    | 'scrollToItemIndex'
    | 'onScrollToItemSettled'
    | 'followItemIndex'
    | 'followRequestKey'
    | 'onFollowItemSettled'
  > {
  readonly rowCount: number
  readonly viewport: HTMLElement | null
  readonly list: Parameters<typeof scrollVirtualToIndex>[0] & { readonly isScrolling: boolean }
  rowElementAt(index: number): HTMLElement | null | undefined
}

/** Brings rows into view on request, and tells when they are there. */
export function useScrollRequests({
  scrollToItemIndex = null,
  onScrollToItemSettled,
  followItemIndex = null,
  followRequestKey = 0,
  onFollowItemSettled,
  rowCount,
  viewport,
  list,
  rowElementAt,
}: ScrollRequestsInput): void {
  const followedRef = useRef<number>(undefined)
  const isRow = (index: number | null): index is number => index !== null && index >= 0 && index < rowCount

  // biome-ignore lint/correctness/useExhaustiveDependencies: `isRow` follows the row count.
  useLayoutEffect(() => {
    // While the index stays set, a changed dependency runs this again, so the caller ends the
    // request by setting it back to null.
    if (scrollToItemIndex === null) return
    if (isRow(scrollToItemIndex)) {
      // Returns without reporting, and tries again once the viewport is there. An index outside
      // the rows needs no viewport and settles at once.
      if (!viewport) return
      scrollVirtualToIndex(list, scrollToItemIndex, 'locate')
    }
    onScrollToItemSettled?.()
  }, [scrollToItemIndex, onScrollToItemSettled, viewport, rowCount, list])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another key asks for the same row again.
  useLayoutEffect(() => {
    followedRef.current = isRow(followItemIndex) ? followItemIndex : undefined
    if (viewport && isRow(followItemIndex)) scrollVirtualToIndex(list, followItemIndex, 'follow')
  }, [followItemIndex, followRequestKey, viewport, rowCount, list])

  // Has no dependencies because scrolling and newly drawn rows show up as renders. It stands after
  // the effect that sets the ref, so a row already in sight can settle in the same commit.
  useLayoutEffect(() => {
    const index = followedRef.current
    if (index === undefined || !viewport || list.isScrolling) return
    const row = rowElementAt(index)
    if (!row || !isInSight(row, viewport)) return
    // Cleared before the callback, so one request is reported once.
    followedRef.current = undefined
    onFollowItemSettled?.(row)
  })
}
