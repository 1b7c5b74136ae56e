/*
 * Gathers the changes that can be made to notebook entries as mutations, so that callers get a
 * pending state and an error for each. Single changes are wired up here with their messages; the
 * two batch removals hand over to functions that work on the query client.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query'
import { toast } from 'sonner'
import { markVocabularyMastered } from '@/ui/word/notebook/batch-requests'
import { patchVocabularyListCaches } from '@/ui/word/notebook/list-caches'
import { invalidateMembershipBesideLists } from '@/ui/word/notebook/membership'
import { useAddToVocabulary } from '@/ui/word/notebook/use-add-to-vocabulary'
import { targetTypeNameOf, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { removeEntries, removeMasteredWords } from './batch-removal'
import { tellFailure } from './failure-words'

/** Each change tells of its failure itself. */
const meta = { errorHandledLocally: true }

/** What the notebook page and the end of a batch do to the notebook. */
export function useVocabularyMutations() {
  const client = useQueryClient()
  const { removeFromVocabulary } = useAddToVocabulary()

  const removeOne = useMutation({
    meta,
    async mutationFn(entry: VocabularyItem) {
      // A type id without a name can't be removed. The learner is told before the throw, which
      // then marks the mutation as failed and keeps the request from being sent.
      const targetType = targetTypeNameOf(entry.target_type_id)
      if (!targetType) {
        const error = new Error('暂不支持移除这一类生词')
        toast.error('移除失败', { description: error.message })
        throw error
      }
      await removeFromVocabulary({
        vocabularyId: entry.id,
        targetType,
        contentId: entry.content_id,
        sourceBookId: entry.source_book_id,
        sourceDayNumber: entry.source_day_number,
        sourceSide: entry.source_side,
        label: entry.spelling,
      })
    },
  })

  const masterOne = useMutation({
    meta,
    mutationFn: markVocabularyMastered,
    onSuccess(_answer, entryId) {
      // Patches the entry where it stands in the cached lists, so it stays visible and they
      // needn't be read again; what depends on it beside the lists is invalidated next.
      patchVocabularyListCaches(client, [entryId], { kind: 'patch', patch: { is_mastered: true } })
      void invalidateMembershipBesideLists(client)
      toast('已标记为认识', {
        description: '这条生词已记为认识，仍留在生词本列表，可在统计栏一键移除。',
        duration: 3000,
      })
    },
    onError: (error) => tellFailure('标记认识失败', error),
  })

  const removeBatch = useMutation({
    meta,
    // Takes the ids to remove, whereas the removal of mastered words below is given none and
    // leaves the selection to its function.
    mutationFn: (entryIds: readonly string[]) => removeEntries(client, entryIds),
  })
  const removeMasteredBatch = useMutation({ meta, mutationFn: () => removeMasteredWords(client) })
  return { removeOne, masterOne, removeBatch, removeMasteredBatch }
}
