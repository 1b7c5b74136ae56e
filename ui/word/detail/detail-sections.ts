import { RELATION_TYPES, type RelationType } from '@/shared/contracts/content/word-detail'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { selectExamplesByBand } from './select-examples'

/** Everything that can stand under a word, in its order, and how a table of contents calls it. */
export const detailSectionTitles = {
  memory: '巧记',
  'root-affix': '词根词缀积累',
  etymology: '词根词缀分析',
  example: '例句',
  collocation: '搭配',
  relations: '关系',
} as const

export type DetailSectionId = keyof typeof detailSectionTitles

const detailSectionIds = Object.keys(detailSectionTitles) as DetailSectionId[]

export const relationTypeLabels: Readonly<Record<RelationType, string>> = {
  near_synonym: '近义词',
  synonym: '同义词',
  antonym: '反义词',
  derivative: '派生词',
}

/** The related words by kind, in the order in which they are shown. */
export function relationGroups({ relations }: WordDetailRecord) {
  return RELATION_TYPES.flatMap((type) => {
    const words = relations.filter((group) => group.relation_type === type).flatMap((group) => group.words)
    return words.length > 0 ? [{ type, words }] : []
  })
}

export function hasCollocationSection({ collocations, collocations_error }: WordDetailRecord): boolean {
  return Boolean(collocations?.length || collocations_error)
}

export interface ListedSection {
  readonly id: DetailSectionId
  readonly title: string
}

/** The titled sections that a word has. Each is found on the page by its id in `data-word-section`. */
export function listWordDetailSections(
  word: WordDetailRecord,
  showEtymology: boolean,
): readonly ListedSection[] {
  const isShown: Readonly<Record<DetailSectionId, boolean>> = {
    memory: Boolean(word.memory_markup),
    'root-affix': Boolean(word.root_affix_accumulation),
    etymology: showEtymology && Boolean(word.etymology_markup),
    example: Boolean(selectExamplesByBand(word).examples[0]?.sentence),
    collocation: hasCollocationSection(word),
    relations: relationGroups(word).length > 0,
  }
  return detailSectionIds.filter((id) => isShown[id]).map((id) => ({ id, title: detailSectionTitles[id] }))
}
