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

/** The words of a recap that are being judged. */
export function useRecapBatch() {
  const [batch, setBatch] = useState(noBatch)
  const [selectionResetSignal, setSelectionResetSignal] = useState(0)
  return {
    batch,
    isJudging: batch.words.length > 0,
    selectionResetSignal,
    judge: setBatch,
    close(): void {
      setBatch(noBatch)
      setSelectionResetSignal((signal) => signal + 1)
    },
  }
}

/** Goes on with the batch of the record for which the recap was opened. */
export function useRestoredBatch(
  { judge }: ReturnType<typeof useRecapBatch>,
  recordIntent: RecordIntent | undefined,
  listed: readonly RecapWord[] | undefined,
): void {
  useRecapRecordSelection(recordIntent, listed, (words) => judge({ words, recordIntent }))
}
