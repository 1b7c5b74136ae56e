/*
 * Runs one study session at a time in an element outside the document and lets journeys drive it
 * through the global studyJourney. Opening a pass writes it to the shown store, Screen draws the
 * matching day or practice screen, and that screen leaves its view and actions in the module
 * variable controls after each commit. The journey functions read controls afresh on each call, so
 * they act on the latest drawing. A journey therefore opens a pass first and watches view until
 * the status is walking before it judges.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { useLayoutEffect, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { createStore, useStore } from 'zustand'
import type { DaySession } from '@/shared/contracts/learning/days'
import type { Judgment, Side } from '@/shared/contracts/learning/enumerations'
import { keepSession, signIn } from '@/ui/core/auth/sign-in.fixture'
import { confirmLearner } from '@/ui/core/auth/token-manager'
import { registerQueryClient } from '@/ui/core/cache/query-client'
import { httpStatusOf } from '@/ui/core/failures/error-detail'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { requestOutboxSync, useOfflineSync } from '@/ui/core/outbox/use-offline-sync'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import { useStudyClock } from '@/ui/session/clock/use-study-clock'
import { usePlannedDayAttempt } from '@/ui/session/day-attempt/use-planned-day-attempt'
import { usePlannedSettlement } from '@/ui/session/day-attempt/use-planned-settlement'
import type { ResumeDriftPromptState } from '@/ui/session/drift/use-resume-drift-prompt'
import { isSubmissionAccepted } from '@/ui/session/judgments/judgment-outcomes'
import { useJudgmentSubmission } from '@/ui/session/judgments/use-judgment-submission'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { useSessionPlansStore } from '@/ui/session/plans/session-plans-store'
import { useOutboxConnectivity } from './use-outbox-connectivity'
import { usePracticeSession } from './use-practice-session'

// Study sessions as their screens run them, without the screens. Journeys load this into the real window; no build
// ships it.

interface DayPass {
  /**
   * Decides which screen is drawn, and lets TypeScript narrow a Pass to the right shape.
   */
  readonly kind: 'day'
  readonly bookId: string
  readonly mode: Side
  readonly dayNumber: number
}

interface PracticePass {
  readonly kind: 'practice'
  readonly bookId: string
  readonly mode: PracticeMode
}

type Pass = DayPass | PracticePass

/** What a learner would see of the session. */
interface PassView {
  readonly status: 'loading' | 'walking' | 'ended' | 'failed'
  /** By which the server knows what was judged in it. */
  readonly sessionId: string
  /**
   * Counts from 0. In a day it equals total after the last word was accepted, and wordId is null
   * then.
   */
  readonly index: number
  readonly total: number
  readonly wordId: string | null
  readonly seconds: { readonly session: number; readonly today: number }
  readonly error: string | null
  /** How far practice is with its question about words that changed elsewhere. */
  readonly question: ResumeDriftPromptState['status'] | null
}

interface Controls {
  readonly view: PassView
  /**
   * Null throughout a day pass, and in practice while there is no question.
   */
  readonly prompt: ResumeDriftPromptState | null
  /** Judges the word in front and goes on to the next one. False when the word stays. */
  readonly judge: (judgment: Judgment) => Promise<boolean>
  readonly end: () => Promise<unknown>
}

/**
 * The number nth grows with each open and becomes the React key, so opening the same pass twice
 * mounts a new screen with fresh state: from 0, the first open gives key 1 and the second key 2.
 * Closing leaves nth as it is, so a later open can't fall back on an old key.
 */
const shown = createStore<{ readonly pass: Pass | null; readonly nth: number }>(() => ({
  pass: null,
  nth: 0,
}))
/**
 * Null until a screen has been committed and again once it is gone; the journey functions answer
 * null, false or undefined in that time.
 */
let controls: Controls | null = null

/** Journeys always find the controls of the latest drawing. */
function useControls(latest: Controls): void {
  // There is no dependency list on purpose: the functions in controls close over the state of one
  // drawing, so each commit has to replace them. The old cleanup and the new effect run within one
  // synchronous commit, so callers don't meet the null in between.
  useLayoutEffect(() => {
    controls = latest
    return () => {
      controls = null
    }
  })
}

