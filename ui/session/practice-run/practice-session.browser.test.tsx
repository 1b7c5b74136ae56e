import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { StrictMode } from 'react'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { hostFailure, refusal } from '@/ui/core/api/fake-host'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { offlineOutbox } from '@/ui/core/outbox/offline-outbox'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page'
import { sampleId, samplePracticeWord, sampleSessionRecord } from '@/ui/session/endpoints/study-fixtures'
import { practiceServer, sampleBookId } from './practice-fixtures'
import { type PracticeSession, type PracticeSessionOptions, usePracticeSession } from './use-practice-session'

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  switchStorageAccount('42')
  useAuthStore.setState({ user: { id: '42', role: 'user' }, isAuthenticated: true, isConfirmed: true })
})
afterEach(async () => {
  toast.dismiss()
  await offlineOutbox.whenIdle()
  switchStorageAccount(null)
  localStorage.clear()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

const words = [1, 2, 3].map((number) => samplePracticeWord(number))
const wordIds = words.map((word) => word.word_id)
const recordAt = (position: number, fields: Partial<SessionRecord> = {}) =>
  sampleSessionRecord(wordIds, { id: sampleId(801), position, ...fields })

type Server = ReturnType<typeof practiceServer>

function Holder({ hold }: { readonly hold: () => void }) {
  hold()
  return null
}

/** Draws the session as React does in development; gives what it gave last. */
function practise(
  server: Server,
  options: Partial<PracticeSessionOptions> = {},
  search = '',
): () => PracticeSession {
  vi.stubGlobal('desktop', server.host)
  const given: PracticeSession[] = []
  const onReturnToPreview = () => server.steps.push('return to preview')
  const hold = () =>
    given.push(usePracticeSession({ bookId: sampleBookId, mode: 'speed', onReturnToPreview, ...options }))
  const router = createRouter({
    routeTree: createRootRoute({ component: () => <Holder hold={hold} /> }),
    history: createMemoryHistory({ initialEntries: [`/${search}`] }),
  })
  drawOnPage(
    <StrictMode>
      <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
        <RouterProvider router={router} />
      </QueryClientProvider>
    </StrictMode>,
  )
  return () => {
    const [session] = given.slice(-1)
    if (!session) throw new Error('Nothing is drawn yet')
    return session
  }
}

const toasts = () => toast.getToasts().map((shown) => 'title' in shown && shown.title)
const spellingOnScreen = (session: () => PracticeSession) => () => session().state.currentWord?.spelling

it('goes through a rage session from its pool to its end', async () => {
  const server = practiceServer(words.slice(0, 2))
  const session = practise(server, { mode: 'rage' })
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  expect(session().actions.handleNext()).toBe('blocked')
  await session().actions.handleJudge('unknown')
  await session().actions.handleJudge('fuzzy')
  expect(session().actions.handleNext()).toBe('advanced')
  await expect.poll(spellingOnScreen(session)).toBe('word2')
  await session().actions.handleJudge('recognized')
  expect(session().actions.handleNext()).toBe('completed')

  await expect.poll(() => session().state.showSummary).toBe(true)
  await expect
    .poll(() => session().state.rageDaily)
    .toEqual({ status: 'confirmed', done: 2, target: 20, startDone: 0 })
  const { recognizedCount, fuzzyCount, unknownCount, wrapupOutcome } = session().state
  expect([recognizedCount, fuzzyCount, unknownCount, wrapupOutcome?.status]).toEqual([1, 1, 0, 'settled'])
  expect(server.steps).toEqual([])
})
