/*
 * Draws the side panel with placeholders in place of the title, the meaning and the sections, in
 * the same grid layout as a loaded root.
 */
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import { RootMemorySkeleton } from '@/ui/roots/family/RootMemorySkeleton'
import { WordSidePanel } from '@/ui/word/side-panel/WordSidePanel'

/** Has the shape of a root while it is on the way. */
export function RootDetailSkeleton() {
  // No root is known yet, so the panel gets a fixed id, and its content is inert.
  return (
    <WordSidePanel
      entityId="root-full-content-placeholder"
      title={<SkeletonInline sample="-spect-" />}
      bodyLayout="grid"
      contentInert
      leading={
        <div aria-hidden="true" className="flex items-center gap-2 text-reading">
          <Skeleton className="h-control-xs w-10" />
          <SkeletonText className="flex-1" lastLineClassName="w-2/3" />
        </div>
      }
    >
      <RootMemorySkeleton />
    </WordSidePanel>
  )
}
