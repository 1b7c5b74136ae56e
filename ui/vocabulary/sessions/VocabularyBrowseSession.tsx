/*
 * Runs a reading pass over notebook entries from loading to settlement. The first usable list is
 * held fast, which enables the session record; what the record opens with then decides the order
 * of the batch. The batch goes to BatchReading until completion switches to the end screen. A
 * batch that proves to be walked through already is completed at once, without showing a word.
 */
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { useStudyClock } from '@/ui/session/clock/use-study-clock'
import type { BrowseWord } from '@/ui/session/reading/browse-word'
import { useBrowseSessionRecord } from '@/ui/session/reading/use-browse-session-record'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { BatchReading } from './BatchReading'
import { BrowsedBatchEnd } from './BrowsedBatchEnd'
import { browseWordsOf, inRecordOrder } from './browsed-batch'
import { passRecordRest } from './pass-record-rest'
import { useOpeningGrace } from './use-opening-grace'

export interface VocabularyBrowseSessionProps {
  readonly items: readonly VocabularyItem[]
  readonly isLoading: boolean
  readonly error: Error | null
  readonly entry: 'vocabulary' | 'recap'
  readonly record: SessionRecordStartBody | null
  readonly onExit: () => void
  readonly side?: Side | undefined
}

/** Entries of the notebook to be read, not judged. */
export function VocabularyBrowseSession(props: VocabularyBrowseSessionProps) {
  const { items, isLoading, error, entry, record, onExit, side = 'review' } = props
  const listed = useMemo(() => browseWordsOf(items), [items])
  // Whoever takes the word in front out of the notebook must not lose it from under their eyes.
  const [begun, setBegun] = useState<readonly BrowseWord[]>()
  const hasWords = !isLoading && !error && listed.length > 0
  // Set while rendering, and only while nothing is held yet, so it happens once and later changes
  // of the list don't touch the pass.
  if (!begun && hasWords) setBegun(listed)

  const clock = useStudyClock()
  const session = useBrowseSessionRecord({
    enabled: begun !== undefined,
    mode: 'vocabulary',
    side,
    bookId: null,
    sessionClock: clock,
    record,
    rosterTakeover: true,
    leave: onExit,
  })
  const { opening, epoch } = session
  const batch = useMemo(() => inRecordOrder(begun ?? listed, opening), [begun, listed, opening])
  // With a record to start, the words wait for its opening, since that may put them in another
  // order; useOpeningGrace decides how long this holds.
  const isAwaited = useOpeningGrace(
    'vocabulary-browse',
    record !== null && begun !== undefined && opening === null,
  )

  const [isOver, setIsOver] = useState(false)
  async function complete(): Promise<void> {
    // The end screen comes only after the record has completed; if that fails, isOver stays false.
    await session.complete()
    setIsOver(true)
  }
  const completeAtOnce = useEffectEvent(() => {
    // The rest has to be passed before the record is completed, which is why this comes first.
    passRecordRest(session)
    void complete()
  })
  const { isWalkedThrough } = batch
  // Runs when the batch turns out to be walked through, not on every new session object, because
  // the effect event reads the latest one by itself.
  useEffect(() => {
    if (isWalkedThrough) completeAtOnce()
  }, [isWalkedThrough])

  if (isOver) {
    return (
      <BrowsedBatchEnd
        entry={entry}
        onExit={onExit}
        clock={clock}
        outcome={session.outcome}
        flipped={batch.words.length}
      />
    )
  }
  return (
    <BatchReading
      // The record has an order of its own: a place in the list is another one there.
      key={epoch}
      entry={entry}
      side={side}
      batch={batch}
      session={session}
      isLoading={(isLoading && !begun) || isAwaited || isWalkedThrough}
      error={begun ? null : error}
      onComplete={complete}
    />
  )
}
