/*
 * Puts the sidebar's entries into a scroll view, with a hover plate group inside it that carries
 * the shared plate settings. The scroll view sits outside, so the plates scroll along with the
 * entries.
 */
import type { ReactNode } from 'react'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { HoverPlateGroup } from '@/ui/kit/tabs/HoverPlateGroup'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useSidebar } from './sidebar-context'
import { sidebarPlateProps } from './sidebar-plates'

interface SidebarContentProps {
  readonly className?: string
  readonly children: ReactNode
}

/** What scrolls when the window is low. */
export function SidebarContent({ className, children }: SidebarContentProps) {
  // The compact size drops the gap between children and the padding at the top, keeping only some
  // at the bottom.
  const isCompact = useSidebar().size === 'compact'
  return (
    <ScrollView
      data-slot="sidebar-content-scroll"
      gutter="overlay"
      height="panel"
      // The ring of a focused entry reaches beyond it.
      contentClassName="px-0.5 py-0.5"
    >
      <HoverPlateGroup
        {...sidebarPlateProps}
        data-sidebar="content"
        data-slot="sidebar-content"
        className={mergeClassNames('flex flex-col', isCompact ? 'pb-2' : 'gap-2 py-2', className)}
      >
        {children}
      </HoverPlateGroup>
    </ScrollView>
  )
}