function DayScreen({ pass }: { readonly pass: DayPass }) {
  const clock = useStudyClock()
  const [session, setSession] = useState<DaySession | null>(null)
  const [index, setIndex] = useState(0)
  const [hasEnded, setHasEnded] = useState(false)
  useOutboxConnectivity()
  const attempt = usePlannedDayAttempt({
    ...pass,
    onDayPreviewReady: () => {},
    // The server decides where the day goes on: with a current_index of 3 the screen starts at
    // words[3], the fourth word.
    onSessionReady(ready) {
      clock.resetClock(ready.time_spent_seconds)
      clock.applySessionTime(ready)
      setSession(ready)
      setIndex(ready.current_index)
    },
    // Counts as ended although nothing was settled here, and makes end() return without settling.
    onSessionInvalidated: () => setHasEnded(true),
  })
  const { sessionAttempt } = attempt
  const { submit } = useJudgmentSubmission({
    mode: 'planned',
    side: pass.mode,
    autoAddVocabulary: attempt.autoAddVocabulary,
    onSessionTime: clock.applySessionTime,
    // A function rather than a value, so that the account and the visit are read when a receipt
    // needs them, not when the screen was drawn.
    receiptIdentity: () => ({
      userId: activeAccountId(),
      attemptId: sessionAttempt?.id,
      visitId: attempt.readVisitId() ?? undefined,
    }),
  })
  const settlement = usePlannedSettlement({
    ...pass,
    wrapup: attempt.plannedWrapup,
    onSessionTime: clock.settleSessionTime,
  })
  // Empty until the session is ready, and words[index] is undefined past the last word; judge
  // returns false in both cases.
  const words = session?.session_words ?? []
  const word = words[index]

  /** The attempt has gone on without this screen, or is over: judgments that waited have arrived in the meantime. */
  async function catchUp(refusal: unknown): Promise<null> {
    // Only a conflict is taken as the attempt having moved on. Any other failure is thrown again,
    // so that judge rejects instead of reporting a word that merely stayed.
    if (httpStatusOf(refusal) !== 409) throw refusal
    await attempt.resynchronizeSession()
    return null
  }

  async function judge(judgment: Judgment): Promise<boolean> {
    if (!word || !sessionAttempt || !session) return false
    // The place in the day goes along twice, as the order of the judgment and as the position in
    // the attempt; both must come from the same index as the word.
    const result = await submit(
      {
        wordId: word.id,
        judgment,
        dayId: session.progress_id,
        bookId: pass.bookId,
        dayNumber: pass.dayNumber,
        judgmentOrder: index,
        attempt: { id: sessionAttempt.id, position: index },
        visitId: attempt.readVisitId() ?? undefined,
      },
      { resilience: 'offline-queue' },
    ).catch(catchUp)
    // A null from catchUp ends here too: the judgment counts as not taken, and this function
    // leaves the index alone.
    if (!result || !isSubmissionAccepted(result)) return false
    // Goes on from the index of this drawing. Two calls made from the same drawing at index 4
    // would both judge word 4 and both set 5, so a caller waits for the view to change between
    // judgments.
    setIndex(index + 1)
    return true
  }

  const status = () => {
    // The end comes before errors, so a session that is over stays ended even if the attempt
    // reports a failure.
    if (hasEnded || settlement.outcome) return 'ended'
    if (attempt.error) return 'failed'
    return attempt.isLoading || !session ? 'loading' : 'walking'
  }
  useControls({
    view: {
      status: status(),
      sessionId: sessionAttempt?.id ?? '',
      index,
      total: words.length,
      wordId: word?.id ?? null,
      seconds: { session: clock.getTimeSpentSeconds(), today: clock.getTodayTotalSeconds() },
      error: attempt.error?.message ?? null,
      question: null,
    },
    prompt: null,
    judge,
    // The async wrapper gives a promise in both cases; an attempt that was already invalidated has
    // nothing to settle and resolves at once.
    end: async () => hasEnded || settlement.settle(),
  })
  return null
}

