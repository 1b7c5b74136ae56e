/*
 * Checks when a pool of words counts as confirmed, for a screen that reads the pool itself and for
 * one that leaves reading to the confirmation. `Pool` draws the hook beside a real query whose
 * reads stay open in `reads` until a test answers or fails them. Each change of status and words
 * goes into `seen`, and `confirm` is the function from the latest drawing, so tests can ask from
 * outside. Both are shared, so a second `Pool` writes to them too.
 */
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query'
import { StrictMode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import { useFreshQueueConfirmation } from './use-fresh-queue-confirmation'

interface Read {
  readonly answer: (words: string) => void
  readonly fail: () => void
}

let client: QueryClient
let root: Root
let reads: Read[]
let seen: string[]
let confirm: () => Promise<boolean>

interface PoolProps {
  readonly pool?: string
  readonly isReady?: boolean
  /** The screen also reads the pool by itself. */
  readonly isLive: boolean
}

function Pool({ pool = 'a', isReady = true, isLive }: PoolProps) {
  const queryKey = ['pool', pool]
  const { data, isError, refetch } = useQuery({
    queryKey,
    // Taking the signal out, even unused, tells the query library that the read can be aborted. It
    // then gives up a read under way when its last observer leaves, which StrictMode's second
    // mounting brings about.
    queryFn: ({ signal: _ }) =>
      new Promise<string>((answer, reject) => reads.push({ answer, fail: () => reject(new Error('503')) })),
    enabled: isLive && isReady,
    staleTime: 60_000,
  })
  const confirmation = useFreshQueueConfirmation(
    { queryKey, isError, refetch },
    { applicable: true, readyToConfirm: isReady },
  )
  confirm = confirmation.confirm
  const state = [confirmation.status, data].join(' ').trim()
  // Drawings that change nothing are left out, so `seen` holds steps and not the number of
  // drawings.
  if (seen.at(-1) !== state) seen.push(state)
  return null
}

function show(props: PoolProps) {
  // Drawn at once, effects included, so a read that the hook starts is in `reads` when this
  // returns.
  flushSync(() =>
    root.render(
      <StrictMode>
        <QueryClientProvider client={client}>
          <Pool {...props} />
        </QueryClientProvider>
      </StrictMode>,
    ),
  )
}

const lastRead = () => {
  const read = reads.at(-1)
  if (!read) throw new Error('Nothing was read')
  return read
}

beforeEach(() => {
  client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  root = createRoot(document.createElement('div'))
  reads = []
  seen = []
})
afterEach(() => flushSync(() => root.unmount()))

describe.each([
  ['that the screen also reads by itself', true],
  ['that only a confirmation reads', false],
])('a pool %s', (_, isLive) => {
  // Empties both lists at the end, so that what follows counts from a confirmed 'old'.
  async function showConfirmed(words: string) {
    show({ isLive })
    lastRead().answer(words)
    await expect.poll(() => seen.at(-1)).toBe(`confirmed ${words}`)
    seen = []
    reads = []
  }

  test('waits for its first answer, and for a new one when words are known', async () => {
    show({ isLive, isReady: false })
    expect([seen, reads]).toEqual([['pending'], []])
    show({ isLive })
    lastRead().answer('new')
    await expect.poll(() => seen.at(-1)).toBe('confirmed new')
    // That would mean a confirmation shown before its words had arrived.
    expect(seen).not.toContain('confirmed')

    // These words are in the cache and not stale, but nobody has confirmed them, so the pool is
    // read all the same.
    client.setQueryData(['pool', 'b'], 'old')
    show({ isLive, pool: 'b' })
    expect(seen.at(-1)).toBe('pending old')
    lastRead().answer('newer')
    await expect.poll(() => seen.at(-1)).toBe('confirmed newer')
    // The connection went and came: what was confirmed stays so, and nothing is read anew.
    const count = reads.length
    show({ isLive, pool: 'b', isReady: false })
    show({ isLive, pool: 'b' })
    expect([seen.at(-1), reads.length]).toEqual(['confirmed newer', count])
  })

  test('is read once for all who ask meanwhile', async () => {
    await showConfirmed('old')
    const both = [confirm(), confirm()]
    await expect.poll(() => seen).toEqual(['pending old'])
    lastRead().answer('new')
    expect(await Promise.all(both)).toEqual([true, true])
    expect(reads).toHaveLength(1)
    await expect.poll(() => seen.at(-1)).toBe('confirmed new')
  })

  test('is read once more when it changed during the read', async () => {
    await showConfirmed('old')
    const early = confirm()
    // Marks the pool as changed without starting a read. The second confirmation therefore cancels
    // the first read instead of joining it, which makes two.
    await client.invalidateQueries({ refetchType: 'none' })
    const late = confirm()
    expect(reads).toHaveLength(2)
    // The cancelled read is answered late, and that must neither confirm the early call nor show
    // its words.
    reads[0]?.answer('from before')
    expect(await early).toBe(false)
    await expect.poll(() => seen.at(-1)).toBe('pending old')
    reads[1]?.answer('new')
    expect(await late).toBe(true)
    await expect.poll(() => seen.at(-1)).toBe('confirmed new')
  })

  test('is not confirmed by a read that was cancelled, nor by one that failed', async () => {
    await showConfirmed('old')
    const cancelled = confirm()
    // Cancelling puts back the state from before, which looks like a success. As no new data came,
    // the call gives false, and the status is pending and not failed.
    await client.cancelQueries()
    expect(await cancelled).toBe(false)
    await expect.poll(() => seen.at(-1)).toBe('pending old')

    const failed = confirm()
    lastRead().fail()
    expect(await failed).toBe(false)
    await expect.poll(() => seen.at(-1)).toBe('failed old')
    // Asking again clears the failure at once, before the new answer is there.
    const again = confirm()
    await expect.poll(() => seen.at(-1)).toBe('pending old')
    lastRead().answer('new')
    expect(await again).toBe(true)
    await expect.poll(() => seen.at(-1)).toBe('confirmed new')
  })
})

// The second screen confirms the same pool while the first one's read is open. It joins that read,
// so the count stays the same and one answer serves both.
test('a screen joins a read that began before it', async () => {
  show({ isLive: true })
  const count = reads.length
  const second = document.createElement('div')
  const otherRoot = createRoot(second)
  flushSync(() =>
    otherRoot.render(
      <QueryClientProvider client={client}>
        <Pool isLive={false} />
      </QueryClientProvider>,
    ),
  )
  expect(reads).toHaveLength(count)
  lastRead().answer('new')
  await expect.poll(() => seen.at(-1)).toBe('confirmed new')
  otherRoot.unmount()
})
