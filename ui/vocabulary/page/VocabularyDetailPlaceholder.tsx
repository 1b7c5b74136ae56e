import { type ReactNode, useEffect } from 'react'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { WordCardBodySkeleton, WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'
import { WordSidePanel } from '@/ui/word/side-panel/WordSidePanel'
import { closeDetail } from './close-detail'
import { lateEntryPanel } from './late-entry-panel'

interface VocabularyDetailPlaceholderProps {
  readonly title?: ReactNode
}

/** Has the shape of the detail that will open by itself. */
export function VocabularyDetailPlaceholder({
  title = <SkeletonInline sample="example" />,
}: VocabularyDetailPlaceholderProps) {
  // What will draw the detail comes while its entry is awaited.
  useEffect(() => void lateEntryPanel.preload(), [])
  return (
    <WordSidePanel
      entityId="vocabulary-detail-placeholder"
      insetRole="panel"
      title={title}
      contentInert
      close={closeDetail(() => {})}
      leading={<WordCardSkeleton />}
    >
      <WordCardBodySkeleton />
    </WordSidePanel>
  )
}
