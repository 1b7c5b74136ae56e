import { normalizeError } from '@/ui/core/failures/normalize-error'
import { emptyStateForSkips, type SessionAvailability } from '@/ui/session/plans/availability'

interface RageFigures {
  readonly remainingCandidates: number | null
  readonly remainingToday: number | null
  readonly isFetching: boolean
  readonly error: unknown
}

interface PracticeStart {
  /** What the words that other books cover have to say, before anything else. */
  readonly scope: SessionAvailability | null
  /** The settings are about to become those of a record. */
  readonly aligning: boolean
  /** Null in speed practice, which has no target. */
  readonly rage: RageFigures | null
  readonly isPeeking: boolean
  /** Words of a session that begins anew; null when it isn't known or one can be gone on with. */
  readonly freshTotal: number | null
  readonly skipped: number
  readonly skipFlags: Parameters<typeof emptyStateForSkips>[0]
  readonly onRetry: () => void
}

const loading: SessionAvailability = { state: 'loading' }

const nothingLeft = (reason: '今天的狂暴目标已完成' | '这本词书暂时没有可练的词'): SessionAvailability => ({
  state: 'empty',
  reason,
  adjustTarget: null,
})

/** What can be said of a practice session before it starts. */
export function practiceAvailability(start: PracticeStart): SessionAvailability {
  const { rage, freshTotal, skipped } = start
  if (start.scope) return start.scope
  if (start.aligning) return loading
  if (!rage) return { state: 'ready', willPass: null, skipped }
  if (rage.isFetching) return loading
  if (rage.error)
    return { state: 'error', message: normalizeError(rage.error).userMessage, retry: start.onRetry }

  const hasCandidates = (rage.remainingCandidates ?? 0) > 0
  if (hasCandidates && (rage.remainingToday ?? 0) === 0) return nothingLeft('今天的狂暴目标已完成')
  if (hasCandidates && start.isPeeking) return loading
  if (!hasCandidates || freshTotal === 0)
    return emptyStateForSkips(start.skipFlags) ?? nothingLeft('这本词书暂时没有可练的词')
  return { state: 'ready', willPass: freshTotal, skipped }
}
