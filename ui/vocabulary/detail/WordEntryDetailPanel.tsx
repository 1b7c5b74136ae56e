/*
 * Turns a notebook entry for a word into the outline, origin and ids that the word card panel
 * takes, and passes the audio handle through to it.
 */
import type { Ref } from 'react'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { outlineWord } from '@/ui/word/content/word-outline'
import { notebookSourceOf, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { WordCardPanel } from '@/ui/word/side-panel/WordCardPanel'
import { closeDetail } from './close-detail'

export interface EntryDetailPanelProps {
  readonly entry: VocabularyItem
  readonly onClose: () => void
  /** Lets the page play the word's pronunciation. */
  readonly audioControllerRef: Ref<AudioButtonHandle>
}

export function WordEntryDetailPanel({ entry, onClose, audioControllerRef }: EntryDetailPanelProps) {
  // The defaults stand in only for fields that are undefined. content_id identifies the word in
  // the outline, while id stays the notebook entry.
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
