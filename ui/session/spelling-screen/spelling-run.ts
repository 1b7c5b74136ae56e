import { isUuid } from '@/shared/contracts/ids/uuid'
import type { SessionEntrySource } from '@/shared/contracts/learning/enumerations'
import { classifyPassConflict } from '@/ui/core/outbox/pass-conflict'
import { createSessionQueue } from '@/ui/session/endpoints/session-queue'
import { spellingRecordMode, type TypedForm } from '@/ui/session/spelling/spelling-options'
import { createSpellingSendings } from '@/ui/session/spelling/spelling-sendings'
import { buildSpellingSubmission, type SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import type { SpellingWordResult } from '@/ui/session/spelling/typed-word'
import type { SpellingStageHandle } from '@/ui/session/spelling-stage/SpellingStage'
import type { AdvanceAnswer } from '@/ui/session/spelling-stage/word-advance'
import { createAttemptMemory } from './attempt-memory'
import type { SaveFailure, SaveFailures } from './save-failures'
import type { SpellingSessionModel } from './spelling-session-model'

/** What the page was last drawn with. */
interface RunSurroundings {
  readonly page: SpellingSessionModel
  readonly sessionEntrySource: SessionEntrySource | undefined
  /** The word in front, when it can be typed. */
  readonly stage: Pick<SpellingStageHandle, 'finalize' | 'captureAttempt'> | null
}

/** `left-alone`: the session itself deals with what stands in the way. */
type Saved = 'saved' | 'failed' | 'left-alone'

/** A word as the learner has typed it, with the session as it was then. */
interface TypedInSession extends Omit<RunSurroundings, 'stage'> {
  readonly result: SpellingWordResult
}

/** Takes the learner's words to the session: saves each of them, goes on, goes back and stops. */
export function createSpellingRun(surroundings: () => RunSurroundings, failures: SaveFailures) {
  const memory = createAttemptMemory()
  let sent = { sessionId: '', sendings: createSpellingSendings() }
  /** The words that could not be saved, by their ids. */
  const unsaved = new Map<string, TypedInSession>()
  let saving: Promise<Saved> | null = null
  let advancing: Promise<AdvanceAnswer> | null = null
  let stopping: Promise<void> | null = null
  let hasRefusedToStop = false

  function sendingsOf(sessionId: string) {
    if (sent.sessionId !== sessionId) sent = { sessionId, sendings: createSpellingSendings() }
    return sent.sendings
  }

  async function send({ page }: TypedInSession, submission: SpellingSubmission): Promise<Saved> {
    const { state, actions } = page
    try {
      return (await actions.submitSpellingWord(submission)) ? 'saved' : 'failed'
    } catch (error) {
      const { sessionQueue = createSessionQueue(state.totalWords), currentIndex } = state
      const finalTask = sessionQueue.isLastIndex(currentIndex)
      return classifyPassConflict(error, { attempt: null, finalTask }) ? 'left-alone' : 'failed'
    }
  }

  async function saveNow(typed: TypedInSession): Promise<Saved> {
    const { page, sessionEntrySource, result } = typed
    const { currentWord: word, bookId, sessionId, side, mode, currentIndex, ...state } = page.state
    if (word?.word_id !== result.wordId) return 'failed'
    // Skipping a word takes nothing back that was said of it before.
    if (result.userJudgment === null && state.isCurrentWordJudged) return 'saved'
    const sendings = sendingsOf(sessionId)
    const sending = sendings.next(result)
    if (!sending) return 'saved'

    const saved = await send(
      typed,
      buildSpellingSubmission(result, {
        bookId: isUuid(bookId) ? bookId : null,
        side,
        mode: spellingRecordMode[mode],
        target: word.spelling,
        sessionId,
        dayNumber: word.day_number ?? undefined,
        judgmentOrder: currentIndex,
        sending,
        sessionEntrySource,
        occurredAt: new Date().toISOString(),
      }),
    )
    if (saved === 'failed') unsaved.set(result.wordId, typed)
    else unsaved.delete(result.wordId)
    if (saved === 'saved') {
      sendings.confirm(sending)
      hasRefusedToStop = false
      failures.clear()
    }
    return saved
  }

  /** One after the other: each has to know what the one before has sent. */
  function save(typed: TypedInSession): Promise<Saved> {
    const run = saving ? saving.then(() => saveNow(typed)) : saveNow(typed)
    saving = run
    void run.then(() => {
      if (saving === run) saving = null
    })
    return run
  }

  async function whenSaved(): Promise<void> {
    while (saving) await saving
  }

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

  /** Saves the word in front, and tries those again that could not be saved. */
  function saveAll(): void {
    const typed = finalize()
    const others = [...unsaved.values()].filter(({ result }) => result.wordId !== typed?.result.wordId)
    for (const each of typed ? [...others, typed] : others) void save(each)
  }

  function remember(): void {
    const attempt = surroundings().stage?.captureAttempt()
    if (attempt) memory.keep(surroundings().page.state.sessionId, attempt)
  }

  async function saveAndGoOn(typed: TypedInSession): Promise<AdvanceAnswer> {
    const { isCurrentWordJudged, submittedThisVisit } = typed.page.state
    const kind: SaveFailure = isCurrentWordJudged || submittedThisVisit ? 'rejudge' : 'word'
    const saved = await save(typed)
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
    await whenSaved()
    saveAll()
    await whenSaved()
    if (unsaved.size > 0 && !hasRefusedToStop) {
      hasRefusedToStop = true
      failures.tell('stop')
      return
    }
    // What the server refuses again and again must not keep the learner here.
    failures.clear()
    await surroundings().page.actions.handleStop()
  }

  return {
    recall: (form: TypedForm, sessionId: string, wordId: string) => memory.recall(sessionId, form, wordId),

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
      void save(typed).then((saved) => {
        if (saved === 'failed' && !stopping) failures.tell(isCurrentWordJudged ? 'rejudge' : 'left')
      })
    },

    stop(): Promise<void> {
      stopping ??= saveAndSettle().finally(() => {
        stopping = null
      })
      return stopping
    },

    /** The page goes, by whatever way: what was said of the word in front is not lost with it. */
    leave(): void {
      const typed = finalizeRevealed()
      if (typed) void save(typed)
    },

    async confirmExit(): Promise<void> {
      saveAll()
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
