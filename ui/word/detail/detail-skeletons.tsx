import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { detailSectionTitles } from './detail-sections'
import { WordDetailSectionHeading } from './WordDetailSectionHeading'

function MemoryPlaceholder({ className }: { readonly className?: string }) {
  return (
    <div aria-hidden className={className}>
      <WordDetailSectionHeading>{detailSectionTitles.memory}</WordDetailSectionHeading>
      <SkeletonText lines={3} lastLineClassName="w-3/5" className="text-reading" />
    </div>
  )
}

/** Has the shape of a word's details while they are on the way. */
export function WordDetailSectionsSkeleton({ className }: { readonly className?: string }) {
  return (
    <div aria-hidden className={mergeClassNames('flex flex-col gap-section', className)}>
      <SkeletonText lastLineClassName="w-2/3" className="text-lead" />
      <MemoryPlaceholder />
    </div>
  )
}

/** Follows details of which a part is there already. */
export const WordDetailMemorySkeleton = () => <MemoryPlaceholder className="mt-section" />
