import { createContext, useContext, useLayoutEffect } from 'react'

interface CornerSlots {
  readonly hasCorner: boolean
  /** Tells the scroll view of a corner slot; the answer takes it back. */
  readonly register: () => () => void
}

export const CornerSlotsContext = createContext<CornerSlots | null>(null)

export function useRegisterCorner() {
  const register = useContext(CornerSlotsContext)?.register
  useLayoutEffect(() => register?.(), [register])
}

const fillProps = { 'data-scroll-view-fill': '' }
const noProps = {}

/** For a child that should reach down to the corner action when the content is short. */
export function useScrollViewFillProps(): { readonly 'data-scroll-view-fill'?: string } {
  return useContext(CornerSlotsContext)?.hasCorner ? fillProps : noProps
}
