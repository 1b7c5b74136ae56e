/*
 * Picks the applied answers that changed the vocabulary and splits them: each correction gets its
 * own notice, while first judgments share one invalidation of the caches.
 */
import { useVocabularySettlementFeedback } from '@/ui/word/notebook/use-settlement-feedback'
import type { AnsweredJudgment } from './answered-judgments'

/** Tells of each correction; that first judgments add words is what the learner expects, and told to the caches once. */
export function useNotebookReport() {
  const { notice, invalidateMembership } = useVocabularySettlementFeedback()
  return (
    answers: readonly AnsweredJudgment[],
    spellingOf: (eventId: string) => string | undefined,
  ): void => {
    const changes = answers.filter(
      ({ result: { status, auto_added_to_vocabulary, auto_removed_vocabulary_id } }) =>
        status === 'applied' && (auto_added_to_vocabulary || auto_removed_vocabulary_id),
    )
    for (const { item, result } of changes) {
      if (!item.corrected_event_id) continue
      notice({
        isCorrection: true,
        autoAdded: result.auto_added_to_vocabulary === true,
        autoRemovedVocabularyId: result.auto_removed_vocabulary_id ?? null,
        wordLabel: spellingOf(item.event_id),
      })
    }
    // Ten first judgments in one batch still make a single call, and a batch of corrections alone
    // makes none here.
    if (changes.some(({ item }) => !item.corrected_event_id)) void invalidateMembership()
  }
}
