/*
 * Decides from the type filter alone whether a review can start, and adds the number of words from
 * the counts once they are there.
 */
import type { VocabularyFilterCounts } from '@/shared/contracts/notebook/figures'
import { ROOTS_HAVE_NO_WORDS_NOTICE } from '@/ui/core/phrases/progress'
import type { VocabularyFilterParams } from '@/ui/word/notebook/list-parameters'

interface ReviewAvailability {
  readonly canStartBatchStudy: boolean
  readonly batchStudyDisabledReason: string | undefined
  /** Undefined while it isn't known. */
  readonly batchStudyWordCount: number | undefined
  readonly reviewAllDisabledReason: string | undefined
}

/** Whether the entries in the list can be studied. Only words are. */
export function reviewAvailability(
  { filter_target_type: type }: VocabularyFilterParams,
  counts: VocabularyFilterCounts | undefined,
): ReviewAvailability {
  // No type means that all types are listed, words among them, so that passes.
  if (type !== undefined && type !== 'word') {
    const reason = '生词本复习仅支持单词；切换到「单词」或「全部类型」。'
    return {
      canStartBatchStudy: false,
      batchStudyDisabledReason: reason,
      batchStudyWordCount: 0,
      reviewAllDisabledReason: reason,
    }
  }
  // Undefined also when the counts name no words; the notice needs an explicit 0. A start stays
  // possible even then.
  const words = counts?.target_types.values.find(({ value }) => value === 'word')?.count
  return {
    canStartBatchStudy: true,
    batchStudyDisabledReason: undefined,
    batchStudyWordCount: words,
    reviewAllDisabledReason: words === 0 ? ROOTS_HAVE_NO_WORDS_NOTICE : undefined,
  }
}
