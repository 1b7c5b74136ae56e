/*
 * Runs the status poll in a real query client against a fake host that takes its status answers
 * from a shared queue. Each check refetches, waits for the cache and React to settle, and the
 * tests then look at the callback's calls or at the toasts on show. With an empty queue the host
 * answers online, which is what the first check after mounting gets.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { flushSync } from 'react-dom'
import { toast } from 'sonner'
import { beforeEach, expect, it, vi } from 'vitest'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { endSessionBoundary, forceSessionBoundary } from '@/ui/core/api/session-generation'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { useSessionStatusPoll } from './use-session-status-poll'

const ended = vi.fn()
const answers: FakeAnswer[] = []
let client: QueryClient

function Watch() {
  useSessionStatusPoll({ onSessionRevoked: ended })
  return null
}

const online = success({ is_online: true, reason: 'online' })
const away = success({ is_online: false, reason: 'offline' })
const revoked = success({ is_online: false, reason: 'revoked' })
const broken = refusal(500)

async function check() {
  await client.refetchQueries()
  // The cache tells its observers in a task of its own. Checks within one millisecond would count as one.
  await new Promise((resolve) => setTimeout(resolve, 3))
  // Has React finish the pending render and its effects, as the toast and the callback come out of
  // effects.
  flushSync(() => {})
}

/** Whether the warning shows after each of the answers. */
async function warnings(...next: FakeAnswer[]): Promise<boolean[]> {
  const seen: boolean[] = []
  for (const answer of next) {
    answers.push(answer)
    await check()
    seen.push(toast.getToasts().some(({ id }) => id === 'session-status-unavailable'))
  }
  return seen
}

beforeEach(async () => {
  ended.mockClear()
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint }) => (endpoint.endsWith('/status') ? (answers.shift() ?? online) : success({}))),
  )
  // With the library's default retries, one broken answer would be asked again instead of failing
  // the check at once.
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  drawOnPage(
    <QueryClientProvider client={client}>
      <Watch />
    </QueryClientProvider>,
  )
  await check()
})

it('tells of an ended session once, and of one that comes back and ends again', async () => {
  await warnings(away, online, revoked, revoked)
  // The offline answer changes nothing, the first revoked one makes the call, and the second finds
  // the session already ended.
  expect(ended.mock.calls).toEqual([['revoked']])
  await warnings(online, revoked)
  expect(ended).toHaveBeenCalledTimes(2)
})

it('warns from the second failed check on, but not of calls that the end of the session has stopped', async () => {
  expect(await warnings(broken, online, broken, broken, broken, online)).toEqual([
    false,
    false,
    false,
    true,
    true,
    false,
  ])
  // Three stopped calls in a row would pass the threshold of two if they counted as failures.
  const boundary = forceSessionBoundary()
  expect(await warnings(online, online, online)).toEqual([false, false, false])
  endSessionBoundary(boundary)
  // The queue outlives the test, so answers that nobody took would reach the next one.
  answers.length = 0
})
