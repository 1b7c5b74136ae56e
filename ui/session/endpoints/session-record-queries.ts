import { queryOptions, skipToken, useQuery } from '@tanstack/react-query'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import {
  type AskedRecords,
  fetchSessionRecord,
  fetchSessionRecords,
  peekSessionRecord,
} from './session-records'

export const SESSION_RECORD_QUERY_KEYS = {
  resume: (sessionKey: string) => ['session-record-resume', sessionKey],
  roster: (sessionKey: string, recordId: string | null) => ['session-record-roster', sessionKey, recordId],
}

export function sessionRecordPageQuery(asked: AskedRecords) {
  return queryOptions({
    queryKey: queryKeys.sessionRecordPage(asked.unfinishedOnly, asked.cursor, asked.limit),
    queryFn: () => fetchSessionRecords(asked),
    meta: contentQueryMeta,
  })
}

export function useSessionRecord(recordId: string | null) {
  return useQuery({
    queryKey: queryKeys.sessionRecord(recordId),
    queryFn: recordId === null ? skipToken : () => fetchSessionRecord(recordId),
    meta: contentQueryMeta,
  })
}

/** What starting would do now. It may have changed with every word studied, so each use reads it anew. */
export function sessionRecordPeekQuery(request: SessionRecordStartBody | null) {
  return queryOptions({
    queryKey: queryKeys.sessionRecordPreview(request ?? {}),
    queryFn: request ? () => peekSessionRecord(request) : skipToken,
    staleTime: 0,
    meta: contentQueryMeta,
  })
}

export const useSessionRecordPeek = (request: SessionRecordStartBody | null) =>
  useQuery(sessionRecordPeekQuery(request))

/** Whether a session resumes is decided once, however its settings change later. */
export function useSessionRecordResume(sessionKey: string, request: SessionRecordStartBody | null) {
  return useQuery({
    queryKey: SESSION_RECORD_QUERY_KEYS.resume(sessionKey),
    queryFn: request && request.intent !== 'restart' ? () => peekSessionRecord(request) : skipToken,
    staleTime: Number.POSITIVE_INFINITY,
    meta: contentQueryMeta,
  })
}

/** How many words a session opened anew would have, where nothing can be resumed. */
export function freshQueueTotal(peek: SessionRecordPeek | null | undefined): number | null {
  return peek && peek.kind !== 'resumable' ? peek.fresh_queue_total : null
}
