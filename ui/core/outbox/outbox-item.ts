import { count, ordinal, z } from '@/shared/contracts/content/schema'
import { isUuid } from '@/shared/contracts/ids/uuid'
import {
  JUDGMENT_SOURCES,
  JUDGMENTS,
  LEARNING_MODES,
  RESPONSE_TIME_STATUSES,
  SESSION_ENTRY_SOURCES,
  SIDES,
  SPELLING_FORMS,
} from '@/shared/contracts/learning/enumerations'
import type { JudgmentRequest } from '@/shared/contracts/learning/judgments'

/** A value that may be wrong without making the judgment worthless: it is left out then. */
function dispensable<Schema extends z.ZodType>(schema: Schema) {
  return schema.optional().catch(undefined)
}

const text = z.string().optional()

const fields = {
  userId: z.string(),
  word_id: z.string(),
  timestamp: z.string(),
  event_id: text,
  judgment: dispensable(z.enum(JUDGMENTS)),
  side: dispensable(z.enum(SIDES)),
  mode: dispensable(z.enum(LEARNING_MODES)),
  day_id: text,
  book_id: text,
  day_number: dispensable(ordinal),
  session_id: text,
  /** The Day, in items of older versions. */
  progress_id: text,
  judgment_order: count.catch(0),
  retryCount: z.number().default(0),
  /** Runs of the queue in which it could not be sent. */
  roundFailCount: z.number().default(0),
  /** The failure code for which it is not sent any more. */
  stoppedReason: text,
  lastRetryAt: text,
  response_time_ms: dispensable(count),
  response_time_status: dispensable(z.enum(RESPONSE_TIME_STATUSES)),
  is_correction: z.boolean().optional(),
  corrected_event_id: text,
  judgment_source: dispensable(z.enum(JUDGMENT_SOURCES)),
  spelling_form: dispensable(z.enum(SPELLING_FORMS)),
  spelling_event_id: text,
  session_entry_source: dispensable(z.enum(SESSION_ENTRY_SOURCES)),
  auto_add_vocabulary: z.boolean().optional(),
  /** The attempt at a Day that it belongs to. */
  attempt_id: text,
  expected_position: dispensable(count),
  visit_id: dispensable(z.string().refine(isUuid)),
  /** The word as shown, for what the learner is told after a replay. */
  word_label: text,
  /** "legacy" came from the stores of an older version. */
  origin: dispensable(z.enum(['current', 'legacy'])),
}

const knownFields = z.object(fields)
/** What newer versions may add stays with the item. */
const anyFields = z.looseObject(fields)

/** A judgment that the server has not confirmed yet, as it waits on this computer. */
export type OutboxItem = Readonly<z.infer<typeof knownFields>>

export function parseOutboxItem(value: unknown): OutboxItem | null {
  return anyFields.safeParse(value).data ?? null
}

export function makeOutboxItem(
  userId: string,
  request: JudgmentRequest,
  wordLabel: string | undefined,
  origin: 'current' | 'legacy' = 'current',
): OutboxItem {
  const own = { userId, retryCount: 0, roundFailCount: 0, origin, word_label: wordLabel }
  // A null would make the item unreadable after a restart, and the judgment would be lost without a word.
  const given = Object.entries(request).filter(([, value]) => value !== null)
  return parseOutboxItem({ ...Object.fromEntries(given), ...own }) ?? { ...request, ...own }
}

/** Names one item in the operations of the outbox. */
export function outboxEntryKey(item: OutboxItem): string {
  return item.event_id || `legacy:${item.timestamp}:${item.word_id}:${item.judgment_order}`
}

/** A judgment and its corrections share this key. */
export function chainKey(item: Pick<OutboxItem, 'event_id' | 'corrected_event_id'>): string | undefined {
  return item.corrected_event_id ?? item.event_id
}

/** The time of a judgment for sorting; one that cannot be read comes last. */
export function timeOf({ timestamp }: Pick<OutboxItem, 'timestamp'>): number {
  const time = Date.parse(timestamp)
  return Number.isNaN(time) ? Number.MAX_SAFE_INTEGER : time
}
