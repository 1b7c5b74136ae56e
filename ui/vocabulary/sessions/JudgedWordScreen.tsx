/*
 * Shows one notebook entry on the session canvas with the controls to judge it. The entry's own
 * fields are combined with the details that useWordCardDetail loads, so there is a word to show
 * before they arrive. Judging and moving on are left to the session: its state fills the controls,
 * and its actions answer them. The same hasJudged that reveals the details also decides whether a
 * failure to load them is reported.
 */
import { type ReactNode, useMemo } from 'react'
import { SessionCanvasShell } from '@/ui/session/screen/SessionCanvasShell'
import { sideActionLabel } from '@/ui/session/screen/session-words'
import { withBasicDetail } from '@/ui/session/screen/with-word-detail'
import { wordDetailLoadState } from '@/ui/session/screen/word-detail-load-state'
import { sectionRetries } from '@/ui/word/card/section-retries'
import { useWordCardDetail } from '@/ui/word/content/use-word-card-detail'
import { useWordAccent } from '@/ui/word/content/word-accent'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import type { VocabularyJudgmentSession } from './vocabulary-judgment-session'

interface JudgedWordScreenProps extends Pick<VocabularyJudgmentSession, 'state' | 'actions'> {
  readonly word: VocabularyItem
  readonly topBar: ReactNode
}

/** One word of the notebook, to be judged. */
export function JudgedWordScreen({ word: entry, state, actions, topBar }: JudgedWordScreenProps) {
  const { side, currentIndex, totalWords, hasJudged } = state
  // A word without a source book gets an empty id. The same value goes to the details, the word
  // source and the judgment controls, so all three speak of the same book.
  const bookId = state.currentWordSourceBookId ?? ''
  // Details are looked up by content_id, which is also the id of the word built below; the
  // notebook entry's own id isn't used here.
  const detail = useWordCardDetail(entry.content_id, bookId, {
    level: 'complete',
    sentenceProjection: 'full',
  })
  // Nothing has arrived at first, and the load state below takes this same value as the sign of
  // arrival.
  const { word: loaded } = detail
  // The notebook knows only the American sound of its words.
  const listedSound = useWordAccent() === 'us' ? entry.audio_url : null
  // Kept until the entry, the sound or the loaded details change, so that judging alone doesn't
  // hand the canvas a new word object. Optional fields that are absent become null, an empty
  // pronunciation or false.
  const word = useMemo(
    () =>
      withBasicDetail(
        {
          id: entry.content_id,
          spelling: entry.spelling,
          pronunciation: entry.pronunciation ?? '',
          audio_url: listedSound ?? null,
          definition_cn: entry.definition_cn ?? null,
          memory_markup: entry.memory_markup ?? null,
          from_root_seen: entry.from_root_seen ?? false,
        },
        loaded,
      ),
    [entry, listedSound, loaded],
  )
  return (
    <SessionCanvasShell
      word={word}
      swapKey={word.id}
      detailsRevealed={hasJudged}
      mode={side}
      markEntry="no_book"
      markHost={state.markSessionHost}
      spellingPresentation="visible"
      audioAutoPlayOwner="settings"
      autoPlayScene="vocabulary-batch"
      content={wordDetailLoadState({
        arrived: loaded,
        // Before the learner asks for them, nobody misses the details.
        error: hasJudged && detail.error,
        basic: { retry: detail.refetch },
      })}
      wordSource={{ bookId, dayNumber: entry.source_day_number ?? undefined }}
      offline={{
        isOffline: state.isOffline,
        onReconnect: actions.handleReconnect,
        pausedLabel: sideActionLabel(side),
      }}
      {...sectionRetries(detail)}
      topBar={topBar}
      center={{
        kind: 'judgment',
        bookId,
        currentIndex,
        totalWords,
        hasJudged,
        currentJudgment: state.currentJudgment,
        isJudging: state.isJudging,
        judgmentReceiptPending: state.hasPendingJudgment,
        submission: state.judgmentSubmission,
        onJudge: actions.handleJudge,
        onPrev: actions.handlePrev,
        onNext: actions.handleNext,
        canGoBack: state.canGoBack,
        canGoNext: state.canGoNext,
        isLastWord: state.sessionQueue.isLastIndex(currentIndex),
        interrupt: { kind: 'exit', onTrigger: actions.handleExit },
      }}
    />
  )
}
