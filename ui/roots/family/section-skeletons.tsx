import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import { WordTableCompactSkeleton } from '@/ui/word/table/WordTableCompactSkeleton'

const lines = { lastLineClassName: 'w-3/5', className: 'text-reading' } as const

/** Stands for a section of which nothing is there yet. */
export const RootSectionSkeleton = () => <SkeletonText lines={3} {...lines} />

/** Stands for the next page of a section. */
export const RootSectionPageSkeleton = ({ examples = false }: { readonly examples?: boolean }) =>
  examples ? <WordTableCompactSkeleton /> : <SkeletonText lines={2} {...lines} />
