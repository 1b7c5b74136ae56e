/*
 * Settles, once a record is open, whether the learner has to be asked about changed words, and
 * acts on the answer. A decision handed over from the page before is checked against the opening;
 * without one, the drift in the opening goes to the prompt. A decision that was applied ends in
 * `goOnWith` on both paths, which looks at the status of the record.
 */
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import type { SessionRecord, SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { isSameDriftCommand, parseResumeDrift, walkedSoFar } from '@/ui/session/drift/resume-drift'
import { type ResumeDriftPromptState, useResumeDriftPrompt } from '@/ui/session/drift/use-resume-drift-prompt'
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

const goOnAsItIs = () => {}

/** Asks about words that changed elsewhere since the record was left. */
export function useRecordResumeDrift({
  source,
  sessionKey,
  opening,
  reopenRecord,
  onReread,
  onExpired,
}: RecordResumeDriftOptions): RecordResumeDrift {
  // Keeps the session key instead of a flag, so a new session reads as not walked through without
  // a reset.
  const [walkedKey, setWalkedKey] = useState<string | null>(null)
  const [asked, setAsked] = useState<{
    readonly sessionKey: string
    readonly record: SessionRecord
  } | null>(null)

  function goOnWith({ status }: SessionRecord, readWords: () => void): void {
    if (status === 'ended') setWalkedKey(sessionKey)
    else if (status === 'expired') onExpired()
    else readWords()
  }

  const { prompt, ask } = useResumeDriftPrompt<SessionRecordOpening>({
    host: 'record',
    identity: sessionKey,
    send: reopenRecord,
    appliedOf: (answer) => answer.resume_drift_applied,
    // The words may have been read before this decision changed the record, so they are read
    // again.
    onApplied: ({ record }) => goOnWith(record, source.refreshRoster),
    onKeep: goOnAsItIs,
    onCancel: goOnAsItIs,
    onReread: () => onReread(),
    onFail: (error) => showErrorToast(normalizeError(error).userMessage),
  })

  const considerDrift = useEffectEvent((arrived: SessionRecordOpening) => {
    const { handed } = source
    // The learner has already chosen to go on as it is, so drift in this opening isn't asked about
    // again.
    if (handed?.kind === 'keep') return
    if (handed) {
      const isApplied = isSameDriftCommand(arrived.resume_drift_applied, handed.decision)
      // The words are read only now that the record is open, so they are up to date.
      if (isApplied) goOnWith(arrived.record, goOnAsItIs)
      else onReread()
      return
    }
    const { drift } = parseResumeDrift(arrived)
    if (!drift) return
    setAsked({ sessionKey, record: arrived.record })
    ask(drift)
  })
  // Remembers the session whose opening was considered: another `opening` object under the same
  // key doesn't bring the question back.
  const consideredKey = useRef<string | null>(null)
  // A layout effect runs before the browser paints, so the record set here is rendered before the
  // opened session is seen.
  useLayoutEffect(() => {
    if (!opening || consideredKey.current === sessionKey) return
    consideredKey.current = sessionKey
    considerDrift(opening)
  }, [opening, sessionKey])

  const record = asked?.sessionKey === sessionKey ? asked.record : null
  // Holds the session while the opening is still to come, since its arrival may raise the
  // question.
  const mayBeAsked = source.peekDrift !== null || source.opensFirst
  return {
    prompt,
    ...walkedSoFar(record),
    hold: prompt !== null || (opening === null && mayBeAsked),
    walkedThrough: walkedKey === sessionKey,
  }
}
