/*
 * Holds back the opening of a session record while a question about changed words is unanswered.
 * Without drift the caller goes on at once; otherwise the drift is kept in state with the caller's
 * two callbacks, and the dialog runs one of them. The decision isn't sent from here but left in
 * the answer memo, under a key made of mode, book and side.
 */
import { useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import { rememberResumeDriftAnswer, resumeDriftAnswerKey } from './answer-memo'
import {
  buildResumeDriftDecision,
  parseResumeDrift,
  type ResumeDriftAnswer,
  walkedSoFar,
} from './resume-drift'

interface RecordDriftHostOptions {
  readonly mode: string
  readonly bookId: string
  readonly side: Side
  /** What starting the session would do. */
  readonly preview: SessionRecordPeek | null | undefined
  readonly enabled: boolean
}

/** The question about changed words as a dialog draws it. */
interface RecordDriftDialog {
  readonly open: boolean
  readonly drift: ResumeDrift | null
  readonly host: 'record'
  readonly remainingWords: number | null
  readonly walkedNone: boolean
  readonly onAnswer: (answer: ResumeDriftAnswer) => void
  readonly onCancel: () => void
}

interface OpenQuestion {
  /** What the learner sees stays as it was asked. */
  readonly drift: ResumeDrift
  readonly proceed: () => void
  readonly back: () => void
}

/** Asks before a session opens; the session itself sends the answer. */
export function useRecordDriftHost({ mode, bookId, side, preview, enabled }: RecordDriftHostOptions) {
  // Null means that no question is open.
  const [asked, setAsked] = useState<OpenQuestion | null>(null)
  const resumable = preview?.kind === 'resumable' ? preview : null
  const drift = enabled ? parseResumeDrift(resumable).drift : null

  // The word counts follow the latest preview, unlike the drift, which is fixed while a question
  // is open.
  const dialog: RecordDriftDialog = {
    open: asked !== null,
    drift: asked?.drift ?? drift,
    host: 'record',
    ...walkedSoFar(resumable?.record),
    onAnswer(answer) {
      if (!asked) return
      setAsked(null)
      const key = resumeDriftAnswerKey({ kind: 'record', mode, bookId, side })
      // Stored before going on, so that the session being opened can find it. It is built from the
      // drift that was shown, not from a newer preview. With nothing ticked, a "keep" is stored.
      rememberResumeDriftAnswer(key, buildResumeDriftDecision(asked.drift, answer))
      asked.proceed()
    },
    onCancel() {
      // Cancelling leaves no decision in the memo.
      setAsked(null)
      asked?.back()
    },
  }
  return {
    continueWith(proceed: () => void, back: () => void): void {
      if (drift) setAsked({ drift, proceed, back })
      else proceed()
    },
    dialog,
  }
}
