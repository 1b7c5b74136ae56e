import { MORPHEME_KINDS } from '@/shared/contracts/content/morphemes'
import { answerObject, z } from '@/shared/contracts/content/schema'
import { SIDES } from '@/shared/contracts/learning/enumerations'

/** Left to the notebook, which fills in or refuses it by rules of its own. */
const open = z.unknown().optional()

const text = z.string().nullish()

export const ListedEntry = answerObject({
  id: z.string(),
  target_type_id: z.number(),
  content_id: z.string(),
  is_mastered: z.boolean(),
  is_removed: z.boolean(),
  unknown_count: z.number(),
  source_book_id: text,
  source_day_number: z.number().nullish(),
  source_side: z.enum(SIDES).nullish(),
  sources: z.array(answerObject({ book_id: z.string() })).nullish(),
  related_words: z.array(answerObject({ id: z.string(), spelling: z.string() })).nullish(),
  audio_url: text,
  memory_markup: text,
  from_root_seen: z.boolean().nullish(),
  created_at: z.string(),
  updated_at: z.string(),

  spelling: text,
  pronunciation: text,
  affix_type: z.enum(MORPHEME_KINDS).nullish(),
  definition_cn: open,
  content: open,
  reviewed_in_vocabulary: open,
})
export type ListedEntry = z.infer<typeof ListedEntry>

/** One page of the list under its filters; `total` counts the entries of all pages. */
export const ListedEntries = answerObject({
  items: z.array(ListedEntry).nullish(),
  total: z.number().nullish(),
  cursor: text,
  hasMore: z.boolean().nullish(),
})
export type ListedEntries = z.infer<typeof ListedEntries>
