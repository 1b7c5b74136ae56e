import { useEffect } from 'react'
import { matchesReceiptScope, subscribeReplayReceipts } from '@/ui/core/outbox/replay-receipts'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import { useVocabularySettlementFeedback } from '@/ui/word/notebook/use-settlement-feedback'

/** Tells what a judgment did to the notebook that reached the server late, on whatever page the learner is by then. */
export function useReplayVocabularyNotices() {
  const { notice } = useVocabularySettlementFeedback()
  useEffect(
    () =>
      subscribeReplayReceipts((receipt) => {
        if (receipt.kind !== 'accepted') return
        if (!matchesReceiptScope({ userId: activeAccountId() }, receipt, 'global')) return
        const { item, response } = receipt
        notice({
          isCorrection: item.is_correction === true,
          autoAdded: response.auto_added_to_vocabulary === true,
          autoRemovedVocabularyId: response.auto_removed_vocabulary_id ?? null,
          wordLabel: item.word_label,
        })
      }),
    [notice],
  )
}