function PracticeScreen({ pass }: { readonly pass: PracticePass }) {
  const { state, actions } = usePracticeSession({
    ...pass,
    // Leaving the summary does the same as close: Screen draws nothing until the next open.
    onReturnToPreview: () => shown.setState({ pass: null }),
  })
  const status = () => {
    if (state.showSummary) return 'ended'
    if (state.error || state.openingFailure) return 'failed'
    return state.isLoading ? 'loading' : 'walking'
  }
  useControls({
    view: {
      status: status(),
      sessionId: state.sessionId,
      index: state.currentIndex,
      total: state.totalWords,
      wordId: state.currentWord?.word_id ?? null,
      seconds: { session: state.getTimeSpentSeconds(), today: state.getTodayTotalSeconds() },
      error: state.error?.message ?? null,
      question: state.resumeDrift.prompt?.status ?? null,
    },
    prompt: state.resumeDrift.prompt,
    // The result comes from handleNext, which reads the store and not the last drawing, so a
    // judgment made just now already counts. One that was not kept leaves the walk blocked and
    // gives false, while the last word gives "completed" and so true.
    async judge(judgment) {
      await actions.handleJudge(judgment)
      return actions.handleNext() !== 'blocked'
    },
    end: actions.handleStop,
  })
  return null
}

function Screen() {
  const { pass, nth } = useStore(shown)
  // Called before the early return, so the outbox sync is mounted even when no pass is open.
  useOfflineSync()
  if (!pass) return null
  return pass.kind === 'day' ? <DayScreen key={nth} pass={pass} /> : <PracticeScreen key={nth} pass={pass} />
}

keepSession()
// Not waited for, so the first drawing may come before its answer.
void confirmLearner()

/**
 * Without retries a failed query shows its error at once. With networkMode "always" a request runs
 * and fails while the browser is offline; by default the library would pause it, and a journey
 * would wait on it.
 */
const client = new QueryClient({
  defaultOptions: { queries: { retry: false, networkMode: 'always' }, mutations: { networkMode: 'always' } },
})
registerQueryClient(client)
/**
 * Practice reads its side from the router's search string, so it needs a router around it. Memory
 * history keeps the address of the real window out of this.
 */
const router = createRouter({
  routeTree: createRootRoute({ component: Screen }),
  history: createMemoryHistory(),
})
// The element is never attached to the document: nothing is visible, but state and effects run as
// usual.
createRoot(document.createElement('div')).render(
  <QueryClientProvider client={client}>
    <RouterProvider router={router} />
  </QueryClientProvider>,
)

/**
 * Holds the function, not its result, so each progress() call reads the queues as they are now.
 */
const progress = useOfflineProgressStore.getState

const studyJourney = {
  signIn,
  open: (pass: Pass) => shown.setState(({ nth }) => ({ pass, nth: nth + 1 })),
  /** The learner goes elsewhere. */
  close: () => shown.setState({ pass: null }),
  view: () => controls?.view ?? null,
  judge: (judgment: Judgment) => controls?.judge(judgment) ?? Promise.resolve(false),
  // Drops whatever the screen's end resolves to, and gives undefined when no screen is open.
  end: () => controls?.end().then(() => undefined),
  choosePlan: useSessionPlansStore.getState().selectPlan,
  /** Leaves out what is now known, and takes in again what no longer is. */
  followChanges: () => controls?.prompt?.answer({ skip: true, restore: true }),
  sendAnswerAgain: () => controls?.prompt?.retry(),
  /** Judgments and ends of sessions that the server doesn't have yet. */
  waiting: () => progress().offlineQueue.length + progress().wrapupQueue.length,
  // With no screen open, useOutboxConnectivity isn't there to mark the store online, so the flag
  // is set here before a sync is asked for.
  async sync(): Promise<void> {
    progress().setOnlineStatus(true)
    await requestOutboxSync()
  },
}

// Runs last, so finding studyJourney on the global object means that the module was evaluated to
// its end.
Object.assign(globalThis, { studyJourney })
