/*
 * These tests mount a component that uses the real hook and query client, and watch how often the
 * host is asked and what the screen shows. Fake timers move the polling, and `answer` decides what
 * each request meets. The monitor is shared by the whole module, so each test unmounts its screen
 * before it ends.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { type FakeAnswer, fakeHost, hostFailure, refusal } from '@/ui/core/api/host.fixture'
import { consumeRetryBudget, useNetworkStatus } from './network-status'

let answer: () => FakeAnswer
let sent: readonly unknown[]
let client: QueryClient

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  answer = () => ({ body: { status: 'ok' } })
  // Looks `answer` up at each request, so a test can change the server's behaviour while a screen
  // is polling.
  const host = fakeHost(() => answer())
  sent = host.sent
  vi.stubGlobal('desktop', host)
  client = new QueryClient()
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

function Status({ enabled }: { readonly enabled: boolean }) {
  const { isOnline, reachableEpoch } = useNetworkStatus({ enabled })
  return `${isOnline} ${reachableEpoch}`
}

function open({ enabled }: { readonly enabled: boolean }) {
  const place = document.createElement('div')
  const root = createRoot(place)
  // Renders at once, so the screen is subscribed and its text is there before a test moves the
  // clock.
  flushSync(() =>
    root.render(
      <QueryClientProvider client={client}>
        <Status enabled={enabled} />
      </QueryClientProvider>,
    ),
  )
  return { place, close: () => root.unmount() }
}

// Probes at 0 and 1000 ms make the connection stable, so the next is due at about 31,000 ms and
// none falls before 30,500. That one is refused, which ends the stable state, and polling returns
// to every second: 31,000, 32,000 and 33,000 make five.
test('a mounted screen keeps probing: every second until the connection is stable, then every 30', async () => {
  const { place, close } = open({ enabled: true })
  await vi.advanceTimersByTimeAsync(1500)
  expect(place.textContent).toBe('true 1')
  expect(sent).toHaveLength(2)
  await vi.advanceTimersByTimeAsync(29_000)
  expect(sent).toHaveLength(2)
  answer = () => refusal(500)
  await vi.advanceTimersByTimeAsync(3100)
  expect(sent).toHaveLength(5)

  consumeRetryBudget()
  // This read never touches the host. Its success in the query cache is what refills the budget.
  await client.fetchQuery({ queryKey: ['books'], queryFn: async () => [] })
  expect(consumeRetryBudget()).toBe(true)

  close()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(sent).toHaveLength(5)
})

test('where no screen probes, the first answer after an outage ends it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { place, close } = open({ enabled: false })
  const read = (queryFn: () => Promise<unknown>) =>
    client.fetchQuery({ queryKey: ['books'], queryFn, retry: false }).catch(() => {})
  answer = () => {
    throw hostFailure('SERVER_UNREACHABLE')
  }
  // Each failed read sets off one probe, which fails as well. The second between them is needed
  // because reports that come closer together do not bring another probe, and it takes two lost
  // probes to be offline.
  for (let time = 0; time < 2; time += 1) {
    await read(() => Promise.reject(createClientFailure('unreachable')))
    await vi.advanceTimersByTimeAsync(1000)
  }
  expect(place.textContent).toBe('false 0')
  answer = () => ({ body: { status: 'ok' } })
  await read(async () => [])
  await vi.advanceTimersByTimeAsync(0)
  // The successful read causes one probe, and its answer ends the outage. The epoch stays at 0,
  // since stability takes two answers in a row.
  expect(place.textContent).toBe('true 0')
  close()
})
