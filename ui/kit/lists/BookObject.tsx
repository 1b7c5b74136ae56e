/*
 * Draws a book from stacked layers: two page edges, then the cover over them with its spine and
 * the caller's content. The layers are positioned absolutely, so neither they nor the content give
 * the root any size; `className` has to.
 */
import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface BookObjectProps {
  /** Gives the book its size. */
  readonly className?: string
  /**
   * Merged after the cover's own classes.
   */
  readonly coverClassName?: string
  readonly children?: ReactNode
}

/**
 * Shared by both page edges, which reach one and two spacing steps past the root's right side, so
 * a parent that clips would cut them off.
 */
const pageEdge = 'absolute rounded-r-sm border border-edge-surface bg-surface-inset'

/** A closed book seen from the front, with what its cover shows. */
export function BookObject({ className, coverClassName, children }: BookObjectProps) {
  return (
    <div data-slot="book-object" className={mergeClassNames('relative', className)}>
      <div aria-hidden="true" className={`${pageEdge} inset-y-2 -right-2 left-3`} />
      <div aria-hidden="true" className={`${pageEdge} inset-y-1 -right-1 left-2`} />
      <div
        data-slot="book-cover"
        className={mergeClassNames(
          'absolute inset-0 overflow-hidden rounded-md border border-edge-surface bg-surface-inset [--sf-surface:var(--surface-inset)]',
          coverClassName,
        )}
      >
        <div aria-hidden="true" className="absolute inset-x-0 top-0 h-px bg-edge-surface" />
        <div aria-hidden="true" className="absolute inset-y-0 left-0 w-2 bg-border" />
        <div aria-hidden="true" className="absolute inset-y-0 left-2 w-px bg-edge-surface" />
        <div className="relative size-full">{children}</div>
      </div>
    </div>
  )
}
