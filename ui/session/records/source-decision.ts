import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { isSameDriftCommand } from '@/ui/session/drift/resume-drift'
import type { SessionWordSource } from '@/ui/session/skipped/session-word-source'
import { rosterIndexForPosition } from './roster-index'

type RosterWords = Omit<Extract<SessionWordSource, { readonly kind: 'roster' }>, 'kind'>
type UnreadableRoster = Omit<Extract<SessionWordSource, { readonly kind: 'unavailable' }>, 'kind'>

/** The words that a session record has fixed, as far as they are read. */
export type RecordRoster =
  | { readonly status: 'idle' }
  | { readonly status: 'loading' }
  /** The record is gone when the server no longer knows it, or has ended it. */
  | ({ readonly status: 'failed'; readonly isGone: boolean } & UnreadableRoster)
  | ({ readonly status: 'ready' } & RosterWords)

/** Which words the opening of the session's record has settled on; fresh ones for good. */
export type OpenedWords =
  | {
      readonly kind: 'roster'
      readonly recordId: string
      /** Only the opening named the record: no peek had found it before. */
      readonly isAdopted: boolean
    }
  | { readonly kind: 'fresh' }

/** What decides where the words of a practice session come from. */
export interface SourceFacts {
  readonly writesRecord: boolean
  /** Only the session that a screen begins with may go on with a record, and no restart does. */
  readonly mayResume: boolean
  readonly startsAtWord: boolean
  /** What the learner decided on the page before; the record is opened with it. */
  readonly decision: ResumeDriftDecision | null
  /** The record that a peek found. */
  readonly peek:
    | { readonly status: 'pending' }
    | { readonly status: 'failed' }
    | { readonly status: 'answered'; readonly recordId: string | null }
  /** Null until the record is opened or refused. */
  readonly opened: OpenedWords | null
}

/** Only the opened record can say which words there are. */
export function awaitsOpening({ writesRecord, startsAtWord, decision, opened }: SourceFacts): boolean {
  return writesRecord && !opened && (startsAtWord || decision !== null)
}

/** A record that may be gone on with has to be looked for, unless its opening brings the words anyway. */
const asksForRecord = ({ writesRecord, mayResume, startsAtWord, decision }: SourceFacts): boolean =>
  writesRecord && mayResume && !startsAtWord && decision === null

/** The record whose words the session goes through, if it is known. */
export function rosterRecordId(facts: SourceFacts): string | null {
  const { peek, opened } = facts
  if (opened) return opened.kind === 'roster' ? opened.recordId : null
  return asksForRecord(facts) && peek.status === 'answered' ? peek.recordId : null
}

export function isSourceDecided(facts: SourceFacts): boolean {
  const { peek, opened } = facts
  return !asksForRecord(facts) || opened !== null || peek.status !== 'pending'
}

export function decideSource(facts: SourceFacts, roster: RecordRoster): SessionWordSource {
  if (roster.status === 'ready') {
    const { status, ...words } = roster
    return { kind: 'roster', ...words }
  }
  const isAdopted = facts.opened?.kind === 'roster' && facts.opened.isAdopted
  if (roster.status === 'failed' && (isAdopted || !roster.isGone)) {
    const { recordId, error, retry } = roster
    return { kind: 'unavailable', recordId, error, retry }
  }
  const isOpen = roster.status === 'loading' || awaitsOpening(facts) || !isSourceDecided(facts)
  return { kind: isOpen ? 'deciding' : 'fresh' }
}

/**
 * What an opening means for the words. Without an answer to the peek nobody knew of the record that the server now goes
 * on with: its words are taken then, since fresh ones would be counted at its position.
 */
export function wordsAfterOpening(facts: SourceFacts, opening: SessionRecordOpening): OpenedWords {
  const { record, kind, resume_drift_applied: applied } = opening
  const fresh: OpenedWords = { kind: 'fresh' }
  const adopted: OpenedWords = { kind: 'roster', recordId: record.id, isAdopted: true }
  if (facts.opened?.kind === 'fresh') return fresh
  if (facts.decision) {
    return isSameDriftCommand(applied, facts.decision) && record.status === 'in_progress' ? adopted : fresh
  }
  if (facts.startsAtWord) return adopted
  if (kind !== 'resumed') return fresh
  const wasMissed = facts.mayResume && facts.peek.status !== 'answered'
  if (wasMissed) return adopted
  return record.id === rosterRecordId(facts)
    ? { kind: 'roster', recordId: record.id, isAdopted: false }
    : fresh
}

/** No word of the record is left to go through. */
export function isWalkedThrough(roster: RecordRoster): boolean {
  return (
    roster.status === 'ready' &&
    roster.words.length > 0 &&
    rosterIndexForPosition(roster.words, roster.position) >= roster.words.length
  )
}
