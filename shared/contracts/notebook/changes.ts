import { answerObject, z } from '@/shared/contracts/content/schema'

/** The entry that an addition made or found. */
export const AddedEntry = answerObject({ id: z.string() })

/** The answer to a change of one entry, which has nothing more to say. */
export const EntryChanged = answerObject({}).nullable()

/** What became of the entries of one request. */
export const BatchRemoval = answerObject({
  success_count: z.number(),
  failure_count: z.number(),
  removed_ids: z.array(z.string()),
})

/** As the page reads it: the counts had other names, and the ids were missing, where a server is older. */
export const AnyBatchRemoval = BatchRemoval.partial().extend({
  success: z.number().optional(),
  failed: z.number().optional(),
})

export const BatchRestoration = answerObject({
  success_count: z.number(),
  failure_count: z.number(),
  restored_ids: z.array(z.string()),
})
