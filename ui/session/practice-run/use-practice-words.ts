import { useEffect, useMemo, useState } from 'react'
import { rosterIndexForPosition } from '@/ui/session/records/roster-index'
import { sourceWords } from '@/ui/session/records/source-words'
import {
  type SessionRecordSource,
  useSessionRecordSource,
} from '@/ui/session/records/use-session-record-source'
import type { SessionPoolWord } from '@/ui/session/skipped/session-word-source'
import type { SkippedList } from '@/ui/session/skipped/skipped-list'
import { useOpeningSkippedList } from '@/ui/session/skipped/use-opening-skipped-list'
import type { PracticeRun } from './practice-run'
import { leaveRecord, type PracticeWalk, resumeWalk } from './practice-walk'
import { type PracticePool, usePracticePool } from './use-practice-pool'

interface PracticeWordsOptions {
  readonly run: PracticeRun
  readonly walk: PracticeWalk
  readonly bookId: string
  readonly beyondTarget: boolean
  readonly startWordId: string | undefined
  readonly isOnline: boolean
}

interface MenuWord {
  readonly id: string
  readonly spelling: string
  readonly meaning: string | null
  /** Its place in the record, where there is one. */
  readonly rosterIndex?: number
}

export interface PracticeWords {
  readonly words: readonly SessionPoolWord[]
  /** The same, as the menu of words shows them. */
  readonly sessionWords: readonly MenuWord[]
  /** Null while it is not known, and when there is none. */
  readonly currentWord: SessionPoolWord | null
  readonly record: SessionRecordSource
  readonly pool: PracticePool
  readonly isLoading: boolean
  readonly error: Error | null
  readonly retry: () => void
  readonly openingSkipped: SkippedList | null
}

const NO_WORDS: readonly SessionPoolWord[] = []

const menuWord = ({ word_id, spelling, definition_cn, roster_index }: SessionPoolWord): MenuWord => ({
  id: word_id,
  spelling,
  meaning: definition_cn,
  ...(roster_index !== undefined && { rosterIndex: roster_index }),
})

/** The words of a practice session: those its record has fixed, or fresh ones. */
export function usePracticeWords(options: PracticeWordsOptions): PracticeWords {
  const { run, walk, bookId, beyondTarget, startWordId, isOnline } = options
  const record = useSessionRecordSource({
    mode: run.mode,
    bookId,
    side: run.side,
    intent: walk.openIntent,
    sessionKey: walk.sessionId,
    firstSessionKey: run.firstSessionId,
    writesRecord: run.mode !== 'fsrs' || !beyondTarget,
    enabled: isOnline,
    startWordId,
  })
  const { source } = record
  const isFresh = source.kind === 'fresh'
  const pool = usePracticePool({ run, bookId, beyondTarget, isOnline, source })
  const freshWords = useFreshWords(walk.sessionId, isFresh ? pool.words : undefined)
  const words = sourceWords(source, freshWords)
  // A book may have thousands, and each judgment draws the session anew.
  const sessionWords = useMemo(() => words.map(menuWord), [words])
  const sessionWordIds = useMemo(() => words.map((word) => word.word_id), [words])
  const isPlaced = usePlaceInRecord(run, walk, record)
  const openingSkipped = useOpeningSkippedList({
    sessionId: walk.sessionId,
    source,
    pool: { ...pool.skipped, confirmed: pool.words !== undefined },
    sessionWordIds,
  })
  // Once a session has its words, it doesn't matter to it how another read of the pool goes.
  const awaitsPool = isFresh && freshWords.length === 0

  return {
    words,
    sessionWords,
    currentWord: (isPlaced && words[walk.index]) || null,
    record,
    pool,
    isLoading: source.kind === 'deciding' || !isPlaced || (awaitsPool && pool.isLoading),
    error: source.kind === 'unavailable' ? source.error : awaitsPool ? pool.error : null,
    retry() {
      if (source.kind === 'unavailable') source.retry()
      else pool.retry().catch(() => {}) // The pool says what went wrong.
    },
    openingSkipped,
  }
}

/**
 * A session keeps the words that it began with: its record counts by them, while every judgment may change what would
 * be read now.
 */
function useFreshWords(
  sessionId: string,
  read: readonly SessionPoolWord[] | undefined,
): readonly SessionPoolWord[] {
  const [begun, setBegun] = useState({ sessionId, words: NO_WORDS })
  if (begun.sessionId === sessionId && begun.words.length > 0) return begun.words
  if (read && read.length > 0) setBegun({ sessionId, words: read })
  return read ?? NO_WORDS
}

/** Goes on where the record was left, once. False for the moment before. */
function usePlaceInRecord(run: PracticeRun, walk: PracticeWalk, record: SessionRecordSource): boolean {
  const { source, rosterActive } = record
  const { sessionId } = walk
  const hasPlace = walk.resumedAt !== null
  const start =
    source.kind === 'roster'
      ? Math.min(rosterIndexForPosition(source.words, source.position), Math.max(source.words.length - 1, 0))
      : null

  useEffect(() => {
    if (start !== null && !hasPlace) run.change(sessionId, (current) => resumeWalk(current, start))
    if (!rosterActive && hasPlace) run.change(sessionId, leaveRecord)
  }, [run, sessionId, hasPlace, start, rosterActive])

  return start === null || hasPlace
}
