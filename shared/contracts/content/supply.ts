import { QuotaDeferral } from './quota-deferral'
import { answerObject, z } from './schema'
import { SentenceZone } from './sentence-zone'
import { WordCollocations, WordDetail, WordFrequencies } from './word-detail'

/** Everything about several words of one book, one item for each. A word that failed keeps no other back. */
export const SuppliedWords = z.array(
  z.discriminatedUnion('status', [
    answerObject({
      word_id: z.string(),
      status: z.literal('ok'),
      detail: WordDetail,
      sentence_zone: SentenceZone,
      frequencies: WordFrequencies,
      collocations: WordCollocations,
      quota_deferrals: z.array(QuotaDeferral),
    }),
    answerObject({
      word_id: z.string(),
      status: z.literal('failed'),
      error: answerObject({ code: z.string(), message: z.string(), detail: z.unknown() }),
    }),
  ]),
)
export type SuppliedWord = z.infer<typeof SuppliedWords>[number]

/** Another version says that word content may have changed. */
export const ContentVersion = answerObject({ version: z.string() })
