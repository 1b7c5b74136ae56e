import type { TimeBucket } from '@/shared/contracts/books/data-center'
import { businessDateOf, businessDayStartOf, DAY_MS } from '@/shared/contracts/calendar/business-date'
import type { Account } from '../data/account'
import { HOUR, MINUTE, SECOND } from '../data/clock'
import type { StudyTrack } from '../data/study-log'

/** A pause longer than this ended the study; nothing of it counts. */
const LONGEST_PAUSE = 15 * MINUTE
/** Of a shorter pause this much counts at most. */
const MOST_CREDIT = 5 * MINUTE

export function bucketOf(at: number): TimeBucket {
  const hour = (at - businessDayStartOf(at)) / HOUR
  if (hour < 5 || hour >= 18) return 'evening'
  if (hour < 9) return 'morning'
  return hour < 12 ? 'forenoon' : 'afternoon'
}

interface Span {
  readonly from: number
  readonly ms: number
}

/** The study time between two actions, cut where the study day turns. */
function spansBetween(from: number, to: number): readonly Span[] {
  const pause = to - from
  if (pause > LONGEST_PAUSE) return []
  const end = from + Math.min(pause, MOST_CREDIT)
  const midnight = businessDayStartOf(from) + DAY_MS
  if (end <= midnight) return [{ from, ms: end - from }]
  return [
    { from, ms: midnight - from },
    { from: midnight, ms: end - midnight },
  ]
}

/** The time of one track on one date and in one part of the day. */
interface Share {
  readonly dayStart: number
  readonly bucket: TimeBucket
  ms: number
}

const sharesOfTracks = new WeakMap<StudyTrack, readonly Share[]>()

function sharesOf(track: StudyTrack): readonly Share[] {
  const known = sharesOfTracks.get(track)
  if (known) return known
  const shares: Share[] = []
  for (const [index, action] of track.actions.entries()) {
    for (const { from, ms } of spansBetween(track.actions[index - 1] ?? action, action)) {
      const dayStart = businessDayStartOf(from)
      const bucket = bucketOf(from)
      const last = shares.at(-1)
      if (last?.dayStart === dayStart && last.bucket === bucket) last.ms += ms
      else shares.push({ dayStart, bucket, ms })
    }
  }
  sharesOfTracks.set(track, shares)
  return shares
}

/** Notes that the learner did something in a visit or session. Actions may arrive late. */
export function noteActions(account: Account, trackId: string, actions: readonly number[]): void {
  const known = account.tracks.get(trackId)
  const all = [...new Set([...(known?.actions ?? []), ...actions])].toSorted((a, b) => a - b)
  account.tracks.put({ ...known, id: trackId, actions: all })
}

/** Notes when a visit ended. One that has ended already, or never began, takes no more time. */
export function noteVisitEnd(account: Account, trackId: string | undefined, endedAt: number): void {
  const track = account.tracks.get(trackId ?? '')
  if (!track || track.ended) return
  account.tracks.put({ ...track, ended: true })
  noteActions(account, track.id, [endedAt])
}

/** Rounded last: a quick learner needs less than half a second for many a word. */
const wholeSeconds = (ms: number) => Math.round(ms / SECOND)

function trackMs(track: StudyTrack | undefined): number {
  return (track ? sharesOf(track) : []).reduce((sum, share) => sum + share.ms, 0)
}

/** Seconds of study in several visits or sessions together. */
export function secondsInTracks(account: Account, trackIds: readonly string[]): number {
  return wholeSeconds(trackIds.reduce((sum, id) => sum + trackMs(account.tracks.get(id)), 0))
}

function secondsBy<Key>(account: Account, keyOf: (share: Share) => Key): Map<Key, number> {
  const sums = new Map<Key, number>()
  for (const track of account.tracks) {
    for (const share of sharesOf(track)) sums.set(keyOf(share), (sums.get(keyOf(share)) ?? 0) + share.ms)
  }
  return new Map([...sums].map(([key, ms]) => [key, wholeSeconds(ms)]))
}

/** Seconds of study by date, over everything. */
export function secondsByDate(account: Account): ReadonlyMap<string, number> {
  const byStart = secondsBy(account, (share) => share.dayStart)
  return new Map([...byStart].map(([start, seconds]) => [businessDateOf(start), seconds]))
}

export function secondsByBucket(account: Account): ReadonlyMap<TimeBucket, number> {
  return secondsBy(account, (share) => share.bucket)
}

export function longestSession(account: Account): number {
  return wholeSeconds(account.tracks.items.reduce((longest, track) => Math.max(longest, trackMs(track)), 0))
}

export function secondsOn(account: Account, at: number): number {
  return secondsBy(account, (share) => share.dayStart).get(businessDayStartOf(at)) ?? 0
}

/** The two times that every answer about a session carries. */
export function studyTimes(account: Account, trackId: string | undefined, now: number) {
  return {
    time_spent_seconds: wholeSeconds(trackMs(account.tracks.get(trackId ?? ''))),
    today_total_seconds: secondsOn(account, now),
  }
}
