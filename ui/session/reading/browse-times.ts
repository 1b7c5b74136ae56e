/*
 * Keeps the times and distinct words of one browsing pass and forms the start and end requests
 * from them. `record` feeds both until `endBody` closes the pass. The clock is passed in as `now`,
 * so a caller decides what time it is.
 */
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type {
  LearningSessionEndRequest,
  LearningSessionStartRequest,
  RebrowsePosition,
} from '@/shared/contracts/learning/learning-sessions'

type BrowseMode = LearningSessionStartRequest['mode']

export interface BrowsedSession {
  readonly mode: BrowseMode
  readonly side: Side
  readonly bookId: string | null
  /** Only when a finished Day is read again. */
  readonly dayId?: string | undefined
}

const MAX_INTERACTIONS = 5_000
const APART_MS = 1_000

/** What the server hears of the time of one pass: when it began, when pages were turned, how many words were shown. */
export function createBrowseTimes(mode: BrowseMode, now: () => number) {
  // A set, so a word that is shown again counts once.
  const shown = new Set<string>()
  const interactions: number[] = []
  const textOf = (at: number) => new Date(at).toISOString()
  let isOver = false

  return {
    sessionId: `browse:${mode}:${randomUuid()}`,

    startBody({ side, bookId, dayId }: BrowsedSession, id: string): LearningSessionStartRequest {
      // The start itself becomes the first time when nothing has been recorded yet. A word
      // recorded within the next second then adds no second entry.
      if (interactions.length === 0) interactions.push(now())
      return {
        id,
        book_id: bookId,
        mode,
        side,
        started_at: textOf(interactions[0] ?? now()),
        pass_method: 'browse',
        ...(mode === 'rebrowse' && dayId !== undefined && { day_id: dayId }),
      }
    },

    /** False when the pass is over. */
    record(wordId: string): boolean {
      // Times are compared with the last one kept, not the last page turned. Turns at 0, 400, 900
      // and 1300 ms keep 0 and 1300. Past the limit of entries no times are added, but words still
      // count.
      if (isOver) return false
      shown.add(wordId)
      const last = interactions.at(-1)
      const isApart = last === undefined || now() - last >= APART_MS
      if (isApart && interactions.length < MAX_INTERACTIONS) interactions.push(now())
      return true
    },

    /** Nothing is recorded after it. */
    endBody(endedAt: string, position?: RebrowsePosition): LearningSessionEndRequest {
      // Set before the body is formed, so later calls of `record` return false. Nobody judges
      // words while browsing, hence the zero counts.
      isOver = true
      return {
        ended_at: endedAt,
        duration_ms: 0,
        word_count: shown.size,
        recognized_count: 0,
        fuzzy_count: 0,
        unknown_count: 0,
        browsed_word_count: shown.size,
        interaction_ats: interactions.map(textOf),
        ...(mode === 'rebrowse' && position && { rebrowse_position: position }),
      }
    },
  }
}
