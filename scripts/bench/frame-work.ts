import type { Page } from '@playwright/test'

/** What the browser writes down of what it does, in microseconds. */
interface TraceEvent {
  readonly name: string
  readonly pid: number
  readonly tid: number
  readonly ts: number
  readonly dur?: number
  /** Processor time, which other programs on the computer don't lengthen. */
  readonly tdur?: number
}

/** A task of the page, in milliseconds. One that paints holds all that its frame needed. */
export interface PageTask {
  readonly startMs: number
  readonly endMs: number
  readonly workMs: number
}

export interface PageTrace {
  readonly tasks: readonly PageTask[]
  /** When the page marked something by `performance.mark`. */
  readonly marksMs: (name: string) => readonly number[]
}

/** Tells which of all threads is the page's. */
const TRACED = 'traced'

/** What the page does meanwhile. */
export async function tracePage(page: Page, act: () => Promise<void>): Promise<PageTrace> {
  const browser = page.context().browser()
  if (!browser) throw new Error('The page has no browser of its own to look into')
  // Anything more would slow the page down.
  await browser.startTracing(page, { categories: ['toplevel', 'blink.user_timing'] })
  await page.evaluate(`performance.mark('${TRACED}')`)
  await act()
  const trace = JSON.parse((await browser.stopTracing()).toString('utf8'))
  const events: readonly TraceEvent[] = trace.traceEvents
  const traced = events.find(({ name }) => name === TRACED)
  const ofPage = events.filter(({ pid, tid }) => pid === traced?.pid && tid === traced.tid)
  return {
    tasks: ofPage
      .filter(({ name }) => name.endsWith('RunTask'))
      .map(({ ts, dur = 0, tdur = 0 }) => ({
        startMs: ts / 1000,
        endMs: (ts + dur) / 1000,
        workMs: tdur / 1000,
      })),
    marksMs: (wanted) => ofPage.filter(({ name }) => name === wanted).map(({ ts }) => ts / 1000),
  }
}
