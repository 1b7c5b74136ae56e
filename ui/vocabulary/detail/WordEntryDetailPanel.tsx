import { outlineWord } from '@/ui/word/content/word-outline'
import { notebookSourceOf } from '@/ui/word/notebook/vocabulary-item'
import { WordCardPanel } from '@/ui/word/side-panel/WordCardPanel'
import { closeDetail } from './close-detail'
import type { VocabularyDetailPanelProps } from './VocabularyDetailPanel'

export function WordEntryDetailPanel({ entry, onClose, audioControllerRef }: VocabularyDetailPanelProps) {
  const { id, content_id, spelling, pronunciation = '', audio_url = null } = entry
  return (
    <WordCardPanel
      outline={outlineWord({ id: content_id, spelling, pronunciation, audio_url })}
      failureMessage="单词详情加载失败"
      origin={notebookSourceOf(entry)}
      entryId={id}
      autoPlayScene="vocabulary-detail"
      audioControllerRef={audioControllerRef}
      close={closeDetail(onClose)}
    />
  )
}
