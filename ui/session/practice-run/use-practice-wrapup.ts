import { useEffect, useEffectEvent } from 'react'
import { toast } from 'sonner'
import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { StudyTimes } from '@/shared/contracts/learning/study-times'
import { httpStatusOf } from '@/ui/core/failures/error-detail'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { returnAfterRecordChanged } from '@/ui/session/drift/record-changed'
import { classifyResumeDriftError } from '@/ui/session/drift/resume-drift'
import { emptyReasonMessage } from '@/ui/session/plans/availability'
import { practiceEmptyCopy } from '@/ui/session/plans/scene-copy'
import { rosterPositionAfter } from '@/ui/session/records/roster-index'
import { type RecordResumeDrift, useRecordResumeDrift } from '@/ui/session/records/use-record-resume-drift'
import { useSettleOpening } from '@/ui/session/records/use-session-record-source'
import { type SessionWrapupBinding, useSessionWrapup } from '@/ui/session/wrapup/use-session-wrapup'
import type { PracticeRun } from './practice-run'
import type { PracticeWalk } from './practice-walk'
import { timedSession } from './timed-session'
import type { PracticeWords } from './use-practice-words'

export interface PracticeExits {
  /** Leaves the session for the practice preview. */
  readonly onReturnToPreview: () => void
  readonly onRecordOpened?: ((opening: SessionRecordOpening) => void) | undefined
  /** True when the page has dealt with the refusal as a review that is locked. */
  readonly onReviewLocked?: ((error: unknown) => boolean) | undefined
}

interface PracticeWrapupOptions extends PracticeExits {
  readonly run: PracticeRun
  readonly walk: PracticeWalk
  readonly clock: StudyClock
  readonly bookId: string
  readonly source: PracticeWords
  readonly startWordId?: string | undefined
}

export interface PracticeWrapup extends SessionWrapupBinding<StudyTimes> {
  readonly drift: RecordResumeDrift
  /** No word may be shown before the record is open and its questions are answered. */
  readonly holds: boolean
  /** The record learns that the word at this place is passed. */
  readonly passWord: (index: number) => void
}

/** Keeps the server informed of a practice session: its time, its record, and that it has ended. */
export function usePracticeWrapup(options: PracticeWrapupOptions): PracticeWrapup {
  const { run, walk, clock, bookId, source, startWordId } = options
  const { onReturnToPreview, onRecordOpened, onReviewLocked } = options
  const { sessionId } = walk
  const { record, words } = source

  const returnToChangedPreview = () => returnAfterRecordChanged(onReturnToPreview)

  /** Why a record found no words, as after a rage session that has met the day's target. */
  function nothingToPassText(): string {
    const { rageConfig } = source.pool
    const isTargetMet = rageConfig && rageConfig.remaining_candidates > 0 && rageConfig.remaining_today === 0
    return isTargetMet ? emptyReasonMessage('今天的狂暴目标已完成') : practiceEmptyCopy(run.mode).title
  }

  function handleRefusedRecord(error: unknown): boolean {
    const hasChanged =
      record.handed?.kind === 'decide' && classifyResumeDriftError(error, 'record') === 'reread'
    record.abandonOpening()
    if (hasChanged) {
      returnToChangedPreview()
      return true
    }
    if (run.side === 'review' && onReviewLocked?.(error)) return true
    if (httpStatusOf(error) !== 422) return false
    // Opened late, it can find no words because this session has passed them.
    if (walk.judged.size > 0) return true
    toast(nothingToPassText())
    onReturnToPreview()
    return true
  }

  const wrapup = useSessionWrapup<StudyTimes>({
    sessionKey: sessionId,
    ...timedSession({ run, walk, clock, bookId }),
    onReceipt: clock.settleSessionTime,
    record: record.recordRequest,
    judgments: { sessionId },
    onRecordRefused: handleRefusedRecord,
    leave: () => {},
  })

  const opensBeforeWords = (startWordId !== undefined || record.handed?.kind === 'decide') && record.decided
  const opens = opensBeforeWords || words.length > 0
  const open = useEffectEvent(wrapup.open)
  // biome-ignore lint/correctness/useExhaustiveDependencies: every session is opened for itself
  useEffect(() => {
    if (opens) open()
  }, [opens, sessionId])

  useSettleOpening(wrapup.opening, record, onRecordOpened)
  const drift = useRecordResumeDrift({
    source: record,
    sessionKey: sessionId,
    opening: wrapup.opening,
    reopenRecord: wrapup.reopenRecord,
    onReread: returnToChangedPreview,
    onExpired: onReturnToPreview,
  })

  function passWord(index: number): void {
    const word = words[index]
    if (!word) return
    wrapup.advance(rosterPositionAfter(words, index), {
      walkedWordId: word.word_id,
      onlyFor: record.source.kind === 'roster' ? record.source.recordId : undefined,
    })
  }

  return { ...wrapup, drift, holds: record.holdForOpeningCheck || drift.hold, passWord }
}
