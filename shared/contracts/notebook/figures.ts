import { answerObject, figure, z } from '@/shared/contracts/content/schema'

export const VocabularyStats = answerObject({
  total: figure,
  word_count: figure,
  affix_total: figure,
  prefix_count: figure,
  suffix_count: figure,
  root_count: figure,
  base_count: figure,
  /** Added in the current week. */
  weekly_new: figure,
  /** Marked as known. */
  mastered: figure,
})
export type VocabularyStats = z.infer<typeof VocabularyStats>

/** How many entries each choice of one filter would leave; `all` without any. */
const FilterDimension = answerObject({
  all: z.number(),
  values: z.array(answerObject({ value: z.string(), count: z.number() })),
})

export const VocabularyFilterCounts = answerObject({
  books: FilterDimension,
  target_types: FilterDimension,
  mastered: FilterDimension,
  reviewed: FilterDimension,
  unknown_count: FilterDimension,
})
export type VocabularyFilterCounts = z.infer<typeof VocabularyFilterCounts>

/** The place of an entry in the list under the same filters and order, from 0. */
export const VocabularyLocateResult = answerObject({
  found: z.boolean(),
  position: z.number().nullable(),
})
export type VocabularyLocateResult = z.infer<typeof VocabularyLocateResult>
