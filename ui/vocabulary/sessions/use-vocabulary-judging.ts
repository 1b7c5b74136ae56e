/*
 * Connects the judging of words to React: it times the answer to the word on screen, sends the
 * judgment through `createVocabularyJudging` and reports a judged word to the wrap-up. Judging,
 * retrying and saving a spelling each leave their promise in one shared ref, which lets a restart
 * wait until the last of them is done.
 */
import { useRef } from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { JudgmentSubmission } from '@/ui/session/judgments/judgment-submission'
import type { UnansweredJudgments } from '@/ui/session/judgments/unanswered-judgments'
import { useWordResponseTimer } from '@/ui/session/judgments/use-response-timer'
import type { SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import type { PathPlace } from './batch-path'
import type { VocabularyWrapup } from './use-vocabulary-wrapup'
import { createVocabularyJudging } from './vocabulary-judging'
import type { VocabularySessionInput } from './vocabulary-judgment-session'
import type { VocabularyRun } from './vocabulary-run'
import { isSending, type VocabularyWalk } from './vocabulary-walk'

interface VocabularyJudgingOptions {
  readonly run: VocabularyRun
  readonly walk: VocabularyWalk
  readonly input: Pick<VocabularySessionInput, 'filter_book_id' | 'sessionEntrySource'>
  readonly submission: JudgmentSubmission
  readonly unanswered: UnansweredJudgments
  readonly wrapup: Pick<VocabularyWrapup, 'path' | 'epoch' | 'passWord'>
  /** What is on screen. */
  readonly place: PathPlace
}

/** Takes the learner's judgments, one at a time. */
export function useVocabularyJudging(options: VocabularyJudgingOptions) {
  const { run, walk, input, submission, unanswered, wrapup, place } = options
  const { path, epoch, passWord } = wrapup
  // Outside the walking phase the timer gets null for its word, so no response is timed while a
  // session settles. A word judged earlier is marked as such when the learner returns to it.
  const timer = useWordResponseTimer({
    currentWordId: walk.phase.kind === 'walking' ? place.word?.id : null,
    judged: place.word !== null && walk.judged.has(place.word.id),
  })
  const judging = createVocabularyJudging({
    run,
    bookId: input.filter_book_id,
    sessionEntrySource: input.sessionEntrySource,
    buildRequest: submission.buildRequest,
    unanswered,
    ...timer,
    onJudged: passWord,
  })
  // A ref, because nothing is drawn from it and a new render must not lose it. It keeps the latest
  // promise alone.
  const underWay = useRef<Promise<unknown>>(null)

  return {
    judge(judgment: Judgment): void {
      if (place.word) underWay.current = judging.judge(place.word, place.index, judgment, epoch)
    },
    retry(): void {
      // Stored like a first attempt, so that `whenSent` covers the resending too.
      underWay.current = judging.retry()
    },
    /** True when the typed word is saved and the session may go on. */
    async submitSpellingWord(plan: SpellingSubmission): Promise<boolean> {
      // The word in front may have changed since the caller was drawn.
      const entry = path.all.find(({ content_id }) => content_id === plan.judgments[0].wordId)
      // Looked up among all words of the path, so one that has left the notebook can still be
      // saved. An unknown word, or a judgment still being sent, gives false and sends nothing.
      if (!entry || isSending(run.walk())) return false
      const saving = judging.saveSpelling(entry, plan, epoch)
      // Stored before it is returned, so a restart in the meantime waits for the spelling as well.
      underWay.current = saving
      return saving
    },
    /** Resolves once no judgment is on its way any more. */
    async whenSent(): Promise<void> {
      // With nothing sent yet the ref is null, and awaiting null goes straight on.
      await underWay.current
    },
  }
}
