import { useNavigate, useSearch } from '@tanstack/react-router'
import { useState } from 'react'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { useRecapRecordSelection } from './use-recap-record-selection'

interface RecapBatch {
  readonly words: readonly RecapWord[]
  /** The record that the words come from. */
  readonly recordIntent?: RecordIntent | undefined
}

const noBatch: RecapBatch = { words: [] }

/** The words of a recap that are being judged: those that were picked, or those of the record in the address. */
export function useRecapBatch() {
  const [opened, setOpened] = useState(noBatch)
  const [selectionResetSignal, setSelectionResetSignal] = useState(0)
  const { record_intent: recordIntent } = useSearch({ strict: false })
  const navigate = useNavigate()
  // The way back from a record leads to the list.
  const isLeft = opened.recordIntent !== undefined && opened.recordIntent.id !== recordIntent?.id
  const batch = isLeft ? noBatch : opened

  /** Its words must not open over others, and the learner may choose the same record once more. */
  function forgetRecord(): void {
    if (!recordIntent) return
    void navigate({
      to: '.',
      search: (search) => ({ ...search, record_intent: undefined }),
      state: true,
      replace: true,
    })
  }

  return {
    batch,
    recordIntent,
    isJudging: batch.words.length > 0,
    selectionResetSignal,
    judge(words: readonly RecapWord[]): void {
      forgetRecord()
      setOpened({ words })
    },
    restore: setOpened,
    close(): void {
      forgetRecord()
      setOpened(noBatch)
      setSelectionResetSignal((signal) => signal + 1)
    },
  }
}

/** Goes on with the batch of the record for which the recap was opened. */
export function useRestoredBatch(
  { recordIntent, restore }: ReturnType<typeof useRecapBatch>,
  listed: readonly RecapWord[] | undefined,
): void {
  useRecapRecordSelection(recordIntent, listed, (words) => restore({ words, recordIntent }))
}
