/*
 * Describes what a reading of the notebook can ask for and writes it as query text. Filters and
 * sorting together make a view; a list request adds a place and a size to it, and a locate request
 * adds the content to find.
 */
import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'

export interface VocabularyFilterParams {
  /** Search text. */
  readonly q?: string | undefined
  readonly filter_book_id?: string | undefined
  readonly filter_target_type?: MarkupTargetType | undefined
  /**
   * False is sent as `false` and so differs from undefined, which is left out.
   */
  readonly filter_is_mastered?: boolean | undefined
  readonly filter_reviewed?: boolean | undefined
  /** At least so often not known. */
  readonly filter_unknown_count?: number | undefined
}

export interface VocabularySortParams {
  readonly sort_by?: 'created_at' | 'unknown_count' | 'spelling' | undefined
  readonly sort_order?: 'ASC' | 'DESC' | undefined
}

/** Which entries, in which order. */
export interface VocabularyViewParams extends VocabularyFilterParams, VocabularySortParams {}

export interface VocabularyListParams extends VocabularyViewParams {
  /** Where the previous page ended. */
  readonly cursor?: string | undefined
  readonly limit?: number | undefined
}

export interface VocabularyLocateParams extends VocabularyViewParams {
  readonly content_id: string
  readonly target_type_id: number
}

/** Names what is given, in its order. */
export function queryTextOf(parameters: object): string {
  const query = new URLSearchParams()
  for (const [name, value] of Object.entries(parameters)) {
    // Only undefined and null are dropped: `{ q: 'a b', limit: 0, cursor: undefined }` gives
    // `q=a+b&limit=0`, and an empty text stays as `q=`.
    if (value !== undefined && value !== null) query.set(name, String(value))
  }
  return query.toString()
}
