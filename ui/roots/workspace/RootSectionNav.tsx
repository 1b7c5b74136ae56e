/*
 * Turns the sections of a root into a table of contents that follows the scrolling. Before a jump
 * it prefetches sections of the root, so that their late arrival does not move the target.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useMemo } from 'react'
import { ROOT_SECTION_ANCHOR_PREFIX, type RootFamilySection } from '@/ui/roots/family/root-family'
import { prefetchRootFamilySections } from '@/ui/roots/family/root-family-queries'
import { ScrollSpyToc } from '@/ui/word/side-panel/ScrollSpyToc'

interface RootSectionNavProps {
  readonly rootId: string
  readonly sections: readonly RootFamilySection[]
  readonly bookId: string | null | undefined
}

/** Leads to the sections of a root. */
export function RootSectionNav({ rootId, sections, bookId }: RootSectionNavProps) {
  const client = useQueryClient()
  // Kept until the sections change, and placed above the early return because hooks must run on
  // every render.
  const items = useMemo(() => sections.map(({ id, heading }) => ({ id, title: heading })), [sections])
  if (items.length === 0) return null
  return (
    <ScrollSpyToc
      items={items}
      anchorIdPrefix={ROOT_SECTION_ANCHOR_PREFIX}
      label="章节导航"
      // A section that grows above the one jumped to would push it away.
      onBeforeNavigate={(id) => {
        // The position is looked up in the filtered list that is passed along with it, so the
        // index and the sections match.
        const target = sections.findIndex((section) => section.id === id)
        return prefetchRootFamilySections(client, rootId, sections, target, bookId)
      }}
    />
  )
}
