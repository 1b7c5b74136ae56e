/*
 * Carries an answer about changed words from the page where it was given to the session's page
 * that opens next. The first page stores it under a key built from what was asked, and the second
 * takes it out with the same key. It is lost when the sign-in has changed or too much time has
 * passed.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import { captureSession, isSessionCurrent, type SessionGeneration } from '@/ui/core/api/session-generation'
import type { DriftAnswerDecision } from './resume-drift'

/**
 * Inclusive: an answer is still given after 60,000 ms and no longer after 60,001.
 */
const KEPT_FOR_MS = 60_000

type AskedBefore =
  | { readonly kind: 'planned'; readonly bookId: string; readonly mode: Side; readonly dayNumber: number }
  | { readonly kind: 'record'; readonly mode: string; readonly bookId: string; readonly side: Side }

interface RememberedAnswer {
  readonly decision: DriftAnswerDecision
  readonly at: number
  /** Another learner may sign in before the session's page opens. */
  readonly signedIn: SessionGeneration | null
}

const answers = new Map<string, RememberedAnswer>()

/**
 * The kind comes first, so a planned day and a record can't share a key. Day 3 of book b in study
 * mode gives "planned:b:study:3".
 */
export function resumeDriftAnswerKey(asked: AskedBefore): string {
  const place =
    asked.kind === 'planned'
      ? [asked.bookId, asked.mode, asked.dayNumber]
      : [asked.mode, asked.bookId, asked.side]
  return [asked.kind, ...place].join(':')
}

/** Keeps what the learner answered before the session's page opened. */
export function rememberResumeDriftAnswer(
  key: string,
  decision: DriftAnswerDecision,
  now = Date.now(),
): void {
  answers.set(key, { decision, at: now, signedIn: captureSession() })
}

/** Gives it once, and only soon after. */
export function takeResumeDriftAnswer(key: string, now = Date.now()): DriftAnswerDecision | null {
  const answer = answers.get(key)
  // Deleted before the checks, so an answer that is too old or from another sign-in is gone as
  // well.
  answers.delete(key)
  if (!answer || !isSessionCurrent(answer.signedIn)) return null
  return now - answer.at <= KEPT_FOR_MS ? answer.decision : null
}
