import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { BrowseSessionView } from '@/ui/day/browse/BrowseSessionView'
import type { BrowseWord } from '@/ui/day/browse/browse-word'
import { useBrowseSessionRecord } from '@/ui/day/browse/use-browse-session-record'
import { useBrowseWalker } from '@/ui/day/browse/use-browse-walker'
import { CardsIcon } from '@/ui/kit/icons/icons'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { useStudyClock } from '@/ui/session/clock/use-study-clock'
import { toSessionProgress } from '@/ui/session/day-attempt/session-progress'
import { sessionRecordDriftTarget } from '@/ui/session/drift/resume-drift'
import { createSessionQueue } from '@/ui/session/endpoints/session-queue'
import { RETURN_TARGET_BY_MODE, RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import { SettlementView } from '@/ui/session/settlement/SettlementView'
import { buildSettlementState } from '@/ui/session/settlement/settlement-state'
import { useSettlementReturn } from '@/ui/session/settlement/use-settlement-return'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { browseWordsOf, inRecordOrder } from './browsed-batch'
import { useOpeningGrace } from './use-opening-grace'

type BrowseEntry = 'vocabulary' | 'recap'

export interface VocabularyBrowseSessionProps {
  readonly items: readonly VocabularyItem[]
  readonly isLoading: boolean
  readonly error: Error | null
  readonly entry: BrowseEntry
  readonly record: SessionRecordStartBody | null
  readonly onExit: () => void
  readonly side?: Side | undefined
}

const copies = {
  vocabulary: {
    settledTitle: '生词本纯背完成',
    empty: {
      icon: CardsIcon,
      title: '生词本里没有可背的词',
      description: '换一个筛选，或先往生词本里收录单词。',
    },
  },
  recap: {
    settledTitle: '复盘纯背完成',
    empty: { icon: CardsIcon, title: '这一批没有可背的词', description: '回到复盘重新选一批词。' },
  },
}

/** Entries of the notebook to be read, not judged. */
export function VocabularyBrowseSession(props: VocabularyBrowseSessionProps) {
  const { items, isLoading, error, entry, record, onExit, side = 'review' } = props
  const listed = useMemo(() => browseWordsOf(items), [items])
  // Whoever takes the word in front out of the notebook must not lose it from under their eyes.
  const [begun, setBegun] = useState<readonly BrowseWord[]>()
  const hasWords = !isLoading && !error && listed.length > 0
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
  const isAwaited = useOpeningGrace(
    'vocabulary-browse',
    record !== null && begun !== undefined && opening === null,
  )

  const [isOver, setIsOver] = useState(false)
  async function complete(): Promise<void> {
    await session.complete()
    setIsOver(true)
  }
  const completeAtOnce = useEffectEvent(() => void complete())
  const { isWalkedThrough } = batch
  useEffect(() => {
    if (isWalkedThrough) completeAtOnce()
  }, [isWalkedThrough])

  if (isOver) {
    return (
      <BrowsedEnd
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

interface BatchReadingProps extends Pick<VocabularyBrowseSessionProps, 'entry' | 'isLoading' | 'error'> {
  readonly side: Side
  readonly batch: ReturnType<typeof inRecordOrder>
  readonly session: ReturnType<typeof useBrowseSessionRecord>
  readonly onComplete: () => Promise<void>
}

function BatchReading({ entry, side, batch, session, isLoading, error, onComplete }: BatchReadingProps) {
  const { words, startIndex } = batch
  const { epoch } = session
  const walker = useBrowseWalker<BrowseWord>({
    words,
    initialIndex: startIndex,
    onWordPassed({ id, rosterIndex }, index) {
      session.advance((rosterIndex ?? index) + 1, { walkedWordId: id, epoch })
    },
    onComplete,
    exit: () => session.exit(),
    admits: () => session.admits(epoch),
  })
  const { currentWord, currentIndex } = walker

  const shownId = isLoading ? undefined : currentWord?.id
  const noteWord = useEffectEvent(() => {
    if (shownId !== undefined) session.recordInteraction(shownId)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: every word that comes onto the screen counts
  useEffect(noteWord, [shownId])

  return (
    <BrowseSessionView
      bookId=""
      side={side}
      words={words}
      currentWord={currentWord}
      currentIndex={currentIndex}
      progress={toSessionProgress({
        kind: 'walk',
        walked: session.progress,
        start: { position: 0, total: words.length },
      })}
      sessionQueue={createSessionQueue(words.length)}
      isLoading={isLoading}
      error={error}
      entry={entry}
      empty={copies[entry].empty}
      exitLabel={RETURN_TARGET_LABELS[RETURN_TARGET_BY_MODE[entry]]}
      goPrev={walker.goPrev}
      goNext={walker.goNext}
      complete={walker.complete}
      exit={walker.exit}
      autoPlayScene="vocabulary-batch"
      markEntry="no_book"
      markHost={sessionRecordDriftTarget(session.opening)}
    />
  )
}

interface BrowsedEndProps extends Pick<VocabularyBrowseSessionProps, 'entry' | 'onExit'> {
  readonly clock: StudyClock
  readonly outcome: BatchReadingProps['session']['outcome']
  readonly flipped: number
}

function BrowsedEnd({ entry, onExit, clock, outcome, flipped }: BrowsedEndProps) {
  const back = useSettlementReturn({ entry, host: onExit })
  const settlement = buildSettlementState(outcome, () => ({
    title: copies[entry].settledTitle,
    scope: 'session',
    outcome: { kind: 'browsed', flipped },
    efficiency: {
      sessionSeconds: clock.getTimeSpentSeconds(),
      todaySeconds: clock.getTodayTotalSeconds(),
      wordsPerMinute: null,
      crossedMidnight: clock.crossedBusinessDay(),
    },
    skipped: { status: 'not-applicable' },
    softTargetNotice: null,
    rageDaily: null,
    completion: { kind: 'session' },
  }))
  return <SettlementView settlement={settlement} actions={{ back }} />
}
