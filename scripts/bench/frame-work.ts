import type { Browser, Page } from '@playwright/test'

/** What the browser writes down of one of its tasks, in microseconds. */
interface TraceEvent {
  readonly name: string
  readonly pid: number
  readonly tid: number
  /** Processor time, which other programs on the computer don't lengthen. */
  readonly tdur?: number
}

/** Milliseconds of work of each task of the page meanwhile; one that paints holds all that its frame needed. */
export async function workOfTasks(
  browser: Browser,
  page: Page,
  act: () => Promise<void>,
): Promise<readonly number[]> {
  await browser.startTracing(page, { categories: ['toplevel', 'devtools.timeline'] })
  await act()
  const trace = JSON.parse((await browser.stopTracing()).toString('utf8'))
  const events: readonly TraceEvent[] = trace.traceEvents
  const painted = events.find(({ name }) => name === 'FireAnimationFrame')
  return events
    .filter(({ name, pid, tid }) => name.endsWith('RunTask') && pid === painted?.pid && tid === painted.tid)
    .map(({ tdur = 0 }) => tdur / 1000)
}
