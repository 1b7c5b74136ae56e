import { z } from '@/shared/contracts/content/schema'

/** Asks the page it is handed to for a session that was left before: to go on with it, or to begin it anew. */
const RecordIntent = z.object({
  id: z.string().min(1),
  intent: z.enum(['continue', 'restart']),
  /** Tells the same session chosen twice on one page from a page that is merely drawn anew. */
  chosen_at: z.number().optional(),
})
export type RecordIntent = Readonly<z.infer<typeof RecordIntent>>

/** Another one for each time that a session is asked for; null without one. */
export function recordIntentKey(asked: RecordIntent | undefined): string | null {
  return asked ? [asked.id, asked.chosen_at].join() : null
}

/** The part of an address that names a session record. A page whose address has it hands it to `useSessionOpening`. */
export interface RecordIntentSearch {
  readonly record_intent?: RecordIntent | undefined
}

/** An intent that is only half there is none. */
export function parseRecordIntent({ record_intent }: Readonly<Record<string, unknown>>): RecordIntentSearch {
  return { record_intent: RecordIntent.safeParse(record_intent).data }
}

export function recordOpenIntent({
  restartWithNewSettings = false,
}: {
  readonly restartWithNewSettings?: boolean
} = {}): RecordIntent['intent'] {
  return restartWithNewSettings ? 'restart' : 'continue'
}
