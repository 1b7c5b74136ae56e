// NOT BUILT
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'

interface RootAnalysisPanelProps {
  readonly word: WordDetailRecord
  readonly bookId?: string | null | undefined
}

export function RootAnalysisPanel(_props: RootAnalysisPanelProps) {
  return null
}
