/*
 * Joins the parts of a notebook session into one result, with a set of state and actions for
 * judging and another for spelling. The data runs one way: the words are read, the wrap-up lays
 * them along the record's path, the walk gives the place on it, and judging and ending work from
 * that place. The walk lives in a store outside React, so handlers read `run.walk()` for the
 * newest state while drawing uses `walk`. Positions and judgments carry the wrap-up's `epoch`, and
 * handlers ask it to admit that epoch before they act.
 */
import { useMemo, useState } from 'react'
import { useStore } from 'zustand'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import { useStudyClock } from '@/ui/session/clock/use-study-clock'
import { useJudgmentSubmission } from '@/ui/session/judgments/use-judgment-submission'
import { useUnansweredJudgments } from '@/ui/session/judgments/use-unanswered-judgments'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { useFirstWord } from '@/ui/session/practice-run/use-first-word'
import { useOutboxConnectivity } from '@/ui/session/practice-run/use-outbox-connectivity'
import type { AdvanceAnswer } from '@/ui/session/spelling-stage/word-advance'
import { canGoBackInBatch } from './batch-path'
import { useVocabularyEnd } from './use-vocabulary-end'
import { useVocabularyJudging } from './use-vocabulary-judging'
import { useVocabularyWords } from './use-vocabulary-words'
import { hereOnPath, useVocabularyWrapup } from './use-vocabulary-wrapup'
import type { VocabularyJudgmentSession, VocabularySessionInput } from './vocabulary-judgment-session'
import { createVocabularyRun } from './vocabulary-run'
import { judgmentState, spellingState } from './vocabulary-session-state'
import { summarizeSession } from './vocabulary-summary'

