/*
 * Gives one common listing of session records, planned Day attempts and revisits, though each is
 * stored in its own way. Each kind is first brought into the shape of Listed, and describeListed
 * then turns that into the answer, with ISO times, milliseconds and the book's name. For a list,
 * everythingBegun supplies just the id, status and time needed to find, filter and sort, and the
 * full description is asked for through tell once an item is chosen. readListed picks one by id,
 * while listRecords sends pages whose cursors are derived from the sorted order.
 */
import type {
  SessionRecord as SessionRecordAnswer,
  SessionRecordPage,
} from '@/shared/contracts/learning/record-answers'
import { secondsInTracks } from '../books/study-time'
import { bookById, type Day, dayById } from '../data/catalogue'
import { isoTime, SECOND } from '../data/clock'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import type { Attempt, LearningSession, SessionRecord } from '../data/study-log'
import { dayOfAttempt, positionOf } from './attempts'
import { NO_SKIPS } from './skips'

type Settings = SessionRecord['settings']

/**
 * Base settings for attempts and revisits. They are spread first, so whatever the caller names
 * afterwards replaces them.
 */
const plainSettings: Settings = {
  pass_method: 'judgment',
  scheme: 'default',
  ...NO_SKIPS,
  order: 'day_order',
  hide_done: true,
}

interface Listed {
  readonly id: string
  readonly status: SessionRecord['status']
  readonly position: number
  readonly word_ids: readonly string[]
  readonly started_at: number
  readonly updated_at: number
  readonly seconds: number
  readonly settings: Settings
  readonly source: SessionRecord['source']
  readonly side: SessionRecord['side']
  readonly book_id: string | null
  readonly day_number: number | null
  readonly queue_total?: number
}

function describeListed({ seconds, ...record }: Listed): SessionRecordAnswer {
  const { source, side, book_id } = record
  // The subject is the Day if the source has one, else the book, else a dash. A planned source
  // with Day d7 on the study side gets the source_key "planned:d7:study".
  const subject = 'day_id' in source ? source.day_id : book_id
  return {
    ...record,
    word_ids: [...record.word_ids],
    queue_total: record.queue_total ?? record.word_ids.length,
    started_at: isoTime(record.started_at),
    updated_at: isoTime(record.updated_at),
    duration_ms: seconds * SECOND,
    book_name: bookById(book_id)?.name ?? null,
    source_key: [source.mode, subject ?? '-', side].join(':'),
  }
}

function dayNumberOf({ source }: SessionRecord): number | null {
  // A recap has a day number only if it was entered from a single Day; other recaps span no one
  // Day and give null.
  if (source.mode === 'recap') return source.entry.kind === 'assault' ? source.entry.day_number : null
  return 'day_number' in source ? source.day_number : null
}

function listedRecord({ account }: Learner, record: SessionRecord): Listed {
  const { id, status, position, word_ids, started_at, updated_at, settings, source, side } = record
  return {
    id,
    status,
    position,
    word_ids,
    started_at,
    updated_at,
    seconds: secondsInTracks(account, record.learning_session_ids),
    settings,
    source,
    side,
    book_id: 'book_id' in source ? source.book_id : null,
    day_number: dayNumberOf(record),
  }
}

export function describeRecord(learner: Learner, record: SessionRecord) {
  return describeListed(listedRecord(learner, record))
}

function ofDay({ id, side, book_id, number }: Day) {
  return { side, book_id, day_number: number, day_id: id }
}

function attemptStatus({ closed }: Attempt): Listed['status'] {
  return closed ? 'ended' : 'in_progress'
}

function listedAttempt({ account }: Learner, attempt: Attempt): Listed {
  // The attempt's queue holds indexes into this Day's places, not word ids. An index without a
  // place is dropped: with three places, the queue [2, 0, 9] lists the words of places 2 and 0.
  const day = dayOfAttempt(attempt)
  const { day_id, ...place } = ofDay(day)
  return {
    id: attempt.id,
    status: attemptStatus(attempt),
    position: positionOf(attempt),
    word_ids: attempt.queue.flatMap((index) => day.places[index]?.word_id ?? []),
    started_at: attempt.started_at,
    updated_at: attempt.updated_at,
    seconds: secondsInTracks(account, attempt.track_ids),
    settings: {
      ...plainSettings,
      ...attempt.skips,
      pass_method: attempt.pass_method,
      order: attempt.review_queue_order === 'random' ? 'random' : 'day_order',
    },
    source: { mode: 'planned', day_id },
    ...place,
  }
}

/** A revisit goes on while the Day still remembers how far it came. */
function isRevisitOpen({ account }: Learner, session: LearningSession, day: Day): boolean {
  // Takes the Day's last session whatever its mode, so a later session on the same Day closes an
  // earlier revisit. The last one is open until it ends, and stays open after that if
  // endLearningSession kept a position on the Day.
  const latest = account.learning_sessions.items.findLast((other) => other.day_id === day.id)
  return latest?.id === session.id && (!session.ended || account.days[day.id]?.rebrowse !== undefined)
}

