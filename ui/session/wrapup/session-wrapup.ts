import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDriftDecision, SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import type { SessionNewMarks, SkipHistory } from '@/shared/contracts/learning/settlement'

export type EndReason = 'complete' | 'exit'

/** How a session ended; fixed by the first call that ends it. */
export interface EndFacts {
  readonly reason: EndReason
  /** The learner reached the end. */
  readonly finished: boolean
  readonly endedAt: string
}

export interface WalkProgress {
  readonly passed: number
  readonly total: number | null
}

/** What the server says of a session record when it ends. */
export interface RecordEndFacts {
  readonly marks: SessionNewMarks | null
  readonly skipHistory: SkipHistory | null
}

export interface WrapupOptions<Receipt> {
  /** Opens the timed learning session, whose id is the session's key. */
  readonly begin?: (() => Promise<unknown>) | undefined
  /** Called once, when the end is fixed; what it gives settles the session on the server, and may be called again. */
  readonly prepare: (end: EndFacts) => () => Promise<Receipt>
  readonly onReceipt?: ((receipt: Receipt) => void) | undefined
  /** What the session record is opened with; null when the session keeps none. */
  readonly record: SessionRecordStartBody | null
  /** Which waiting judgments belong to the session. */
  readonly judgments: { readonly sessionId: string } | { readonly dayId: string } | null
  /** Hears, while the session is under way, that its record can't be opened for good. True when that is dealt with. */
  readonly onRecordRefused?: ((error: unknown) => boolean) | undefined
  /** The session goes through the words that its record has fixed. Read once. */
  readonly rosterTakeover?: boolean | undefined
}

/** Opens, advances and ends one study session on the server, each exactly once, also when the network is down. */
export interface SessionWrapup<Receipt> {
  readonly key: string
  /** 0 while a session over a record's own words waits for that record, else 1. */
  readonly epoch: number
  update(options: WrapupOptions<Receipt>): void
  open(): Promise<void>
  /** So many words are passed, the last of them `walkedWordId`. */
  advance(position: number, step: AdvanceStep): void
  /** For the learner who ends it: tries again however often the server has refused. */
  settle(reason: EndReason, finished: boolean): Promise<Receipt>
  /** For a screen that goes. True when it is settled, false when it waits or was given up. */
  leave(): Promise<boolean>
  readonly queued: Promise<void>
  readonly recordEndSettled: Promise<void>
  reopenRecord(decision: ResumeDriftDecision): Promise<SessionRecordOpening>
  onRecordOpened(listener: (opening: SessionRecordOpening) => void): () => void
  onProgress(listener: (progress: WalkProgress) => void): () => void
  onRecordOpenStalled(listener: (error: unknown) => void): () => void
  onRecordEnded(listener: (facts: RecordEndFacts) => void): () => void
}

export interface AdvanceStep {
  readonly walkedWordId: string | undefined
  /** Counts only for this record. */
  readonly onlyFor?: string | undefined
  /** Counts only while the session's epoch is this one. */
  readonly epoch?: number | undefined
}
