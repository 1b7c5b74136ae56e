import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeHost, success } from '@/ui/core/api/fake-host'
import { endSessionBoundary } from '@/ui/core/api/session-generation'
// Each test starts without a memory; reading the files for the first time takes longer than a test may.
import './clock-offset'

beforeEach(() => {
  vi.resetModules()
})

afterEach(() => {
  vi.unstubAllGlobals()
})

test.each([
  { offsets: [null, 0, 3, 50, 100], reported: ['compensated 3', 'changed 100'] },
  { offsets: [-90_000, -90_060], reported: ['exceeded -90000'] },
])('of the offsets $offsets the server hears $reported', async ({ offsets, reported }) => {
  endSessionBoundary()
  const { sent, ...host } = fakeHost(() => success({}))
  const left = [...offsets]
  vi.stubGlobal('desktop', { ...host, getClockOffsetSeconds: async () => left.shift() ?? null })
  const { checkClockOffset } = await import('./clock-offset')
  const { flushClientEvents } = await import('./client-events')
  while (left.length > 0) await Promise.all([checkClockOffset(), checkClockOffset()])
  await flushClientEvents()
  const props = sent.flatMap(({ body }) =>
    JSON.parse(body ?? '').events.map(
      (event: { props: { reason: string; offset_seconds: number } }) =>
        `${event.props.reason} ${event.props.offset_seconds}`,
    ),
  )
  expect(props).toEqual(reported)
})
