import type { VocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import type { VocabularyViewParams } from '@/ui/word/notebook/list-parameters'

/** Which entries of the notebook the address asks for, and in which order. */
export function batchStudyListParams(search: VocabularySearch): VocabularyViewParams {
  return {
    q: search.q || undefined,
    filter_book_id: search.filter_book_id || undefined,
    filter_unknown_count: search.filter_unknown_count,
    filter_target_type: search.filter_target_type,
    filter_is_mastered: search.filter_is_mastered,
    filter_reviewed: search.filter_reviewed,
    sort_by: search.sort_by ?? 'created_at',
    sort_order: search.sort_order ?? 'DESC',
  }
}

/** Whether the address leaves out any of the notebook. */
export function narrowsBatch({ vocabulary_ids, ...search }: VocabularySearch): boolean {
  const { sort_by: _, sort_order: __, ...filters } = batchStudyListParams(search)
  return Boolean(vocabulary_ids) || Object.values(filters).some((filter) => filter !== undefined)
}
