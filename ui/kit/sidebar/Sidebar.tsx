/*
 * Draws the sidebar as two boxes of the same width: a gap that takes up room in the row, and a
 * fixed container above it that holds the content and the resize handle. The open state and the
 * size come from the sidebar context and are written as data attributes on the `aside`. The
 * classes of both boxes, and of entries deeper inside, react to these through the `group/sidebar`
 * name.
 */
import { type ReactNode, useRef } from 'react'
import { useTrackWidthTransition } from '@/ui/kit/columns/width-transitions'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { SidebarResizeHandle } from './SidebarResizeHandle'
import { useSidebar } from './sidebar-context'

interface SidebarProps {
  /** Collapsed it leaves the window, or keeps a rail of icons. */
  readonly collapsible?: 'offcanvas' | 'icon'
  /** `inset` stands on the page's own ground, without a border. */
  readonly variant?: 'sidebar' | 'inset'
  readonly className?: string
  /**
   * Goes to the inner surface around the children, while `className` goes to the outer `aside`.
   */
  readonly contentClassName?: string
  readonly children: ReactNode
}

/**
 * Shared by the gap and the container, so that the page and the sidebar move in step. Transitions
 * are off during resizing, where the width has to follow the pointer at once, and under reduced
 * motion.
 */
const motionClass =
  'duration-(--sidebar-animation-duration) ease-(--sidebar-easing) in-data-sidebar-resizing:transition-none motion-reduce:transition-none group-data-[collapsible=offcanvas]/sidebar:group-data-[size=compact]/sidebar:duration-(--motion-duration-fast) group-data-[collapsible=offcanvas]/sidebar:group-data-[size=compact]/sidebar:ease-(--motion-ease-exit)'

export function Sidebar({
  collapsible = 'offcanvas',
  variant = 'sidebar',
  className,
  contentClassName,
  children,
}: SidebarProps) {
  const { state, size } = useSidebar()
  const gapRef = useRef<HTMLDivElement>(null)
  // Watches the gap rather than the container, as the gap's width is what moves the page.
  useTrackWidthTransition(gapRef, state)
  const isCollapsed = state === 'collapsed'
  // Off the window the content is still mounted, so it is made inert to keep focus out of it. A
  // rail of icons stays usable.
  const isAway = isCollapsed && collapsible === 'offcanvas'

  // `data-collapsible` stays empty while expanded, so the `group-data-[collapsible=…]` classes
  // apply only once collapsed.
  return (
    <aside
      data-slot="sidebar"
      data-state={state}
      data-collapsible={isCollapsed ? collapsible : ''}
      data-side="left"
      data-size={size}
      data-variant={variant}
      inert={isAway}
      aria-hidden={isAway || undefined}
      className={mergeClassNames('group/sidebar shrink-0 [app-region:drag]', className)}
    >
      {/* Takes the sidebar's room in the row, so that the page beside it moves along. */}
      <div
        ref={gapRef}
        data-slot="sidebar-gap"
        className={mergeClassNames(
          'h-full w-(--sidebar-width) transition-[width]',
          'group-data-[collapsible=icon]/sidebar:w-(--sidebar-width-icon) group-data-[collapsible=offcanvas]/sidebar:w-0',
          motionClass,
        )}
      />
      <div
        data-slot="sidebar-container"
        className={mergeClassNames(
          'fixed top-(--window-chrome-height) bottom-0 left-0 z-10 flex w-(--sidebar-width) transition-[width,translate] [app-region:no-drag]',
          'group-data-[collapsible=icon]/sidebar:w-(--sidebar-width-icon) group-data-[collapsible=offcanvas]/sidebar:-translate-x-full',
          variant === 'sidebar' && 'border-e border-sidebar-border',
          variant === 'inset' && (size === 'compact' ? 'ps-2' : 'p-2'),
          motionClass,
        )}
      >
        <div
          data-slot="sidebar-inner"
          data-sidebar="sidebar"
          className={mergeClassNames(
            'flex min-w-0 flex-1 flex-col bg-sidebar text-sidebar-foreground [--sf-surface:var(--sidebar)]',
            contentClassName,
          )}
        >
          {children}
        </div>
        <SidebarResizeHandle />
      </div>
    </aside>
  )
}
