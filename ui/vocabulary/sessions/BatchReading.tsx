/*
 * Joins a batch of words to the walker that steps through them and to the session record that
 * keeps count. The walker holds the current place; each word passed is reported to the record, and
 * leaving goes through the record too. The view gets its words and place from the walker's side
 * and its progress from the record's, so the two must be fed from the same batch.
 */
import { useEffect, useEffectEvent } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { CardsIcon } from '@/ui/kit/icons/icons'
import { sessionRecordDriftTarget } from '@/ui/session/drift/resume-drift'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import { BrowseSessionView } from '@/ui/session/reading/BrowseSessionView'
import type { BrowseWord } from '@/ui/session/reading/browse-word'
import type { useBrowseSessionRecord } from '@/ui/session/reading/use-browse-session-record'
import { useBrowseWalker } from '@/ui/session/reading/use-browse-walker'
import { RETURN_TARGET_BY_MODE, RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import { toSessionProgress } from '@/ui/session/wrapup/session-progress'
import type { BrowsedBatch } from './browsed-batch'

const emptyCopies = {
  vocabulary: {
    icon: CardsIcon,
    title: '生词本里没有可背的词',
    description: '换一个筛选，或先往生词本里收录单词。',
  },
  recap: { icon: CardsIcon, title: '这一批没有可背的词', description: '回到复盘重新选一批词。' },
}

interface BatchReadingProps {
  readonly entry: 'vocabulary' | 'recap'
  readonly side: Side
  readonly batch: BrowsedBatch
  readonly session: ReturnType<typeof useBrowseSessionRecord>
  readonly isLoading: boolean
  readonly error: Error | null
  readonly onComplete: () => Promise<void>
}

/** Leads through the words, one after the other. */
export function BatchReading({
  entry,
  side,
  batch,
  session,
  isLoading,
  error,
  onComplete,
}: BatchReadingProps) {
  const { words, startIndex } = batch
  // Taken when rendering, so that what the walker reports later names the epoch it belongs to, and
  // admits can be asked about that same epoch.
  const { epoch } = session
  const walker = useBrowseWalker<BrowseWord>({
    words,
    initialIndex: startIndex,
    onWordPassed({ id, rosterIndex }, index) {
      // The record counts words passed, hence the + 1. A word with a rosterIndex of 5 advances it
      // to 6 even if it stands at index 2 here; without a rosterIndex, index 2 gives 3.
      session.advance((rosterIndex ?? index) + 1, { walkedWordId: id, epoch })
    },
    onComplete,
    exit: () => session.exit(),
    admits: () => session.admits(epoch),
  })
  const { currentWord, currentIndex } = walker

  // While loading no word counts as shown, so none is noted before the learner can see it.
  const shownId = isLoading ? undefined : currentWord?.id
  // As an effect event it reads the latest session, while the effect itself runs again only when
  // the shown word changes, not whenever the session does.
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
      empty={emptyCopies[entry]}
      exitLabel={RETURN_TARGET_LABELS[RETURN_TARGET_BY_MODE[entry]]}
      isEnding={walker.isEnding}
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
