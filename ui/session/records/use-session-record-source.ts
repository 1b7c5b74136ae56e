import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { resumeDriftAnswerKey, takeResumeDriftAnswer } from '@/ui/session/drift/answer-memo'
import { type DriftAnswerDecision, parseResumeDrift } from '@/ui/session/drift/resume-drift'
import { useSessionRecordResume } from '@/ui/session/endpoints/session-record-queries'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { useFsrsDailyLimits } from '@/ui/session/review-settings/daily-limits'
import type { SessionWordSource } from '@/ui/session/skipped/session-word-source'
import {
  awaitsOpening,
  decideSource,
  isSourceDecided,
  isWalkedThrough,
  type OpenedWords,
  rosterRecordId,
  type SourceFacts,
  wordsAfterOpening,
} from './source-decision'
import { usePracticeSessionRecordRequest } from './use-practice-record-request'
import { useRecordRoster } from './use-record-roster'

interface SessionRecordSourceOptions {
  readonly mode: PracticeMode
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
  /** The session can't begin before its record is open. */
  readonly holdForOpeningCheck: boolean
  readonly rosterActive: boolean
  readonly settleOpening: (opening: SessionRecordOpening) => void
  readonly abandonOpening: () => void
  readonly refreshRoster: () => void
}

/** Asks for a record to go on with, once there is a request. */
function useResumePeek(
  { mode, bookId }: Pick<SessionRecordSourceOptions, 'mode' | 'bookId'>,
  sessionKey: string,
  request: SessionRecordStartBody | null,
): { readonly peek: SourceFacts['peek']; readonly drift: ResumeDrift | null } {
  const { isError, data } = useSessionRecordResume(sessionKey, request)
  // Smart review can't ask without its limits. Its fresh words say what is wrong, and read them again.
  const lacksLimits = useFsrsDailyLimits(mode === 'fsrs', bookId).status === 'error'
  if (!data) return { peek: { status: isError || lacksLimits ? 'failed' : 'pending' }, drift: null }
  const found = data.kind === 'resumable' ? data : null
  return {
    peek: { status: 'answered', recordId: found?.record.id ?? null },
    drift: parseResumeDrift(found).drift,
  }
}

/** What came of each session's opening. What comes late of one must not touch the words of the next. */
function useOpenedWords(sessionKey: string) {
  const [bySession, setBySession] = useState<ReadonlyMap<string, OpenedWords>>(new Map())
  const keep = (words: OpenedWords) => setBySession((known) => new Map(known).set(sessionKey, words))
  return [bySession.get(sessionKey) ?? null, keep] as const
}

/** Decides whether a practice session goes on with a record or takes fresh words. */
export function useSessionRecordSource({
  sessionKey,
  firstSessionKey,
  writesRecord,
  enabled,
  ...practice
}: SessionRecordSourceOptions): SessionRecordSource {
  const mayResume = sessionKey === firstSessionKey && practice.intent === 'continue'
  const [answerBefore] = useState(() =>
    writesRecord && mayResume
      ? takeResumeDriftAnswer(resumeDriftAnswerKey({ kind: 'record', ...practice }))
      : null,
  )
  const handed = mayResume ? answerBefore : null
  const decision = handed?.kind === 'decide' ? handed.decision : null

  const [opened, keepOpened] = useOpenedWords(sessionKey)
  const request = usePracticeSessionRecordRequest(practice)
  // A session under way is not asked about again: what it could go on with by now is itself.
  const asked = writesRecord && enabled && !opened ? request : null
  const { peek, drift } = useResumePeek(practice, firstSessionKey, asked)

  const facts: SourceFacts = {
    writesRecord,
    mayResume,
    startsAtWord: practice.startWordId !== undefined,
    decision,
    peek,
    opened,
  }
  const { roster, refresh } = useRecordRoster({
    ...practice,
    sessionKey,
    recordId: rosterRecordId(facts),
    enabled,
  })
  const walkedThrough = isWalkedThrough(roster)
  const isAwaited = awaitsOpening(facts)
  const mayAskAboutDrift = mayResume && !handed && opened?.kind !== 'fresh'

  return {
    source: decideSource(facts, roster),
    recordRequest:
      writesRecord && request ? { ...request, ...(decision && { resume_drift_decision: decision }) } : null,
    decided: isSourceDecided(facts),
    handed,
    opensFirst: decision !== null && opened?.kind !== 'fresh',
    peekDrift: mayAskAboutDrift ? drift : null,
    walkedThrough: walkedThrough && opened !== null,
    holdForOpeningCheck: isAwaited || (walkedThrough && opened === null),
    rosterActive: roster.status === 'loading' || roster.status === 'ready' || isAwaited,
    settleOpening: (opening) => keepOpened(wordsAfterOpening(facts, opening)),
    abandonOpening: () => keepOpened({ kind: 'fresh' }),
    refreshRoster: refresh,
  }
}

/** Tells the source, then the caller, of each opening once. */
export function useSettleOpening(
  opening: SessionRecordOpening | null,
  source: Pick<SessionRecordSource, 'settleOpening'>,
  onOpened?: (opening: SessionRecordOpening) => void,
): void {
  const settled = useRef<SessionRecordOpening | null>(null)
  const settle = useEffectEvent((arrived: SessionRecordOpening) => {
    source.settleOpening(arrived)
    onOpened?.(arrived)
  })
  useLayoutEffect(() => {
    if (!opening || settled.current === opening) return
    settled.current = opening
    settle(opening)
  }, [opening])
}
