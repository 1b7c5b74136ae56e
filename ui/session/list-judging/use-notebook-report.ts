import { useVocabularySettlementFeedback } from '@/ui/word/notebook/use-settlement-feedback'
import type { ListResultsListener } from './list-activity'

/** Tells of each correction; that first judgments add words is what the learner expects, and told to the caches once. */
export function useNotebookReport() {
  const { notice, invalidateMembership } = useVocabularySettlementFeedback()
  return (...[items, results, spellingOf]: Parameters<ListResultsListener>): void => {
    const corrections = new Set(items.flatMap((item) => (item.corrected_event_id ? [item.event_id] : [])))
    const changes = results.filter(
      ({ status, auto_added_to_vocabulary, auto_removed_vocabulary_id }) =>
        status === 'applied' && (auto_added_to_vocabulary || auto_removed_vocabulary_id),
    )
    for (const { event_id, auto_added_to_vocabulary, auto_removed_vocabulary_id } of changes) {
      if (!corrections.has(event_id)) continue
      notice({
        isCorrection: true,
        autoAdded: auto_added_to_vocabulary === true,
        autoRemovedVocabularyId: auto_removed_vocabulary_id ?? null,
        wordLabel: spellingOf(event_id),
      })
    }
    if (changes.some(({ event_id }) => !corrections.has(event_id))) void invalidateMembership()
  }
}
