import { useMutation } from '@tanstack/react-query'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

// NOT BUILT
/** What the notebook page and the end of a batch do to the notebook. */
export function useVocabularyMutations() {
  const removeOne = useMutation({ mutationFn: async (_entry: VocabularyItem) => {} })
  const masterOne = useMutation({ mutationFn: async (_entryId: string) => {} })
  const removeBatch = useMutation({ mutationFn: async (_entryIds: readonly string[]) => {} })
  const removeMasteredBatch = useMutation({ mutationFn: async () => {} })
  return { removeOne, masterOne, removeBatch, removeMasteredBatch }
}
