import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import type { DriftAnswerDecision } from '@/ui/session/drift/resume-drift'
import type { SessionWordSource } from '@/ui/session/facts/session-word-source'

interface SessionRecordSourceOptions {
  readonly mode: 'rage' | 'speed' | 'fsrs'
  readonly bookId: string
  readonly side: Side
  readonly intent: 'continue' | 'restart'
  readonly sessionKey: string
  /** The key that the screen began with; only that session may resume. */
  readonly firstSessionKey: string
  readonly writesRecord: boolean
  readonly enabled: boolean
  readonly startWordId?: string | undefined
}

export interface SessionRecordSource {
  readonly source: SessionWordSource
  /** What the session's record is opened with; null when it keeps none, or as long as the settings load. */
  readonly recordRequest: SessionRecordStartBody | null
  readonly decided: boolean
  /** What the learner answered on the page before. */
  readonly handed: DriftAnswerDecision | null
  /** The record has to be opened before the words are known. */
  readonly opensFirst: boolean
  readonly peekDrift: ResumeDrift | null
  readonly walkedThrough: boolean
  readonly holdForOpeningCheck: boolean
  readonly rosterActive: boolean
  readonly settleOpening: (opening: SessionRecordOpening) => void
  readonly abandonOpening: () => void
  readonly refreshRoster: () => void
}

/** Decides whether a practice session goes on with a record or takes fresh words. */
export function useSessionRecordSource(_options: SessionRecordSourceOptions): SessionRecordSource {
  throw new Error('NOT BUILT')
}

/** Tells the source, then the caller, of each opening once. */
export function useSettleOpening(
  _opening: SessionRecordOpening | null,
  _source: Pick<SessionRecordSource, 'settleOpening'>,
  _onOpened?: (opening: SessionRecordOpening) => void,
): void {
  throw new Error('NOT BUILT')
}
