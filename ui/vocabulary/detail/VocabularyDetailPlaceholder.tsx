/*
 * Draws the side panel with skeletons in place of title, card and body. It needs no entry, and its
 * close button has the usual label but does nothing.
 */
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { WordCardBodySkeleton, WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'
import { WordSidePanel } from '@/ui/word/side-panel/WordSidePanel'
import { closeDetail } from './close-detail'

/** Has the shape of the detail that will open by itself. */
export function VocabularyDetailPlaceholder() {
  return (
    <WordSidePanel
      entityId="vocabulary-detail-placeholder"
      insetRole="panel"
      title={<SkeletonInline sample="example" />}
      contentInert
      close={closeDetail(() => {})}
      leading={<WordCardSkeleton />}
    >
      <WordCardBodySkeleton />
    </WordSidePanel>
  )
}
