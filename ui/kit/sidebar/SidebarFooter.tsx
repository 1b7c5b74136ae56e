/*
 * Gives the footer a hover plate group of its own, with the same plate settings as the content. It
 * does not shrink, so a low window takes its height from elsewhere in the column.
 */
import type { ReactNode } from 'react'
import { HoverPlateGroup } from '@/ui/kit/tabs/HoverPlateGroup'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useSidebar } from './sidebar-context'
import { sidebarPlateProps } from './sidebar-plates'

interface SidebarFooterProps {
  readonly className?: string
  readonly children: ReactNode
}

/** Stays at the foot of the window. */
export function SidebarFooter({ className, children }: SidebarFooterProps) {
  // Compact halves the gap and pads only the bottom.
  const isCompact = useSidebar().size === 'compact'
  return (
    <HoverPlateGroup
      {...sidebarPlateProps}
      data-sidebar="footer"
      data-slot="sidebar-footer"
      className={mergeClassNames(
        'flex shrink-0 flex-col px-0.5',
        isCompact ? 'gap-1 pb-3' : 'gap-2 py-2',
        className,
      )}
    >
      {children}
    </HoverPlateGroup>
  )
}
