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

/** Takes the learner's words to the session: saves each of them, goes on, goes back and stops. */
export function createSpellingRun(surroundings: () => RunSurroundings, failures: SaveFailures) {
  const memory = createAttemptMemory()
  const saving = new Set<Promise<Saved>>()
  let sent = { sessionId: '', sendings: createSpellingSendings() }
  let isLastSaveFailed = false
  let advancing: Promise<AdvanceAnswer> | null = null
  let stopping: Promise<void> | null = null

  function sendingsOf(sessionId: string) {
    if (sent.sessionId !== sessionId) sent = { sessionId, sendings: createSpellingSendings() }
    return sent.sendings
  }

  async function send(submission: SpellingSubmission): Promise<Saved> {
    const { state, actions } = surroundings().page
    try {
      return (await actions.submitSpellingWord(submission)) ? 'saved' : 'failed'
    } catch (error) {
      const { sessionQueue = createSessionQueue(state.totalWords), currentIndex } = state
      const finalTask = sessionQueue.isLastIndex(currentIndex)
      return classifyPassConflict(error, { attempt: null, finalTask }) ? 'left-alone' : 'failed'
    }
  }

  async function save(result: SpellingWordResult): Promise<Saved> {
    const { page, sessionEntrySource } = surroundings()
    const { currentWord: word, bookId, sessionId, side, mode, currentIndex, ...state } = page.state
    if (word?.word_id !== result.wordId) return 'failed'
    // Skipping a word takes nothing back that was said of it before.
    if (result.userJudgment === null && state.isCurrentWordJudged) return 'saved'
    const sendings = sendingsOf(sessionId)
    const sending = sendings.next(result)
    if (!sending) return 'saved'

    const run = send(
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
    saving.add(run)
    const saved = await run
    saving.delete(run)
    isLastSaveFailed = saved === 'failed'
    if (saved === 'saved') {
      sendings.confirm(sending)
      failures.clear()
    }
    return saved
  }

  async function whenSaved(): Promise<void> {
    while (saving.size > 0) await Promise.all(saving)
  }

  function remember(): void {
    const attempt = surroundings().stage?.captureAttempt()
    if (attempt) memory.keep(surroundings().page.state.sessionId, attempt)
  }

  async function saveAndGoOn(result: SpellingWordResult): Promise<AdvanceAnswer> {
    const { isCurrentWordJudged, submittedThisVisit } = surroundings().page.state
    const kind: SaveFailure = isCurrentWordJudged || submittedThisVisit ? 'rejudge' : 'word'
    const saved = await save(result)
    if (saved !== 'saved') {
      if (saved === 'failed' && !stopping) failures.tell(kind)
      return 'unavailable'
    }
    if (stopping) return 'blocked'
    remember()
    return surroundings().page.actions.handleNext()
  }

  async function saveAndSettle(): Promise<void> {
    await whenSaved()
    const result = surroundings().stage?.finalize()
    if (result) await save(result)
    await whenSaved()
    if (isLastSaveFailed) {
      // A word that was left behind can't be sent from here: the learner is told once, and may stop all the same.
      isLastSaveFailed = false
      failures.tell('stop')
    } else await surroundings().page.actions.handleStop()
  }

  return {
    recall: (form: TypedForm, sessionId: string, wordId: string) => memory.recall(sessionId, form, wordId),

    advance(result: SpellingWordResult): Promise<AdvanceAnswer> {
      const run = saveAndGoOn(result).finally(() => {
        if (advancing === run) advancing = null
      })
      advancing = run
      return run
    },

    goBack(): void {
      const { state, actions } = surroundings().page
      if (!state.canGoBack) return
      remember()
      actions.handlePrev?.()
    },

    stop(): Promise<void> {
      stopping ??= saveAndSettle().finally(() => {
        stopping = null
      })
      return stopping
    },

    async confirmExit(): Promise<void> {
      const { stage, page } = surroundings()
      const result = stage?.finalize()
      if (result) void save(result)
      await page.actions.handleConfirmExit?.()
    },

    /** Brings the word in front to safety before another form takes its place. False: it has to stay as it is. */
    async leaveForm(): Promise<boolean> {
      const answer = await advancing?.catch(() => null)
      if (answer === 'advanced' || answer === 'completed') return true
      const result = surroundings().stage?.finalize()
      if (!result) return true
      return ['advanced', 'completed'].includes(await saveAndGoOn(result))
    },
  }
}

export type SpellingRun = ReturnType<typeof createSpellingRun>
