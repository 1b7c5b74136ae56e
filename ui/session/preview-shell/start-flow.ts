import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'

/** What can be gone on with instead of beginning anew. */
export interface ResumableSession {
  readonly startedAt: string
  readonly sessionKey: string
}

/** What stands between the start dialog and the session. */
type StartQuestion = 'completed-day' | 'changed-words' | 'none'

interface ConfirmedStart {
  readonly path: 'start' | 'browse'
  readonly restart: boolean
  readonly isDayCompleted: boolean
  readonly canContinue: boolean
  readonly asksAboutChanges: boolean
}

/** A restart takes the words anew, so there is nothing to ask about them. */
export function nextQuestion(start: ConfirmedStart): StartQuestion {
  if (start.isDayCompleted && start.path === 'start') return 'completed-day'
  return !start.restart && start.canContinue && start.asksAboutChanges ? 'changed-words' : 'none'
}

/** Null for a session that begins anew. */
export function resumedSession(
  restart: boolean,
  scopeResume: ResumableSession | undefined,
  record: SessionRecordPeek | null | undefined,
): ResumableSession | null {
  if (restart) return null
  if (scopeResume) return scopeResume
  return record?.kind === 'resumable'
    ? { startedAt: record.record.started_at, sessionKey: record.record.id }
    : null
}
