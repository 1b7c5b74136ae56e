/*
 * Places the current word in the session shell and decides what stands in its center: an error
 * panel, a waiting panel or the typing stage. useSpelledWord supplies the meaning and how far the
 * word is revealed, useSpellingCue supplies the sound, and wordPlace picks the panel from both.
 * Typing, advancing and going back pass through the run, which also remembers attempts. The stage
 * is mounted only when the cue is ready, so its ref is empty until then.
 */
import { type ReactNode, type RefCallback, type RefObject, useState } from 'react'
import type { SpellingErrorMode } from '@/shared/contracts/learning/enumerations'
import { spellingFormScene } from '@/ui/core/preferences/auto-play'
import type { JudgmentGrade } from '@/ui/session/canvas/judgment-grades'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import type { ShownSpellingForm } from '@/ui/session/plans/use-session-preview-config'
import { SessionCanvasShell, type SessionCanvasShellProps } from '@/ui/session/screen/SessionCanvasShell'
import { SessionMarkEyebrow } from '@/ui/session/screen/SessionMarkEyebrow'
import { spellingErrorModes, spellingForms } from '@/ui/session/spelling/spelling-options'
import { SpellingStage, type SpellingStageHandle } from '@/ui/session/spelling-stage/SpellingStage'
import { sectionRetries } from '@/ui/word/card/section-retries'
import { CuePlace } from './CuePlace'
import { MissingCue } from './MissingCue'
import type { SpellingRun } from './spelling-run'
import type { SpelledWord, SpellingSessionModel } from './spelling-session-model'
import { spellingFeedbackSounds } from './spelling-sounds'
import { useSpelledWord } from './use-spelled-word'
import { useSpellingCue } from './use-spelling-cue'

interface SpellingCanvasProps extends Pick<SessionCanvasShellProps, 'topBar' | 'offline'> {
  readonly page: SpellingSessionModel
  readonly current: SpelledWord
  readonly form: ShownSpellingForm
  readonly errorMode: SpellingErrorMode
  readonly letterHintMode: 'off' | 'outline' | 'fill'
  readonly run: SpellingRun
  readonly stageRef: RefCallback<SpellingStageHandle>
  /** Where letters are typed. */
  readonly inputRef: RefObject<HTMLElement | null>
  readonly onExit: () => void
  readonly onFormChange: (form: ShownSpellingForm) => void
}

/**
 * Numbers the words as they come to the front. One that comes back while it still fades out must not go on with the
 * stage that the learner had left.
 */
function useVisitOf(wordId: string): number {
  const [visit, setVisit] = useState({ wordId, nth: 0 })
  // Setting state during render makes React render again at once, and the comparison keeps that
  // from looping. The words a, b, a get the numbers 0, 1, 2, so the second a differs from the
  // first.
  if (visit.wordId !== wordId) setVisit({ wordId, nth: visit.nth + 1 })
  return visit.nth
}

