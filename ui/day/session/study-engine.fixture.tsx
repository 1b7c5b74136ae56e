import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { useLayoutEffect } from 'react'
import { createRoot } from 'react-dom/client'
import { createStore, useStore } from 'zustand'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { keepSession, signIn } from '@/ui/core/auth/sign-in.fixture'
import { confirmLearner } from '@/ui/core/auth/token-manager'
import { registerQueryClient } from '@/ui/core/cache/query-client'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { requestOutboxSync, useOfflineSync } from '@/ui/core/outbox/use-offline-sync'
import { noteDayStage } from '@/ui/session/day-attempt/day-stage'
import type { ResumeDriftPromptState } from '@/ui/session/drift/use-resume-drift-prompt'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { useSessionPlansStore } from '@/ui/session/plans/session-plans-store'
import { usePracticeSession } from '@/ui/session/practice-run/use-practice-session'
import { usePlannedDaySession } from './use-planned-day-session'

// Study sessions as their screens run them, without the screens. Journeys load this into the real window; no build
// ships it.

interface DayPass {
  readonly kind: 'day'
  readonly bookId: string
  /** Review has rounds whose words are not judged. */
  readonly mode: 'study'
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
  readonly prompt: ResumeDriftPromptState | null
  /** Judges the word in front and goes on to the next one. False when the word stays. */
  readonly judge: (judgment: Judgment) => Promise<boolean>
  readonly end: () => Promise<unknown>
}

interface Shown {
  readonly pass: Pass | null
  readonly nth: number
  /** What was last seen of a Day that has led back to its preview. */
  readonly left: PassView | null
}

const shown = createStore<Shown>(() => ({ pass: null, nth: 0, left: null }))
let controls: Controls | null = null

/** Journeys always find the controls of the latest drawing. */
function useControls(latest: Controls): void {
  useLayoutEffect(() => {
    controls = latest
    return () => {
      controls = null
    }
  })
}

function DayScreen({ pass }: { readonly pass: DayPass }) {
  const { state, actions } = usePlannedDaySession({
    ...pass,
    dayNumber: String(pass.dayNumber),
    passMethod: 'judgment',
  })
  const { clock } = state
  const status = () => {
    if (state.outcome) return 'ended'
    if (state.error || actions.retryEnd) return 'failed'
    return state.isLoading ? 'loading' : 'walking'
  }
  useControls({
    view: {
      status: status(),
      sessionId: state.markSessionHost?.day_attempt_id ?? '',
      index: state.currentIndex,
      total: state.totalWords,
      // Whoever comes back to a Day whose every word is judged has only its end before them.
      wordId: (!state.isPassed && state.word?.id) || null,
      seconds: { session: clock.getTimeSpentSeconds(), today: clock.getTodayTotalSeconds() },
      error: state.error?.message ?? null,
      question: null,
    },
    prompt: null,
    async judge(judgment) {
      await actions.handleJudge(judgment)
      const answer = await actions.handleNext()
      return answer === 'advanced' || answer === 'completed'
    },
    async end() {
      if (state.outcome || (state.isPassed && (await actions.handleNext()) === 'completed')) return
      await actions.handleConfirmExit()
    },
  })
  return null
}

function PracticeScreen({ pass }: { readonly pass: PracticePass }) {
  const { state, actions } = usePracticeSession({
    ...pass,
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
  useOfflineSync()
  if (!pass) return null
  return pass.kind === 'day' ? <DayScreen key={nth} pass={pass} /> : <PracticeScreen key={nth} pass={pass} />
}

keepSession()
void confirmLearner()

const client = new QueryClient({
  defaultOptions: { queries: { retry: false, networkMode: 'always' }, mutations: { networkMode: 'always' } },
})
registerQueryClient(client)
const history = createMemoryHistory()
// Only a Day's session leads anywhere: back to its preview.
history.subscribe(() =>
  shown.setState({ pass: null, left: controls && { ...controls.view, status: 'ended' } }),
)
const router = createRouter({ routeTree: createRootRoute({ component: Screen }), history })
createRoot(document.createElement('div')).render(
  <QueryClientProvider client={client}>
    <RouterProvider router={router} />
  </QueryClientProvider>,
)

const progress = useOfflineProgressStore.getState

const studyJourney = {
  signIn,
  open(pass: Pass): void {
    if (pass.kind === 'day') noteDayStage(pass, 'asked for again')
    shown.setState(({ nth }) => ({ pass, nth: nth + 1, left: null }))
  },
  /** The learner goes elsewhere. */
  close: () => shown.setState({ pass: null, left: null }),
  view: () => controls?.view ?? shown.getState().left,
  judge: (judgment: Judgment) => controls?.judge(judgment) ?? Promise.resolve(false),
  end: () => controls?.end().then(() => undefined),
  choosePlan: useSessionPlansStore.getState().selectPlan,
  /** Leaves out what is now known, and takes in again what no longer is. */
  followChanges: () => controls?.prompt?.answer({ skip: true, restore: true }),
  sendAnswerAgain: () => controls?.prompt?.retry(),
  /** Judgments and ends of sessions that the server doesn't have yet. */
  waiting: () => progress().offlineQueue.length + progress().wrapupQueue.length,
  async sync(): Promise<void> {
    progress().setOnlineStatus(true)
    await requestOutboxSync()
  },
}

Object.assign(globalThis, { studyJourney })
