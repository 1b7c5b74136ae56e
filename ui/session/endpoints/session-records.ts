/*
 * Sends the requests that list, read, preview, start, advance and end session records, handing
 * `apiData` the response schema that belongs to each. A start and a peek post the same kind of
 * body to sibling paths, while advancing and ending put theirs below the path of one record.
 * Nothing is kept here between calls, so the caller supplies the record id and the cursor every
 * time.
 */
import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import { SkippedPage } from '@/shared/contracts/learning/practice'
import {
  SessionRecord,
  SessionRecordAdvanced,
  SessionRecordEnded,
  SessionRecordOpening,
  SessionRecordPage,
  SessionRecordPeek,
} from '@/shared/contracts/learning/record-answers'
import type {
  SessionRecordAdvanceRequest,
  SessionRecordEndRequest,
  SessionRecordStartBody,
} from '@/shared/contracts/learning/session-records'
import { SKIPPED_SEGMENT } from '@/shared/contracts/learning/settlement'
import { apiData } from '@/ui/core/api/api-data'
import { queryString } from './query-string'

const RECORDS = '/api/v1/user/session-records'
/**
 * The id is encoded so that it stays one path segment: `a/b` becomes `a%2Fb` and cannot reach into
 * another route.
 */
const recordPath = (recordId: string) => `${RECORDS}/${encodeURIComponent(recordId)}`

export interface AskedRecords {
  readonly limit: number
  readonly cursor?: string | null | undefined
  readonly unfinishedOnly: boolean
}

export function fetchSessionRecords({
  limit,
  cursor,
  unfinishedOnly,
}: AskedRecords): Promise<SessionRecordPage> {
  // A null cursor and an absent one both reach the query builder as undefined. The status is
  // undefined too unless only unfinished records are asked for.
  const query = queryString({
    limit,
    cursor: cursor ?? undefined,
    status: unfinishedOnly ? 'in_progress' : undefined,
  })
  return apiData(SessionRecordPage, '获取学习记录', `${RECORDS}?${query}`)
}

export function fetchSessionRecord(recordId: string): Promise<SessionRecord> {
  return apiData(SessionRecord, '读取学习记录', recordPath(recordId))
}

export function startSessionRecord(request: SessionRecordStartBody): Promise<SessionRecordOpening> {
  return apiData(SessionRecordOpening, '开始一场记录', `${RECORDS}/start`, {
    method: 'POST',
    body: JSON.stringify(request),
  })
}

/** Says what starting would do, and does nothing. */
export function peekSessionRecord(request: SessionRecordStartBody): Promise<SessionRecordPeek> {
  return apiData(SessionRecordPeek, '读取上次那场', `${RECORDS}/peek`, {
    method: 'POST',
    body: JSON.stringify(request),
  })
}

export async function advanceSessionRecord(
  recordId: string,
  { position, walked_word_id }: SessionRecordAdvanceRequest,
): Promise<void> {
  // The answer is awaited but not passed on, so a caller learns only that the call went through
  // or, by a rejection, that it did not.
  await apiData(SessionRecordAdvanced, '推进一场记录', `${recordPath(recordId)}/advance`, {
    method: 'PUT',
    body: JSON.stringify({ position, walked_word_id }),
  })
}

export function endSessionRecord(
  recordId: string,
  request: SessionRecordEndRequest,
): Promise<SessionRecordEnded> {
  return apiData(SessionRecordEnded, '结束一场记录', `${recordPath(recordId)}/end`, {
    method: 'PUT',
    body: JSON.stringify(request),
  })
}

interface AskedSkippedWords {
  readonly reason: ExclusionReason
  readonly offset: number
  /** What was left out at one later visit; the opening when absent. */
  readonly segment?: string | undefined
}

export function fetchOpeningSkipped(
  recordId: string,
  { reason, offset, segment }: AskedSkippedWords,
): Promise<SkippedPage> {
  // The key of the segment is computed because its name is a constant shared with the contracts.
  const query = queryString({ skipped_reason: reason, skipped_offset: offset, [SKIPPED_SEGMENT]: segment })
  return apiData(SkippedPage, '读取这次跳过的词', `${recordPath(recordId)}/opening-skipped?${query}`)
}
