/*
 * Fetches the words and settings that practice runs on. The reads put their parameters into the
 * query string, where undefined ones are dropped and null is sent as text. The rage settings are
 * read and written at the same path, and a write returns the settings from the server's reply.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { ExclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import { CandidatePage, RageConfig, ReviewQueue } from '@/shared/contracts/learning/practice'
import { apiData } from '@/ui/core/api/api-data'
import { type QueryParams, queryString } from './query-string'

const LEARNING = '/api/v1/user/learning'

/**
 * Lets a caller abandon a read that it no longer needs; the signal is handed on with the request.
 */
interface Abortable {
  readonly signal?: AbortSignal
}

/** Words that rage and speed practice can draw on, or those that a session record has fixed. */
export function fetchCandidates(params: QueryParams, options?: Abortable): Promise<CandidatePage> {
  return apiData(CandidatePage, '获取候选词', `${LEARNING}/candidates?${queryString(params)}`, options)
}

export function fetchFsrsReviewQueue(params: QueryParams, options?: Abortable): Promise<ReviewQueue> {
  const query = queryString(params)
  return apiData(ReviewQueue, '获取智能复习队列', `${LEARNING}/fsrs/review-queue?${query}`, options)
}

export function fetchRageConfig(params: QueryParams): Promise<RageConfig> {
  return apiData(RageConfig, '获取狂暴配置', `${LEARNING}/rage/config?${queryString(params)}`)
}

/**
 * The book and side say whose settings are written; the exclusions travel beside them as members
 * of the same flat body.
 */
interface RageTarget extends ExclusionFields {
  readonly book_id: string
  readonly side: Side
  readonly daily_target: number
  readonly hide_done: boolean
}

export function putRageConfig(target: RageTarget): Promise<RageConfig> {
  return apiData(RageConfig, '更新狂暴目标', `${LEARNING}/rage/config`, {
    method: 'PUT',
    body: JSON.stringify(target),
  })
}
