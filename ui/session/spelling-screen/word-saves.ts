import { isUuid } from '@/shared/contracts/ids/uuid'
import type { SessionEntrySource } from '@/shared/contracts/learning/enumerations'
import { classifyPassConflict } from '@/ui/core/outbox/pass-conflict'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import { spellingRecordMode } from '@/ui/session/spelling/spelling-options'
import { createSpellingSendings } from '@/ui/session/spelling/spelling-sendings'
import { buildSpellingSubmission, type SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import type { SpellingWordResult } from '@/ui/session/spelling/typed-word'
import type { SpellingSessionModel } from './spelling-session-model'

/** `left-alone`: the session itself deals with what stands in the way. */
type Saved = 'saved' | 'failed' | 'left-alone'

/** A word as the learner has typed it, with the session as it was then. */
export interface TypedInSession {
  readonly page: SpellingSessionModel
  readonly sessionEntrySource: SessionEntrySource | undefined
  readonly result: SpellingWordResult
}

/** Saves typed words, and keeps those that could not be saved for another try. */
export function createWordSaves(onSaved: () => void) {
  let sent = { sessionId: '', sendings: createSpellingSendings() }
  /** The words that could not be saved, by their ids. */
  const unsaved = new Map<string, TypedInSession>()
  let saving: Promise<Saved> | null = null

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
    const { currentWord: word, bookId, sessionId, side, mode, currentIndex } = page.state
    const { isCurrentWordJudged: isJudged = false } = page.state
    if (word?.word_id !== result.wordId) return 'failed'
    // Skipping a word takes nothing back that was said of it before.
    if (result.userJudgment === null && isJudged) return 'saved'
    const sendings = sendingsOf(sessionId)
    const sending = sendings.next(result, isJudged)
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
      onSaved()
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

  return {
    save,

    /** Tries those again that could not be saved, then saves the word in front, if it is done. */
    saveAll(typed: TypedInSession | null): void {
      const others = [...unsaved.values()].filter(({ result }) => result.wordId !== typed?.result.wordId)
      for (const each of typed ? [...others, typed] : others) void save(each)
    },

    async whenDone(): Promise<void> {
      while (saving) await saving
    },

    hasUnsaved: () => unsaved.size > 0,
  }
}
