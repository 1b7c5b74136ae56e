export const MORPHEME_KINDS = ['prefix', 'suffix', 'root', 'base'] as const
export type MorphemeKind = (typeof MORPHEME_KINDS)[number]

export function isMorphemeKind(value: unknown): value is MorphemeKind {
  return MORPHEME_KINDS.some((kind) => kind === value)
}

/** The numbers by which the server tells words and morphemes apart. */
export const MORPHEME_TYPE_IDS = { word: 1, prefix: 2, suffix: 3, root: 4, base: 5 } as const

export const MORPHEME_TYPE_NAMES = { 1: 'word', 2: 'prefix', 3: 'suffix', 4: 'root', 5: 'base' } as const

/** Prefix, suffix and base, which the notebook filters together. */
export const AFFIX_TYPE_IDS = [2, 3, 5] as const

/** What an entry of the notebook is, by the same numbers. */
export const vocabularyTargetTypes = MORPHEME_TYPE_IDS

/** The markup fields of a word, in the order in which they are shown. */
export const ROOT_SECTION_KINDS = [
  'memory_markup',
  'etymology_markup',
  'root_affix_accumulation',
  'relations',
] as const
export type RootSectionKind = (typeof ROOT_SECTION_KINDS)[number]

/** The markup fields of a root. */
export const ROOT_FAMILY_SECTION_KINDS = ['root_family_section'] as const
export type RootFamilySectionKind = (typeof ROOT_FAMILY_SECTION_KINDS)[number]
