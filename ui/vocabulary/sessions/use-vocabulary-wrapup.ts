/*
 * Ties a session over notebook words to its record on the server. The timed session supplies begin
 * and prepare, the wrap-up opens and ends the record, and the record it opened with helps to lay
 * the path through the batch. From then on the path decides what is shown, and passing a word
 * moves the record to the place behind it. Ending first takes in a judgment that was left without
 * an answer, so that the record and the walk agree on how far the learner came.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { useEffect, useEffectEvent, useMemo } from 'react'
import type { StudyTimes } from '@/shared/contracts/learning/study-times'
import { invalidateVocabulary } from '@/ui/core/cache/invalidation'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import type { UnansweredJudgments } from '@/ui/session/judgments/unanswered-judgments'
import { withJudgment } from '@/ui/session/practice-run/practice-walk'
import { timedSession } from '@/ui/session/practice-run/timed-session'
import { type SessionWrapupBinding, useSessionWrapup } from '@/ui/session/wrapup/use-session-wrapup'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { type BatchPath, layPath, placeOnPath } from './batch-path'
import { useOpeningGrace } from './use-opening-grace'
import type { VocabularySessionInput } from './vocabulary-judgment-session'
import type { VocabularyRun } from './vocabulary-run'
import type { VocabularyWalk } from './vocabulary-walk'

interface VocabularyWrapupOptions {
  readonly run: VocabularyRun
  readonly walk: VocabularyWalk
  readonly clock: StudyClock
  readonly input: Pick<VocabularySessionInput, 'record' | 'onExit'>
  readonly batch: readonly VocabularyItem[]
  readonly presentIds: ReadonlySet<string> | undefined
  readonly unanswered: Pick<UnansweredJudgments, 'leave'>
}

export interface VocabularyWrapup extends SessionWrapupBinding<StudyTimes> {
  readonly path: BatchPath
  /** The words may still come in the order of the record. */
  readonly awaitsRecord: boolean
  /** The record learns that the word of this entry is passed. */
  readonly passWord: (entry: VocabularyItem, epoch: number) => void
}

/** Keeps the server informed of a session over words of the notebook, and leads through them as its record says. */
export function useVocabularyWrapup(options: VocabularyWrapupOptions): VocabularyWrapup {
  const { run, walk, clock, input, batch, presentIds, unanswered } = options
  const { record, onExit } = input
  const { sessionId } = walk
  const client = useQueryClient()
  const navigate = useNavigate()

  const { begin, prepare } = timedSession({ run, walk, clock, bookId: null })
  const wrapup = useSessionWrapup<StudyTimes>({
    sessionKey: sessionId,
    begin,
    prepare(end) {
      // Must come before prepare: it adds the kept judgment to the walk and advances the record,
      // and the end is to count that word.
      keepUnanswered()
      return prepare(end)
    },
    onReceipt: clock.settleSessionTime,
    record: record && walk.isRestart ? { ...record, intent: 'restart' } : record,
    judgments: { sessionId },
    rosterTakeover: true,
    leave() {
      void invalidateVocabulary(client)
      if (onExit) onExit()
      else void navigate({ to: '/vocabulary' })
    },
  })
  const { opening, epoch } = wrapup
  // Later epochs lay the path from the batch and the present ids alone; so does the first one
  // until its opening is there.
  const opened = epoch === 1 && opening ? opening.record : null
  const path = useMemo(() => layPath(batch, opened, presentIds), [batch, opened, presentIds])

  const hasWords = path.words.length > 0
  const open = useEffectEvent(wrapup.open)
  // biome-ignore lint/correctness/useExhaustiveDependencies: every session is opened for itself
  useEffect(() => {
    // Without words nothing is opened. A new session id opens again even when hasWords stays true,
    // as after a restart.
    if (hasWords) open()
  }, [hasWords, sessionId])

  function passWord({ id, content_id }: VocabularyItem, ofEpoch: number): void {
    const place = path.places.get(id)
    // The record holds the place to go on from: passing the word at place 0 advances it to 1. An
    // entry that is not on the path moves nothing.
    if (place !== undefined) wrapup.advance(place + 1, { walkedWordId: content_id, epoch: ofEpoch })
  }

  /** What nobody will send again after the end counts as judged: the outbox has it, and the word must not come again. */
  function keepUnanswered(): void {
    const kept = unanswered.leave(sessionId)
    const { unconfirmed } = run.walk()
    // Compared by identity, so the walk must hold the very request object that was sent, not a
    // copy of it.
    if (!unconfirmed || !kept.includes(unconfirmed.request)) return
    const { entry, epoch: ofEpoch, request } = unconfirmed
    run.change(sessionId, (latest) =>
      withJudgment(latest, entry.id, { judgment: request.judgment, eventId: request.event_id }),
    )
    // Passed with the epoch in which it was judged, which may differ from the present one.
    passWord(entry, ofEpoch)
  }

  return {
    ...wrapup,
    path,
    awaitsRecord: useOpeningGrace(sessionId, record !== null && hasWords && !opening),
    passWord,
  }
}

/**
 * A target set in another epoch is dropped, and the path then chooses the place without one.
 */
export const hereOnPath = ({ path, epoch }: Pick<VocabularyWrapup, 'path' | 'epoch'>, walk: VocabularyWalk) =>
  placeOnPath(path, walk.target?.epoch === epoch ? walk.target.entryId : undefined)