/** Runs one session after the other over words of the notebook, whether they are judged or typed. */
export function useVocabularyJudgmentSession(input: VocabularySessionInput): VocabularyJudgmentSession {
  const { filter_book_id: filteredBookId, sessionEntrySource, onExit, side = 'review' } = input
  // Created once for the life of the component; a `side` that changes later does not replace the
  // run.
  const [run] = useState(() => createVocabularyRun(side))
  const walk = useStore(run.store)
  const clock = useStudyClock()
  const { isOffline, handleReconnect } = useOutboxConnectivity()
  const [showExitDialog, setExitDialogOpen] = useState(false)
  const plan = useSessionExclusionSettings(isFromRecap(sessionEntrySource) ? 'recap' : 'vocabulary')
  const submission = useJudgmentSubmission({
    mode: run.mode,
    side,
    autoAddVocabulary: plan.autoAddVocabulary,
    onSessionTime: clock.applySessionTime,
    // A function and not a value, because a restart changes the session id while this hook stays
    // mounted.
    receiptIdentity: () => ({ userId: activeAccountId(), sessionId: run.walk().sessionId }),
  })
  const unanswered = useUnansweredJudgments(submission, run)
  const common = { run, walk, clock, input, unanswered }

  const source = useVocabularyWords(common)
  const wrapup = useVocabularyWrapup({ ...common, ...source })
  const { path, epoch } = wrapup
  // A list that has arrived is not enough: the record may still bring another order, and a word
  // shown too early would jump.
  const isLoading = source.isLoading || wrapup.awaitsRecord
  const here = hereOnPath(wrapup, walk)
  // While loading no word is shown, and `isPastEnd` is forced to false; otherwise a path that is
  // not final yet could make `useVocabularyEnd` finish the session at once.
  const place = isLoading ? { ...here, word: null, isPastEnd: false } : here
  useFirstWord(walk.firstWord, clock, place.word !== null)
  const judging = useVocabularyJudging({ ...common, submission, wrapup, place })
  const finish = useVocabularyEnd({ ...common, wrapup, place })

  // There may be thousands, and each judgment draws the session anew.
  const sessionWords = useMemo(
    () =>
      path.words.map(({ id, content_id, spelling, definition_cn }) => ({
        id: content_id,
        spelling,
        meaning: definition_cn ?? null,
        rosterIndex: path.places.get(id),
      })),
    [path],
  )
  // Both pages draw their state from this one object, so judging and spelling cannot disagree
  // about place, words or loading.
  const facts = {
    ...common,
    ...source,
    side,
    wrapup,
    place,
    sessionWords,
    filteredBookId,
    isLoading,
    isOffline,
  }

  // Remembers the entry and not its index, so the target still holds when words drop out of the
  // list. An index outside the path changes nothing.
  function goTo(index: number): void {
    const entryId = path.words[index]?.id
    if (entryId === undefined) return
    run.change(walk.sessionId, (latest) => ({ ...latest, target: { epoch, entryId } }))
  }

  /** "blocked" keeps the learner on a word that has no judgment yet. */
  function handleNext(): AdvanceAnswer {
    // What was judged a moment ago may not be drawn yet.
    const { judged, unconfirmed } = run.walk()
    const { word, index } = hereOnPath(wrapup, run.walk())
    // Moving on needs an epoch that is still admitted, a word in front, a judgment for it and
    // nothing unconfirmed; if one of these is missing, the learner stays.
    if (!wrapup.admits(epoch) || !word || !judged.has(word.id) || unconfirmed) return 'blocked'
    // Passed before the last-word test, so the final word counts as well when the session
    // finishes.
    wrapup.passWord(word, epoch)
    // With three words, index 2 finishes the session and index 1 goes on to index 2.
    if (createSessionQueue(path.words.length).isLastIndex(index)) {
      void finish(true)
      return 'completed'
    }
    goTo(index + 1)
    return 'advanced'
  }

  function handlePrev(): void {
    const from = hereOnPath(wrapup, run.walk())
    // An unconfirmed judgment blocks the way back just as it blocks the way on, and the start of
    // the session is the limit.
    if (wrapup.admits(epoch) && !run.walk().unconfirmed && canGoBackInBatch(path, from)) goTo(from.index - 1)
  }

  function exit(): void {
    setExitDialogOpen(false)
    wrapup.exit()
  }

  async function handleRestart(): Promise<void> {
    // Its answer would set the clock of the next session.
    await judging.whenSent()
    // The list has to be on its way when the next session looks for its words.
    const reading = source.reread()
    source.forgetOrder()
    // Comes after the reread has begun but before it is awaited, so the new session starts while
    // its list is on the way instead of ending up on the old one.
    run.restart()
    await reading
  }

  return {
    state: { ...judgmentState(facts), showExitDialog },
    actions: {
      handleJudge(judgment) {
        // Drops a judgment made on a path that has since been replaced.
        if (wrapup.admits(epoch)) judging.judge(judgment)
      },
      handleNext,
      handlePrev,
      // With a host the learner leaves at once; without one the dialog asks first, and confirming
      // it runs the same `exit`.
      handleExit: () => (onExit ? exit() : setExitDialogOpen(true)),
      confirmExit: exit,
      setExitDialogOpen,
      handleRetry: () => void source.reread(),
      handleRetryJudgment: judging.retry,
      handleReconnect,
      // Reads the walk when it is called, so the summary includes judgments that came after the
      // last drawing.
      getStudySummary: () => summarizeSession(path, run.walk(), clock),
    },
    spellingPage: {
      state: spellingState(facts),
      actions: {
        submitSpellingWord: judging.submitSpellingWord,
        handleNext,
        handlePrev,
        // Stopping early passes false, whereas reaching the last word passes true.
        handleStop: () => finish(false),
        handleRestart,
        handleRetryLoad: () => void source.reread(),
        handleReconnect,
        settlementReturn: { entry: 'vocabulary' },
      },
    },
  }
}

/**
 * Both recap sources use the recap's exclusion settings; another source, or none, uses those of
 * the notebook.
 */
const isFromRecap = (source: VocabularySessionInput['sessionEntrySource']) =>
  source === 'recap_assault' || source === 'recap_sweep'
