import {
  isMorphemeKind,
  MORPHEME_TYPE_IDS,
  MORPHEME_TYPE_NAMES,
  type MorphemeKind,
} from '@/shared/contracts/content/morphemes'
import type { ListedEntries, ListedEntry } from '@/shared/contracts/notebook/entries'
import { isRecord } from '@/shared/contracts/values/record'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import type { NotebookSource } from './notebook-target'

type TargetTypeName = keyof typeof MORPHEME_TYPE_IDS

/** One entry of the notebook: a word, or a root, prefix, suffix or base. */
export interface VocabularyItem
  extends Omit<
    ListedEntry,
    'spelling' | 'definition_cn' | 'pronunciation' | 'affix_type' | 'reviewed_in_vocabulary'
  > {
  readonly spelling: string
  readonly definition_cn?: string | null
  readonly pronunciation?: string
  readonly affix_type?: MorphemeKind
  /** Where a root or affix comes from. */
  readonly origin?: string
  readonly reviewed_in_vocabulary: boolean
}

export interface VocabularyListPage {
  readonly items: readonly VocabularyItem[]
  /** Entries under these filters, on all pages. */
  readonly total: number
  readonly cursor: string | null
  readonly hasMore: boolean
}

export class VocabularyListContractError extends Error {
  override readonly name = 'VocabularyListContractError'
  readonly displayReason = '列表数据格式异常'

  constructor() {
    super('生词本列表响应缺少 reviewed_in_vocabulary 布尔字段')
  }
}

/** What a screen says of a list that could not be read. */
export function vocabularyErrorText(error: unknown): string | undefined {
  if (!error) return undefined
  return error instanceof VocabularyListContractError
    ? error.displayReason
    : normalizeError(error).userMessage
}

const typeNames: Readonly<Record<number, TargetTypeName>> = MORPHEME_TYPE_NAMES

export const targetTypeNameOf = (typeId: number): TargetTypeName | undefined => typeNames[typeId]
export const isWordTargetType = (typeId: number): boolean => typeId === MORPHEME_TYPE_IDS.word
export const isAffixTargetType = (typeId: number): boolean => affixTypeOf(typeId) !== undefined

export function affixTypeOf(typeId: number): MorphemeKind | undefined {
  const name = targetTypeNameOf(typeId)
  return isMorphemeKind(name) ? name : undefined
}

export const isMasteredWord = (item: VocabularyItem): boolean =>
  isWordTargetType(item.target_type_id) && item.is_mastered

/** The book to read an entry in: the one it was added from, else one that holds it, the preferred one first. */
export function sourceBookOfEntry(
  entry: Pick<VocabularyItem, 'source_book_id' | 'sources'> | null | undefined,
  preferredBookId?: string | null,
): string | undefined {
  if (entry?.source_book_id) return entry.source_book_id
  const bookIds = entry?.sources?.map((source) => source.book_id) ?? []
  return bookIds.find((bookId) => bookId === preferredBookId) ?? bookIds[0]
}

/** Where the learner met an entry, for what is read or done with it. */
export const notebookSourceOf = (entry: VocabularyItem): NotebookSource => ({
  sourceBookId: sourceBookOfEntry(entry),
  sourceDayNumber: entry.source_day_number,
  sourceSide: entry.source_side,
})

const textOr = <Other>(value: unknown, other: Other) => (typeof value === 'string' ? value : other)

/** The first that is given; null counts as given. */
function definitionOf(entry: ListedEntry, content: Record<string, unknown>): string | null | undefined {
  const given = [entry.definition_cn, content.definition, content.meaning].find(
    (definition) => definition !== undefined,
  )
  return given === undefined ? undefined : textOr(given, null)
}

function normalizeEntry(entry: ListedEntry): VocabularyItem {
  const content = isRecord(entry.content) ? entry.content : {}
  const { reviewed_in_vocabulary } = entry
  if (typeof reviewed_in_vocabulary !== 'boolean') throw new VocabularyListContractError()
  const { spelling, pronunciation, affix_type, definition_cn: _, ...rest } = entry
  const definition = definitionOf(entry, content)
  const sound = pronunciation ?? textOr(content.pronunciation, undefined)
  const origin = textOr(content.origin, undefined)
  const affixType = affix_type ?? affixTypeOf(entry.target_type_id)
  return {
    ...rest,
    reviewed_in_vocabulary,
    spelling: spelling ?? textOr(content.spelling, ''),
    ...(definition !== undefined && { definition_cn: definition }),
    ...(sound !== undefined && { pronunciation: sound }),
    ...(affixType !== undefined && { affix_type: affixType }),
    ...(origin !== undefined && { origin }),
  }
}

/** Fails as a whole when one entry does not say whether it was reviewed: half a list would look like a whole one. */
export function normalizeVocabularyPage({
  items,
  total,
  cursor,
  hasMore,
}: ListedEntries): VocabularyListPage {
  return {
    items: items?.map(normalizeEntry) ?? [],
    total: total ?? 0,
    cursor: cursor ?? null,
    hasMore: hasMore ?? false,
  }
}
