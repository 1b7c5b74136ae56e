import { answerObject, z } from './schema'

export const QUOTA_CATEGORIES = ['full_word', 'root_affix_section', 'sentence_analysis'] as const
export const QUOTA_SCOPES = ['category', 'borrowed'] as const
export const QUOTA_WINDOWS = ['10m', '1h', '24h', '30d'] as const

export type QuotaCategory = (typeof QUOTA_CATEGORIES)[number]

/** A part of an answer that is withheld until the learner may open new content again. */
export const QuotaDeferral = answerObject({
  category: z.enum(QUOTA_CATEGORIES),
  /** `borrowed`: content opened through links and sentences. */
  scope: z.enum(QUOTA_SCOPES),
  window: z.enum(QUOTA_WINDOWS),
  resume_at: z.string(),
  policy_version: z.number(),
})
export type QuotaDeferral = z.infer<typeof QuotaDeferral>
