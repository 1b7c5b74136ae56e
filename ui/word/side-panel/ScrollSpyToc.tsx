import type { TocItem } from './toc-item'

export interface ScrollSpyTocProps {
  readonly items: readonly TocItem[]
  readonly anchorIdPrefix?: string
  readonly findAnchor?: ((itemId: string, viewport: HTMLElement) => HTMLElement | null) | undefined
  /** Makes the section ready to be scrolled to. It is waited for, but not for long. */
  readonly onBeforeNavigate?: ((itemId: string) => void | Promise<void>) | undefined
  readonly label?: string
  /** Nothing is shown while everything fits. */
  readonly overflowOnly?: boolean
}

/** NOT BUILT */
export function ScrollSpyToc({ label }: ScrollSpyTocProps) {
  return <nav aria-label={label} />
}
