import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, refusal } from '@/ui/core/api/host.fixture'
import { consumeRetryBudget, useNetworkStatus } from './network-status'

function Status() {
  const { isOnline, reachableEpoch } = useNetworkStatus()
  return `${isOnline} ${reachableEpoch}`
}

test('a mounted screen keeps probing: every second until the connection is stable, then every 30', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  let answer: FakeAnswer = { body: { status: 'ok' } }
  const { sent, ...host } = fakeHost(() => answer)
  vi.stubGlobal('desktop', host)
  const client = new QueryClient()
  const place = document.createElement('div')
  const root = createRoot(place)
  flushSync(() =>
    root.render(
      <QueryClientProvider client={client}>
        <Status />
      </QueryClientProvider>,
    ),
  )
  await vi.advanceTimersByTimeAsync(1500)
  expect(place.textContent).toBe('true 1')
  expect(sent).toHaveLength(2)
  await vi.advanceTimersByTimeAsync(29_000)
  expect(sent).toHaveLength(2)
  answer = refusal(500)
  await vi.advanceTimersByTimeAsync(3100)
  expect(sent).toHaveLength(5)

  consumeRetryBudget()
  await client.fetchQuery({ queryKey: ['books'], queryFn: async () => [] })
  expect(consumeRetryBudget()).toBe(true)

  root.unmount()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(sent).toHaveLength(5)
  vi.useRealTimers()
  vi.unstubAllGlobals()
})
