/*
 * Hands the picked words to VocabularyBrowseSession as vocabulary items. The words are already in
 * memory, so the session is told that nothing is loading and nothing has failed. Leaving it calls
 * onClose.
 */
import { useMemo } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { VocabularyBrowseSession } from '@/ui/vocabulary/sessions/VocabularyBrowseSession'
import { toRecapVocabularyItem } from './recap-batch'

interface RecapBrowseRunProps {
  readonly words: readonly RecapWord[]
  readonly side: Side
  /** Null for a session without a record. */
  readonly record: SessionRecordStartBody | null
  readonly onClose: () => void
}

/** Has the picked words read, not judged. */
export function RecapBrowseRun({ words, side, record, onClose }: RecapBrowseRunProps) {
  // The items stay the same array for as long as words does, so a render of the parent alone
  // doesn't give the session a new list.
  return (
    <VocabularyBrowseSession
      items={useMemo(() => words.map(toRecapVocabularyItem), [words])}
      isLoading={false}
      error={null}
      entry="recap"
      side={side}
      record={record}
      onExit={onClose}
    />
  )
}
