/*
 * Asks what a start with the addressed entries would do, and hands the session opening a callback
 * that takes a record back into the page. That callback first aligns the plan, then passes the
 * record's order and seed up as conditions, then rewrites the address from the record's filter and
 * ids.
 */
import { useNavigate } from '@tanstack/react-router'
import type { SessionRecord, SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import { useAlignPlanWithRecord } from '@/ui/session/records/use-record-alignment'
import { useSessionOpening } from '@/ui/session/records/use-session-opening'
import {
  type VocabularySearch,
  vocabularyListStateToSearch,
} from '@/ui/vocabulary/notebook/vocabulary-search'
import { type RecordConditions, useVocabularyStartRequest } from '@/ui/vocabulary/sessions/start-requests'

/** The address that asks for the entries of a record. */
function searchOfRecord(
  { settings: { filter }, source }: SessionRecord,
  { record_intent }: VocabularySearch,
): VocabularySearch {
  // Ids exist only for a source in vocabulary mode. ['a', 'b'] becomes 'a,b', while an empty list
  // joins to '' and leaves the parameter out.
  const ids = source.mode === 'vocabulary' ? source.vocabulary_ids : undefined
  return {
    ...(filter && vocabularyListStateToSearch(filter)),
    vocabulary_ids: ids?.join() || undefined,
    record_intent,
  }
}

/** Says what a start would do. Plan, address and order follow the record that the address asks for. */
export function useBatchOpening(
  search: VocabularySearch,
  conditions: RecordConditions | null,
  onConditions: (conditions: RecordConditions) => void,
): SessionRecordPeek | null {
  const request = useVocabularyStartRequest({ search, conditions })
  const alignPlan = useAlignPlanWithRecord('vocabulary')
  const navigate = useNavigate()
  return useSessionOpening(request, search.record_intent, (record) => {
    alignPlan(record)
    const { order, seed } = record.settings
    onConditions({ order, ...(seed !== undefined && { seed }) })
    // Replacing keeps the earlier address out of the history, so Back doesn't lead to it.
    void navigate({
      to: '/vocabulary/batch-study',
      search: searchOfRecord(record, search),
      replace: true,
    })
  })
}
