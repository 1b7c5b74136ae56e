import { answerObject, z } from '@/shared/contracts/content/schema'

/** The entry that an addition made or found. */
export const AddedEntry = answerObject({ id: z.string() })

/** What became of the entries of one request. */
export const BatchRemoval = answerObject({
  success_count: z.number(),
  failure_count: z.number(),
  removed_ids: z.array(z.string()),
})

export const BatchRestoration = answerObject({
  success_count: z.number(),
  failure_count: z.number(),
  restored_ids: z.array(z.string()),
})
