import { answerObject, count, id, ordinal, z } from '@/shared/contracts/content/schema'
import { JUDGMENTS } from './enumerations'

/** A word that was met, to look back on. */
export const RecapWord = answerObject({
  word_id: id,
  spelling: z.string(),
  pronunciation: z.string(),
  /** Markup text. */
  definition: z.string(),
  book_id: id,
  /** Its entry in the notebook. */
  vocabulary_id: id.nullable(),
  frequency_count: count,
  source_day_number: ordinal.nullable(),
  /** The last judgment on the side that is looked back on, despite its name. */
  latest_study_judgment: z.enum(JUDGMENTS).nullable(),
  unjudged: z.boolean(),
  browsed: z.boolean(),
  /** The books through which the word counts as learned. */
  exempt_by: z.array(id).nullable(),
  from_root_seen: z.boolean(),
})
export type RecapWord = Readonly<z.infer<typeof RecapWord>>

/** The learned words of one Day, or a page of them. */
export const AssaultRecapResult = answerObject({
  day_id: id,
  day_number: ordinal,
  book_id: id,
  completed_words: count,
  words: z.array(RecapWord),
})
export type AssaultRecapResult = z.infer<typeof AssaultRecapResult>

/** The learned words of a book Day by Day, or a page of them. */
export const SweepRecapResult = answerObject({
  words_by_day: z.array(answerObject({ day_number: ordinal, words: z.array(RecapWord) })),
  /** In the Days that are given. */
  total_words: count,
})
export type SweepRecapResult = z.infer<typeof SweepRecapResult>
