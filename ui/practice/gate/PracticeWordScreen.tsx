/*
 * Puts one practice word on the session canvas and connects its judgment controls to the session.
 * The word comes from the queue with its basic facts, and the full details are joined to it once
 * it is revealed. A judgment first asks for the reveal and then goes to the session, so reading
 * the details and saving the judgment run side by side. How the saving goes comes back through the
 * state, which also governs the steps to the previous and next word.
 */
import { useMemo } from 'react'
import { SESSION_ENTRY_KINDS } from '@/ui/session/kinds/session-kinds'
import type { PracticeSession } from '@/ui/session/practice-run/use-practice-session'
import { SessionCanvasShell } from '@/ui/session/screen/SessionCanvasShell'
import { useMarkEyebrow } from '@/ui/session/screen/use-mark-eyebrow'
import { withBasicDetail } from '@/ui/session/screen/with-word-detail'
import { wordDetailLoadState } from '@/ui/session/screen/word-detail-load-state'
import type { SessionPoolWord } from '@/ui/session/skipped/session-word-source'
import { sectionRetries } from '@/ui/word/card/section-retries'
import { useWordCardDetail } from '@/ui/word/content/use-word-card-detail'
import { PracticeTopBar } from './PracticeTopBar'
import { PRACTICE_REVIEW_HINTS } from './practice-hints'

interface PracticeWordScreenProps extends PracticeSession {
  /**
   * The entry as the queue holds it. The counts and the day number are read from here, not from
   * the word that is built for the canvas.
   */
  readonly word: SessionPoolWord
}

/** One word of practice, to be judged. */
export function PracticeWordScreen({ word: listed, state, actions }: PracticeWordScreenProps) {
  const { bookId, mode, side, sessionWords, currentIndex, totalWords, isCurrentWordJudged } = state
  // A word that was already judged is revealed without a new request, for example when the learner
  // goes back to it.
  const isRevealed = isCurrentWordJudged || state.revealRequested
  // The full details are tied to the reveal, so a word that is still to be judged shows just what
  // the queue knows of it.
  const detail = useWordCardDetail(listed.word_id, bookId, {
    level: 'complete',
    sentenceProjection: 'full',
    enabled: isRevealed,
  })
  const { word: loaded } = detail
  // Kept between renders, so that a change such as a judgment being saved doesn't give the canvas
  // a new word object; a new entry or newly loaded details do.
  const word = useMemo(() => {
    // The queue calls the id word_id, while the word card expects id. Only these five fields go
    // into the card's word.
    const { word_id: id, spelling, pronunciation, definition_cn, from_root_seen } = listed
    return withBasicDetail({ id, spelling, pronunciation, definition_cn, from_root_seen }, loaded)
  }, [listed, loaded])
  return (
    <SessionCanvasShell
      word={word}
      swapKey={word.id}
      detailsRevealed={isRevealed}
      mode={side}
      markEntry="book_session"
      markHost={state.markSessionHost}
      spellingPresentation="visible"
      audioAutoPlayOwner="settings"
      headerEyebrowSlot={useMarkEyebrow(sessionWords, word.id)}
      reviewHint={PRACTICE_REVIEW_HINTS[mode]}
      content={wordDetailLoadState({
        arrived: loaded,
        // Before the learner asks for them, nobody misses the details.
        error: isRevealed && detail.error,
        basic: { retry: detail.refetch },
      })}
      wordSource={{ bookId, dayNumber: listed.day_number ?? undefined }}
      offline={{
        isOffline: state.isOffline,
        onReconnect: actions.handleReconnect,
        pausedLabel: SESSION_ENTRY_KINDS[mode].sessionLabel,
      }}
      {...sectionRetries(detail)}
      topBar={<PracticeTopBar state={state} actions={actions} word={listed} isRevealed={isRevealed} />}
      center={{
        kind: 'judgment',
        bookId,
        currentIndex,
        totalWords,
        hasJudged: isCurrentWordJudged,
        currentJudgment: state.currentJudgment,
        isJudging: state.isJudging,
        judgmentReceiptPending: state.judgmentReceiptPending,
        submission: state.judgmentSubmission,
        // Moving on depends on the word being judged, so until this has taken effect there is no
        // next word to go to.
        onJudge(judgment) {
          // Its details need not wait until the judgment is saved.
          actions.requestReveal()
          // Not awaited: the pending save and its outcome reach the controls through isJudging,
          // judgmentReceiptPending and judgmentSubmission.
          void actions.handleJudge(judgment)
        },
        onPrev: actions.handlePrev,
        onNext: actions.handleNext,
        canGoBack: state.canGoBack,
        canGoNext: isCurrentWordJudged,
        isLastWord: state.sessionQueue.isLastIndex(currentIndex),
        interrupt: { kind: 'stop', onTrigger: actions.handleStop },
      }}
    />
  )
}
