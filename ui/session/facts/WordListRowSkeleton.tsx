import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import { wordListRowClass, wordListSpellingClass } from './word-list-grid'

/** Keeps the place of a row that is still loading. */
export function WordListRowSkeleton() {
  return (
    <li aria-hidden="true" className={wordListRowClass}>
      <SkeletonInline sample="example" className={wordListSpellingClass} />
      <SkeletonText lastLineClassName="w-3/5" className="col-span-2" />
    </li>
  )
}
