import { MORPHEME_TYPE_IDS } from '@/shared/contracts/content/morphemes'
import { isUuid } from '@/shared/contracts/ids/uuid'
import type { StudySessionFilter } from '@/shared/contracts/learning/session-records'
import { parseRecordIntent, type RecordIntentSearch } from '@/ui/session/records/record-intent'
import type { VocabularyFilterParams, VocabularyViewParams } from '@/ui/word/notebook/list-parameters'

type AnySearch = Readonly<Record<string, unknown>>
type TargetTypeName = keyof typeof MORPHEME_TYPE_IDS

/** Which entry the notebook is to show when it opens. */
export interface LocateSearch {
  /** The id of the word or root itself, not of its entry. */
  readonly locate_word_id?: string | undefined
  readonly locate_target_type?: TargetTypeName | undefined
}

/** What the address says of the entries that are to be studied. */
export interface VocabularySearch extends VocabularyViewParams, RecordIntentSearch {
  /** The chosen entries, with commas between them; without it, all that fit. */
  readonly vocabulary_ids?: string | undefined
}

/** The filters and the order as a session record keeps them. */
type VocabularyListState = Readonly<StudySessionFilter>

const parseText = (value: unknown) => (typeof value === 'string' && value !== '' ? value : undefined)

function parseTargetType(value: unknown): TargetTypeName | undefined {
  return typeof value === 'string' && Object.hasOwn(MORPHEME_TYPE_IDS, value)
    ? (value as TargetTypeName)
    : undefined
}

function parseFlag(value: unknown): boolean | undefined {
  if (value === true || value === 'true') return true
  return value === false || value === 'false' ? false : undefined
}

function parseThreshold(value: unknown): number | undefined {
  if (typeof value !== 'number' && parseText(value) === undefined) return undefined
  const threshold = Number(value)
  return Number.isInteger(threshold) && threshold > 0 ? threshold : undefined
}

function parseEntryIds(value: unknown): string | undefined {
  if (typeof value !== 'string') return undefined
  return parseText([...new Set(value.split(',').filter(isUuid))].join())
}

/** The filters among any fields; one that can't be meant is left out. */
export function parseVocabularyFilters(fields: AnySearch): VocabularyFilterParams {
  return {
    q: parseText(fields.q),
    filter_book_id: parseText(fields.filter_book_id),
    filter_target_type: parseTargetType(fields.filter_target_type),
    filter_is_mastered: parseFlag(fields.filter_is_mastered),
    filter_reviewed: parseFlag(fields.filter_reviewed),
    filter_unknown_count: parseThreshold(fields.filter_unknown_count),
  }
}

export function validateVocabularySearch(search: AnySearch): VocabularySearch {
  const { sort_by, sort_order } = search
  return {
    ...parseVocabularyFilters(search),
    sort_by: (['created_at', 'unknown_count', 'spelling'] as const).find((basis) => basis === sort_by),
    sort_order: (['ASC', 'DESC'] as const).find((order) => order === sort_order),
    vocabulary_ids: parseEntryIds(search.vocabulary_ids),
    ...parseRecordIntent(search),
  }
}

/** The ids in an address, none when it names none. */
export const entryIdsOf = ({
  vocabulary_ids,
}: Pick<VocabularySearch, 'vocabulary_ids'>): readonly string[] =>
  vocabulary_ids ? vocabulary_ids.split(',') : []

export function validateLocateSearch({ locate_word_id, locate_target_type }: AnySearch): LocateSearch {
  return {
    locate_word_id: typeof locate_word_id === 'string' && isUuid(locate_word_id) ? locate_word_id : undefined,
    locate_target_type: parseTargetType(locate_target_type),
  }
}

export function searchToVocabularyListState(search: VocabularySearch): VocabularyListState {
  return {
    query: search.q ?? '',
    book_id: search.filter_book_id ?? null,
    unknown_count: search.filter_unknown_count ?? null,
    mastered: search.filter_is_mastered ?? null,
    reviewed: search.filter_reviewed ?? null,
    sort_by: search.sort_by ?? 'created_at',
    sort_order: search.sort_order ?? 'DESC',
  }
}

export function vocabularyListStateToSearch(state: VocabularyListState): VocabularySearch {
  return {
    q: state.query || undefined,
    filter_book_id: state.book_id ?? undefined,
    filter_unknown_count: state.unknown_count ?? undefined,
    filter_is_mastered: state.mastered ?? undefined,
    filter_reviewed: state.reviewed ?? undefined,
    sort_by: state.sort_by,
    sort_order: state.sort_order,
  }
}