/** The word in front, to be typed by its letters, its sound or its meaning. */
export function SpellingCanvas(props: SpellingCanvasProps) {
  const { page, current, form: shownForm, run, inputRef } = props
  const { state } = page
  const { bookId, sessionId, side, mode, currentIndex, totalWords, isOffline } = state
  const { word_id: wordId, spelling } = current
  // The shown form is the key used in the menu; the mapped form is what the hooks, the remembered
  // attempts and the stage take.
  const { form } = spellingForms[shownForm]
  const spelled = useSpelledWord(state, current, form)
  const visit = useVisitOf(wordId)
  // Has to follow useSpelledWord, whose revealed state it takes.
  const cue = useSpellingCue({
    form,
    wordId,
    bookId,
    spelling,
    isOffline,
    sessionId,
    detailsRevealed: spelled.isRevealed,
  })
  // A session without its own queue gets a plain one over its total; it is used here only to tell
  // the last word.
  const { sessionQueue = createSessionQueue(totalWords) } = state
  // Only meaning_recall depends on the meaning, so in the other forms a failed meaning doesn't
  // block typing.
  const needsMeaning = form === 'meaning_recall' && spelled.meaningState !== 'ready'
  // Trace is the way out from both cues, since it needs neither sound nor meaning.
  const changeForm = () => props.onFormChange('trace')

  // Text for the status region, which screen readers announce. It is empty once the cue is ready,
  // and also when the cue has failed, as MissingCue then says so itself.
  function notice(): string {
    if (needsMeaning) return spelled.meaningState === 'failed' ? '释义加载失败' : '正在加载释义…'
    if (cue.isReady || cue.hasFailed) return ''
    return cue.isLate ? '发音还没开始，可以点「播放发音」。' : '正在加载发音…'
  }

  function wordPlace(detail: ReactNode, grades: readonly JudgmentGrade[]): ReactNode {
    // Comes before the checks of the cue, so when both have failed the meaning is the one
    // reported. A meaning that is still loading falls through to those checks.
    if (needsMeaning && spelled.meaningState === 'failed') {
      return <MissingCue cue="meaning" onRetry={spelled.retryMeaning} onChangeForm={changeForm} />
    }
    if (cue.hasFailed) return <MissingCue cue="sound" onRetry={cue.retry} onChangeForm={changeForm} />
    if (!cue.isReady) {
      return (
        <CuePlace isOffline={isOffline} isLate={cue.isLate} onPlay={cue.play} onChangeForm={changeForm} />
      )
    }
    // An attempt is looked up by session, form and word, so what was typed in one form isn't
    // carried into another. If one is found, the stage begins with it and the word doesn't count
    // as rated before, even when it is already judged.
    const remembered = run.recall(sessionId, form, wordId)
    // The key changes with the session and the visit, which gives a returning word a fresh stage.
    // The form isn't in it, so switching forms doesn't by itself remount the stage.
    return (
      <SpellingStage
        key={`${sessionId} ${visit}`}
        ref={props.stageRef}
        word={{ id: wordId, word: spelling, sense: spelled.meaning || undefined }}
        form={form}
        errorMode={spellingErrorModes[props.errorMode].code}
        letterHintMode={props.letterHintMode}
        grades={grades}
        isOffline={isOffline}
        onPlayAudio={cue.play}
        audioPlaying={cue.isPlaying}
        audioHasPlayed={cue.hasPlayed}
        onReveal={(_, { stage }) => {
          spelled.reach(stage)
          // A failed reveal is dropped here, so it can't surface as an unhandled rejection.
          // Without a detail the whole chain is skipped.
          void state.detail?.reveal(wordId).catch(() => {})
        }}
        revealDetail={detail}
        onWordAdvance={run.advance}
        onWordPrev={run.goBack}
        onExitSession={props.onExit}
        canGoPrev={state.canGoBack ?? false}
        isLastWord={sessionQueue.isLastIndex(currentIndex)}
        isRatedBefore={state.isCurrentWordJudged && !remembered}
        initialAttempt={remembered}
        sounds={spellingFeedbackSounds}
      />
    )
  }

  const { sections } = spelled
  // The audio element stands outside the shell, so it stays mounted while the center changes
  // between panels and stage.
  return (
    <>
      {cue.audioElement}
      <SessionCanvasShell
        word={spelled.word}
        swapKey={wordId}
        detailsRevealed={spelled.isRevealed}
        mode={side}
        spellingPresentation="masked"
        audioAutoPlayOwner="external"
        autoPlayScene={mode === 'vocabulary' ? 'vocabulary-batch' : (spellingFormScene(form) ?? undefined)}
        markEntry={mode === 'vocabulary' ? 'no_book' : 'book_session'}
        markHost={state.markSessionHost}
        wordSource={{ bookId, dayNumber: current.day_number ?? undefined }}
        topBar={props.topBar}
        offline={props.offline}
        overlayFinalFocusRef={inputRef}
        content={spelled.content}
        {...sectionRetries(sections)}
        center={{
          kind: 'spelling',
          bookId,
          currentIndex,
          totalWords,
          // The status region is rendered whatever wordPlace returns, so a change of its text can
          // be announced while the panel below it is swapped.
          renderCenter: (detail, grades) => (
            <div className="relative size-full">
              <div className="pointer-events-none absolute inset-x-0 top-3 z-1 flex justify-center">
                <SessionMarkEyebrow wordIds={state.sessionWords.map(({ id }) => id)} currentWordId={wordId} />
              </div>
              <span role="status" className="sr-only">
                {notice()}
              </span>
              {wordPlace(detail, grades)}
            </div>
          ),
        }}
      />
    </>
  )
}
