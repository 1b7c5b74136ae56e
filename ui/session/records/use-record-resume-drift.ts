import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import type { ResumeDriftPromptState } from '@/ui/session/drift/use-resume-drift-prompt'
import type { SessionRecordSource } from './use-session-record-source'

interface RecordResumeDriftOptions {
  readonly source: SessionRecordSource
  readonly sessionKey: string
  readonly opening: SessionRecordOpening | null
  readonly reopenRecord: (decision: ResumeDriftDecision) => Promise<SessionRecordOpening>
  readonly onReread: () => void
  readonly onExpired: () => void
}

export interface RecordResumeDrift {
  readonly prompt: ResumeDriftPromptState | null
  readonly remainingWords: number | null
  readonly walkedNone: boolean
  /** Nothing may be studied before the question is answered. */
  readonly hold: boolean
  readonly walkedThrough: boolean
}

/** Asks about words that changed elsewhere since the record was left. */
export function useRecordResumeDrift(_options: RecordResumeDriftOptions): RecordResumeDrift {
  throw new Error('NOT BUILT')
}
