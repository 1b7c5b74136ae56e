/*
 * Puts together the word list of one practice session and the state of loading it. The record
 * source comes first: the candidate pool is enabled only once that source turns out to be fresh,
 * and its words count only when confirmed. The one resulting list then feeds the page words, the
 * skipped list and the starting position. Loading, error and retry each look at the source first
 * and at the pool second.
 */
import { useMemo, useState } from 'react'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { usePracticeCandidates } from '@/ui/session/queues/use-practice-candidates'
import type { BrowseWord } from '@/ui/session/reading/browse-word'
import { rosterIndexForPosition } from '@/ui/session/records/roster-index'
import { sourceWords } from '@/ui/session/records/source-words'
import { useSessionRecordSource } from '@/ui/session/records/use-session-record-source'
import { useOpeningSkippedList } from '@/ui/session/skipped/use-opening-skipped-list'

export type BrowsedPractice = 'rage' | 'speed'

interface PracticePagesOptions {
  readonly bookId: string
  readonly mode: BrowsedPractice
  readonly side: Side
  readonly openIntent: 'continue' | 'restart'
  readonly startWordId?: string | undefined
}

/** The words that a practice session reads: those its record has fixed, or fresh ones. */
export function usePracticePages({ openIntent, ...practice }: PracticePagesOptions) {
  const { bookId, mode, side, startWordId } = practice
  // Held in state so that the record source and the skipped list get the same key on every render;
  // a new mount draws a new one.
  const [sessionKey] = useState(() => `browse-open:${mode}:${randomUuid()}`)
  const record = useSessionRecordSource({
    ...practice,
    startWordId,
    intent: openIntent,
    sessionKey,
    firstSessionKey: sessionKey,
    writesRecord: true,
    enabled: true,
  })
  const { source } = record
  const isFresh = source.kind === 'fresh'
  const pool = usePracticeCandidates({ bookId, mode, side, enabled: isFresh })
  const isConfirmed = pool.candidatesConfirmation === 'confirmed'
  // Candidates that are still pending or have failed go in as undefined, so they are never taken
  // for the words of the session.
  const listed = sourceWords(source, isConfirmed ? pool.candidates?.words : undefined)
  const words = useMemo(
    () =>
      listed.map(
        ({ word_id, spelling, pronunciation, definition_cn, day_number, roster_index }): BrowseWord => ({
          id: word_id,
          spelling,
          pronunciation: pronunciation ?? '',
          meaning: definition_cn,
          dayNumber: day_number,
          rosterIndex: roster_index,
        }),
      ),
    [listed],
  )
  const openingSkipped = useOpeningSkippedList({
    sessionId: sessionKey,
    source,
    pool: { counts: pool.candidates?.skipped_counts, loadPage: pool.loadSkippedPage, confirmed: isConfirmed },
    sessionWordIds: useMemo(() => listed.map(({ word_id }) => word_id), [listed]),
  })

  const isRoster = source.kind === 'roster'
  // A failed pool counts only while the source is fresh; with a roster it is ignored.
  const failure =
    isFresh && pool.candidatesConfirmation === 'failed' ? pool.candidatesConfirmationError : null
  // A roster brings its own position and total. Any other source starts at 0, so 20 fresh words
  // give position 0 of 20.
  return {
    sessionKey,
    record,
    listed,
    words,
    openingSkipped,
    /** Where the record was left; the words before it are written down. */
    resumedAt: isRoster ? rosterIndexForPosition(source.words, source.position) : undefined,
    start: isRoster ? source : { position: 0, total: words.length },
    isLoading:
      source.kind === 'deciding' ||
      (isFresh && !failure && (pool.candidatesConfirmation === 'pending' || pool.hideDoneLoading)),
    error: source.kind === 'unavailable' ? new Error('这一场的名单暂时读不到') : failure,
    retry(): void {
      if (source.kind === 'unavailable') source.retry()
      else void pool.confirmFreshCandidates()
    },
  }
}
