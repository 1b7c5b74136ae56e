/*
 * Times the same reads in two ways, from the page through `desktop.request` and from this process
 * by `fetch`, and gives the extra time as a share of a fixed piece of work timed in the same page.
 * The order matters: the sign-in comes first, since the plain way borrows its access token, and
 * `makeComparable` must have run before `doFixedWork` is called.
 */
import type { Page } from '@playwright/test'
import { Application } from '@/e2e/driver/application'
import { request } from '@/e2e/driver/desktop'
import type { LocalApi } from '@/e2e/driver/local-api'
import { makeComparable } from './frame-work'
import { type Line, median } from './lines'

const ROUNDS = 15
/** Several in a row, as a screen sends them: what only the first of them waits for is no cost of a request. */
const IN_A_ROW = 5

/** What the first screens ask for, of the account with 400 days of history. */
async function readsOf(api: LocalApi): Promise<string[]> {
  const { books } = await api.control<{ books: Record<string, { id: string }> }>('GET', 'seed')
  return [
    'progress',
    `books/${books.b720?.id}/plan?mode=review`,
    'calendar',
    'data-center',
    'vocabulary?limit=50',
    'session-records',
    'notifications',
  ].map((path) => `/api/v1/user/${path}`)
}

function throughBridge(page: Page, endpoint: string): Promise<number[]> {
  const call = { method: 'GET', endpoint, body: null, response_type: 'json', app_version: null }
  // This function runs in the page, where the constants of this module don't exist, so the count
  // has to come in as an argument.
  return page.evaluate(
    async ({ call, times }) => {
      const durations: number[] = []
      // Counts from 0 up to and including `times`: with 5 it sends six requests, and the slice
      // drops the first.
      for (let sent = 0; sent <= times; sent++) {
        const startedAt = performance.now()
        const { status } = await desktop.request(call)
        durations.push(performance.now() - startedAt)
        if (status !== 200) throw new Error(`${call.endpoint}: ${status}`)
      }
      return durations.slice(1)
    },
    { call, times: IN_A_ROW },
  )
}

async function byPlainFetch(address: string, accessToken: string | null): Promise<number[]> {
  const durations: number[] = []
  for (let sent = 0; sent <= IN_A_ROW; sent++) {
    const startedAt = performance.now()
    const response = await fetch(address, { headers: { Authorization: `Bearer ${accessToken}` } })
    // The body is read before the clock stops, so the time covers the whole answer and not just
    // its headers.
    await response.text()
    durations.push(performance.now() - startedAt)
    if (response.status !== 200) throw new Error(`${address}: ${response.status}`)
  }
  return durations.slice(1)
}

/** A request through bridge, host and signature, beside the same request by plain `fetch`. */
export async function measureRequests(api: LocalApi): Promise<Line> {
  // The plain requests carry only a bearer token and no signature.
  await api.control('PUT', 'settings', { check_signature: false })
  const application = await Application.launch(api)
  try {
    const { page } = application
    const password = process.env.SEED_PASSWORD ?? 'Learner123'
    await request(page, 'POST', '/api/v1/user/auth/login', { email: 'review@mail.localhost', password })
    const accessToken = await page.evaluate(() => desktop.getAccessToken())

    await makeComparable(page)

    const fixedMs: number[] = []
    const reads: { endpoint: string; plain: number[]; bridge: number[] }[] = []
    for (const endpoint of await readsOf(api)) reads.push({ endpoint, plain: [], bridge: [] })
    // Each round takes the fixed work and both ways close together, so a slow spell of the
    // computer falls on all of them.
    for (let round = 0; round < ROUNDS; round++) {
      fixedMs.push(await page.evaluate<number>('doFixedWork()'))
      for (const { endpoint, plain, bridge } of reads) {
        plain.push(...(await byPlainFetch(api.origin + endpoint, accessToken)))
        bridge.push(...(await throughBridge(page, endpoint)))
      }
    }
    // Each bridge time is set against the plain median of its own endpoint, so slow and fast
    // endpoints can share one median. At 7 ms by bridge and 5.5 ms plain, the difference is 1.5
    // ms; with fixed work of 10 ms that measures 0.15.
    const differences = reads.flatMap(({ bridge, plain }) => {
      const plainMs = median(plain)
      return bridge.map((ms) => ms - plainMs)
    })
    return {
      subject: 'Request through bridge, host and signature',
      measured: median(differences) / median(fixedMs),
      unit: 'frames more than by plain fetch',
      limit: 0.18,
      details: [
        `${median(differences).toFixed(1)} ms, the fixed work ${median(fixedMs).toFixed(1)} ms`,
        'By plain fetch, the local API with 400 days of history answers in:',
        ...reads.map(({ endpoint, plain }) => `${median(plain).toFixed(1).padStart(6)} ms  ${endpoint}`),
      ],
    }
  } finally {
    await application.stop()
  }
}
