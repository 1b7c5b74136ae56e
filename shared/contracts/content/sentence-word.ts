import { answerObject, z } from './schema'

/** What stands behind one word of a sentence. */
export const SentenceWordAnswer = answerObject({
  kind: z.enum(['word', 'not_in_library']),
  /** Null when the library doesn't have it. */
  word_id: z.string().nullable(),
})
export type SentenceWordAnswer = z.infer<typeof SentenceWordAnswer>
