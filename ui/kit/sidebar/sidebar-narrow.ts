import { isNarrowWidth, sidebarNarrowBand } from '@/ui/kit/columns/width-band'
import { defaultSidebarWidth } from './sidebar-width'

/** How wide the sidebar is when it is open, also while it is not. */
let openWidth = defaultSidebarWidth

export function rememberOpenSidebarWidth(width: number) {
  openWidth = width
}

/**
 * How wide the page would be beside the open sidebar. Its present width depends on the very
 * answer it would give, so that the sidebar would keep opening and closing.
 */
function probeOpenContentWidth(): number {
  const content = document.querySelector('[data-slot="app-workspace-content"]')
  const gap = document.querySelector('[data-slot="sidebar"][data-size="compact"] [data-slot="sidebar-gap"]')
  if (!content || !gap) return window.innerWidth - openWidth
  return content.getBoundingClientRect().width + gap.getBoundingClientRect().width - openWidth
}

let isNarrow: boolean | null = null

/** True when the answer differs from the one that was given before. */
function recompute(): boolean {
  const wasNarrow = isNarrow
  isNarrow = isNarrowWidth(probeOpenContentWidth(), wasNarrow, sidebarNarrowBand)
  return wasNarrow !== null && wasNarrow !== isNarrow
}

/** Whether the window is too narrow for page and sidebar side by side. */
export const sidebarNarrowStore = {
  getSnapshot(): boolean {
    if (isNarrow === null) recompute()
    return isNarrow === true
  },
  subscribe(listener: () => void): () => void {
    const check = () => {
      if (recompute()) listener()
    }
    const observer = new ResizeObserver(check)
    observer.observe(document.documentElement)
    check()
    return () => observer.disconnect()
  },
}
