/*
 * Describes the events that the page sends and the receipt it gets back. An event travels in a
 * common envelope inside a batch, while a separate table gives the exact properties for each event
 * name. What is sent is strict and refuses unknown fields; the receipt is loose and keeps them.
 */
import { answerObject, count, id, time, z } from '@/shared/contracts/content/schema'
import { SEARCH_INTENTS } from '@/shared/contracts/content/search'
import { SpellingAttemptRecord } from '@/shared/contracts/learning/spelling-attempt'

/** What the page tells the server about the learner's steps. */
export const ClientEvent = z.strictObject({
  event_name: z.string().min(1).max(64),
  session_id: z.string().min(1).max(128),
  props: z.record(z.string(), z.unknown()).default({}),
  app_version: z.string().max(64).nullable().optional(),
  event_id: id.nullable().optional(),
  occurred_at: time.nullable().optional(),
  seq: count.nullable().optional(),
})
export type ClientEvent = z.infer<typeof ClientEvent>

/**
 * A batch of 50 passes; 51 or none fails as a whole, so a longer queue must be split before it is
 * parsed.
 */
export const MAX_EVENTS_IN_BATCH = 50

export const ClientEventBatch = z.strictObject({
  events: z.array(ClientEvent).min(1).max(MAX_EVENTS_IN_BATCH),
})
export type ClientEventBatch = z.infer<typeof ClientEventBatch>

/** Events that only the server itself writes. */
export const SERVER_EVENT_NAMES = ['register', 'identify'] as const

/**
 * Shared by `day_started` and `day_completed`, so a field added here is demanded of both.
 */
const dayStep = z.strictObject({ book_id: z.string(), day_index: z.int(), mode: z.string() })

/** The events that the page may send, each with its properties. */
export const CLIENT_EVENT_PROPS = {
  book_viewed: z.strictObject({ book_id: z.string(), entry: z.string() }),
  book_selected: z.strictObject({ book_id: z.string() }),
  book_switched: z.strictObject({ from_book_id: z.string(), to_book_id: z.string() }),
  day_started: dayStep,
  day_completed: dayStep,
  session_active: z.strictObject({}),
  search_result_selected: z.strictObject({
    intent: z.enum(SEARCH_INTENTS),
    query_length_bucket: z.enum(['1-2', '3-5', '6-10', '11+']),
    result_type: z.enum(['word', 'root_family']),
    rank: count,
    access_state: z.literal('full'),
  }),
  word_spelling_attempted: SpellingAttemptRecord,
  client_clock_offset: z.strictObject({
    offset_seconds: z.int(),
    reason: z.string(),
    platform: z.string(),
  }),
}
/**
 * Follows the keys of the table. ClientEvent itself takes any name of 1 to 64 characters and any
 * record as `props`, so parsing the envelope doesn't apply these schemas.
 */
export type ClientEventName = keyof typeof CLIENT_EVENT_PROPS
/**
 * Ties properties to their name: for 'book_selected' the type is an object with just `book_id`.
 */
export type ClientEventProps<Name extends ClientEventName> = z.infer<(typeof CLIENT_EVENT_PROPS)[Name]>

/** What the server took of a batch, and what it found wrong with the rest. */
export const EventsReceipt = answerObject({
  accepted_count: z.number().optional(),
  rejected: z
    .array(
      answerObject({
        index: z.number(),
        issues: z.array(answerObject({ loc: z.string(), type: z.string(), msg: z.string() })),
      }),
    )
    .default([]),
})
export type EventsReceipt = z.infer<typeof EventsReceipt>
