import type { ReactNode } from 'react'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { WordCardBodySkeleton, WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'
import { WordSidePanel } from '@/ui/word/side-panel/WordSidePanel'

interface VocabularyDetailPlaceholderProps {
  readonly title?: ReactNode
}

/** Has the shape of the detail that will open by itself. */
export function VocabularyDetailPlaceholder({
  title = <SkeletonInline sample="example" />,
}: VocabularyDetailPlaceholderProps) {
  return (
    <WordSidePanel
      entityId="vocabulary-detail-placeholder"
      insetRole="panel"
      title={title}
      contentInert
      close={{ label: closeDetailLabel, onClose() {} }}
      leading={<WordCardSkeleton />}
    >
      <WordCardBodySkeleton />
    </WordSidePanel>
  )
}

export const closeDetailLabel = '关闭生词详情'
