/*
 * Connects the record named in the address with the words of the recap: it loads the record, finds
 * those of its words that are still listed and hands them to the caller. If none is left, the
 * caller hears nothing.
 */
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { useSessionRecord } from '@/ui/session/endpoints/session-record-queries'
import { useOncePerKey } from '@/ui/session/preview-shell/use-once-per-key'
import { type RecordIntent, recordIntentKey } from '@/ui/session/records/record-intent'
import { recordedBatch } from './recap-record'

/** Picks the words of the record for which the recap was opened, once both are there. */
export function useRecapRecordSelection(
  recordIntent: RecordIntent | undefined,
  words: readonly RecapWord[] | undefined,
  onRestore: (batch: readonly RecapWord[]) => void,
): void {
  const { data: record } = useSessionRecord(recordIntent?.id ?? null)
  // An empty list counts as not ready, just like one that has not arrived.
  const isReady = record !== undefined && words !== undefined && words.length > 0
  useOncePerKey(recordIntentKey(recordIntent), isReady, () => {
    const batch = record && words ? recordedBatch(record, words) : []
    if (batch.length > 0) onRestore(batch)
  })
}