function listedRevisit(learner: Learner, session: LearningSession, day: Day): Listed {
  const { day_id, ...place } = ofDay(day)
  const reached = session.ended?.rebrowse_position
  return {
    id: session.id,
    status: isRevisitOpen(learner, session, day) ? 'in_progress' : 'ended',
    position: reached?.position ?? 0,
    queue_total: reached?.queue_total ?? day.places.length,
    word_ids: day.places.map(({ word_id }) => word_id),
    started_at: session.started_at,
    updated_at: session.ended?.at ?? session.started_at,
    seconds: secondsInTracks(learner.account, [session.id]),
    settings: { ...plainSettings, pass_method: 'browse' },
    source: { mode: 'rebrowse', day_id },
    ...place,
  }
}

/** Enough to find and sort what was begun; the rest is told when it is asked for. */
interface Begun extends Pick<Listed, 'id' | 'status' | 'updated_at'> {
  /**
   * Deferred because a full description adds up study time, which would be wasted on items that
   * the filter or the page leaves out.
   */
  readonly tell: () => Listed
}

/** Everything that was ever begun: session records, attempts of Days and revisits. */
function everythingBegun(learner: Learner, records: readonly SessionRecord[]): readonly Begun[] {
  const { account } = learner
  return [
    ...records.map((record) => ({
      id: record.id,
      status: record.status,
      updated_at: record.updated_at,
      tell: () => listedRecord(learner, record),
    })),
    ...account.attempts.items.map((attempt) => ({
      id: attempt.id,
      status: attemptStatus(attempt),
      updated_at: attempt.updated_at,
      tell: () => listedAttempt(learner, attempt),
    })),
    ...account.learning_sessions.items.flatMap((session) => {
      const day = session.mode === 'rebrowse' ? dayById(session.day_id) : undefined
      if (!day) return []
      // Built at once, unlike the other two kinds, since the status and time of a revisit have to
      // be worked out anyway; tell just hands back the result.
      const listed = listedRevisit(learner, session, day)
      return [{ id: listed.id, status: listed.status, updated_at: listed.updated_at, tell: () => listed }]
    }),
  ]
}

export function readListed(learner: Learner, records: readonly SessionRecord[], id: string) {
  const begun = everythingBegun(learner, records).find((record) => record.id === id)
  if (!begun) throw new Refusal('NOT_FOUND')
  return describeListed(begun.tell())
}

interface AskedRecords {
  readonly cursor?: string | undefined
  readonly limit: number
  readonly status?: SessionRecord['status'] | undefined
}

/**
 * Room for items that share one time. A tie count of 10,000 would make the last part negative and
 * collide with the first cursor of the time before.
 */
const TIES = 10_000

/** The cursor is a number: the time of the last item sent, then its place among those of the same time. */
function cursorsOf(sorted: readonly Begun[]): readonly bigint[] {
  let ties = 0
  return sorted.map(({ updated_at }, index) => {
    // Times 500, 500 and 400 give ties 0, 1, 0 and the cursors 5009999, 5009998 and 4009999, so
    // the values fall strictly along the list. BigInt keeps them exact, as a present-day time in
    // milliseconds times 10,000 exceeds what a number holds precisely.
    ties = sorted[index - 1]?.updated_at === updated_at ? ties + 1 : 0
    return BigInt(updated_at) * BigInt(TIES) + BigInt(TIES - 1 - ties)
  })
}

/** The latest first. */
export function listRecords(
  learner: Learner,
  records: readonly SessionRecord[],
  { cursor, limit, status }: AskedRecords,
): SessionRecordPage {
  // Equal times are ordered by id, so that tie counts come out the same on the next request. Ties
  // are counted after the filter, so a cursor fits only a list with the same status.
  const sorted = everythingBegun(learner, records)
    .filter((record) => status === undefined || record.status === status)
    .toSorted((a, b) => b.updated_at - a.updated_at || (a.id < b.id ? -1 : 1))
  const cursors = cursorsOf(sorted)
  // Looks for the first item below the cursor, not for the cursor itself, so paging goes on even
  // if the last item sent has since been updated and moved. If nothing is below it, findIndex
  // gives -1 and the page is empty.
  const first = cursor === undefined ? 0 : cursors.findIndex((own) => own < BigInt(cursor))
  const start = first === -1 ? sorted.length : first
  const items = sorted.slice(start, start + limit)
  const hasMore = start + items.length < sorted.length
  const last = cursors[start + items.length - 1]
  return {
    items: items.map((begun) => describeListed(begun.tell())),
    cursor: hasMore ? String(last) : null,
    hasMore,
  }
}
