import type { SpellingWordResult } from '@/ui/session/spelling/typed-word'
import type { SpellingStageHandle } from '@/ui/session/spelling-stage/SpellingStage'
import type { AdvanceAnswer } from '@/ui/session/spelling-stage/word-advance'
import { createAttemptMemory } from './attempt-memory'
import type { SaveFailure, SaveFailures } from './save-failures'
import { createWordSaves, type TypedInSession } from './word-saves'

/** What the page was last drawn with. */
interface RunSurroundings extends Omit<TypedInSession, 'result'> {
  /** The word in front, when it can be typed. */
  readonly stage: Pick<SpellingStageHandle, 'finalize' | 'captureAttempt'> | null
}

/** Takes the learner's words to the session: saves each of them, goes on, goes back and stops. */
export function createSpellingRun(surroundings: () => RunSurroundings, failures: SaveFailures) {
  const memory = createAttemptMemory()
  let advancing: Promise<AdvanceAnswer> | null = null
  let stopping: Promise<void> | null = null
  let hasRefusedToStop = false
  const saves = createWordSaves(() => {
    hasRefusedToStop = false
    failures.clear()
  })

  function typedNow(result: SpellingWordResult): TypedInSession {
    const { page, sessionEntrySource } = surroundings()
    return { page, sessionEntrySource, result }
  }

  /** What came of the word in front, if it is done. One that waits for its rating counts as skipped. */
  function finalize(): TypedInSession | null {
    const result = surroundings().stage?.finalize()
    return result ? typedNow(result) : null
  }

  /** The same once the learner has nothing more to say of it. */
  const finalizeRevealed = () =>
    surroundings().stage?.captureAttempt().attempt.phase === 'revealed' ? finalize() : null

  function remember(): void {
    const attempt = surroundings().stage?.captureAttempt()
    if (attempt) memory.keep(surroundings().page.state.sessionId, attempt)
  }

  async function saveAndGoOn(typed: TypedInSession): Promise<AdvanceAnswer> {
    const { isCurrentWordJudged, submittedThisVisit } = typed.page.state
    const kind: SaveFailure = isCurrentWordJudged || submittedThisVisit ? 'rejudge' : 'word'
    const saved = await saves.save(typed)
    if (saved !== 'saved') {
      if (saved === 'failed' && !stopping) failures.tell(kind)
      return 'unavailable'
    }
    if (stopping) return 'blocked'
    const { state, actions } = surroundings().page
    // The learner went back meanwhile, and stays there.
    if (state.currentWord?.word_id !== typed.result.wordId) return 'advanced'
    remember()
    return actions.handleNext()
  }

  async function saveAndSettle(): Promise<void> {
    await saves.whenDone()
    saves.saveAll(finalize())
    await saves.whenDone()
    if (saves.hasUnsaved() && !hasRefusedToStop) {
      hasRefusedToStop = true
      failures.tell('stop')
      return
    }
    // What the server refuses again and again must not keep the learner here.
    failures.clear()
    await surroundings().page.actions.handleStop()
  }

  return {
    recall: memory.recall,

    advance(result: SpellingWordResult): Promise<AdvanceAnswer> {
      const run = saveAndGoOn(typedNow(result)).finally(() => {
        if (advancing === run) advancing = null
      })
      advancing = run
      return run
    },

    /** At once; a word that has its rating is saved behind the learner's back. */
    goBack(): void {
      const { state, actions } = surroundings().page
      const { canGoBack, isCurrentWordJudged } = state
      if (!canGoBack) return
      remember()
      const typed = finalizeRevealed()
      actions.handlePrev?.()
      if (!typed) return
      void saves.save(typed).then((saved) => {
        if (saved === 'failed' && !stopping) failures.tell(isCurrentWordJudged ? 'rejudge' : 'left')
      })
    },

    stop(): Promise<void> {
      stopping ??= saveAndSettle().finally(() => {
        stopping = null
      })
      return stopping
    },

    /** The learner goes, or is about to: what was said of the word in front is not lost with it. */
    async leave(): Promise<boolean> {
      const typed = finalizeRevealed()
      return typed === null || (await saves.save(typed)) === 'saved'
    },

    async confirmExit(): Promise<void> {
      saves.saveAll(finalize())
      await surroundings().page.actions.handleConfirmExit?.()
    },

    /** Brings the word in front to safety before another form takes its place. False: it has to stay as it is. */
    async leaveForm(): Promise<boolean> {
      const answer = await advancing?.catch(() => null)
      if (answer === 'advanced' || answer === 'completed') return true
      const typed = finalize()
      if (!typed) return true
      return ['advanced', 'completed'].includes(await saveAndGoOn(typed))
    },
  }
}

export type SpellingRun = ReturnType<typeof createSpellingRun>
