import { answerObject, count, id, ordinal, z } from '@/shared/contracts/content/schema'
import { SIDES } from './enumerations'
import { resumeDriftFields } from './resume-drift'
import {
  LearningSessionSource,
  SESSION_RECORD_STATUSES,
  StudySessionFilter,
  StudySessionSettings,
} from './session-records'
import { SessionNewMarks, SkipHistory } from './settlement'

// A record says the settings and the source that it was opened with. What a newer server adds to them is dropped: it
// must not make the record unreadable, and the next request, which repeats them, is refused with it.
const settings = StudySessionSettings.extend({ filter: StudySessionFilter.strip().optional() }).strip()

const [rage, speed, fsrs, vocabulary, recap, rebrowse, planned] = LearningSessionSource.options
const [assault, sweep] = recap.shape.entry.options
const source = z.discriminatedUnion('mode', [
  rage.strip(),
  speed.strip(),
  fsrs.strip(),
  vocabulary.strip(),
  recap.extend({ entry: z.discriminatedUnion('kind', [assault.strip(), sweep.strip()]) }).strip(),
  rebrowse.strip(),
  planned.strip(),
])

/** What the server keeps of a study session beside the plan, so that it can be gone on with. */
export const SessionRecord = answerObject({
  /** That of a Day read again is the id of its learning session. */
  id: z.string().min(1),
  status: z.enum(SESSION_RECORD_STATUSES),
  /** So many of its words were gone through. */
  position: count,
  queue_total: count,
  word_ids: z.array(id),
  started_at: z.string(),
  updated_at: z.string(),
  duration_ms: count,
  settings,
  source,
  side: z.enum(SIDES),
  book_id: id.nullable(),
  book_name: z.string().nullable(),
  day_number: ordinal.nullable(),
  /** The same for every record of one source. */
  source_key: z.string(),
})
export type SessionRecord = z.infer<typeof SessionRecord>

export const SessionRecordPage = answerObject({
  items: z.array(SessionRecord),
  cursor: z.string().nullable(),
  hasMore: z.boolean(),
})
export type SessionRecordPage = z.infer<typeof SessionRecordPage>

/** What starting a session would do: go on with a record, or open a new one. */
export const SessionRecordPeek = z.discriminatedUnion('kind', [
  answerObject({ kind: z.literal('resumable'), record: SessionRecord, ...resumeDriftFields }),
  answerObject({ kind: z.enum(['expired', 'fresh']), fresh_queue_total: count }),
])
export type SessionRecordPeek = z.infer<typeof SessionRecordPeek>

export const SessionRecordOpening = answerObject({
  kind: z.enum(['resumed', 'opened']),
  record: SessionRecord,
  ...resumeDriftFields,
})
export type SessionRecordOpening = z.infer<typeof SessionRecordOpening>

export const SessionRecordAdvanced = answerObject({ position: count })

export const SessionRecordEnded = answerObject({
  session_new_marks: SessionNewMarks.optional(),
  skip_history: SkipHistory.optional(),
})
export type SessionRecordEnded = z.infer<typeof SessionRecordEnded>
