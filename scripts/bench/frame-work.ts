import type { Page } from '@playwright/test'
import { median } from './lines'

/** On every computer, however fast it is. */
const FRAME_MS = 1000 / 60

/**
 * A script for the page, with work that only the computer makes slower or faster: no style of the page reaches its
 * rows. There are as many as the computer for which the limits were chosen lays out in one frame.
 */
const FIXED_WORK = `window.doFixedWork = () => {
  const host = document.body.appendChild(document.createElement('div'))
  host.style = 'all: initial; position: fixed; width: 1000px; height: 800px; contain: strict'
  const rows = host.attachShadow({ mode: 'open' })
  // What the page itself has still to lay out is not part of it.
  host.scrollHeight
  performance.mark('fixed work begins')
  const startedAt = performance.now()
  for (let row = 0; row < 700; row++) {
    const line = rows.appendChild(document.createElement('div'))
    line.style = 'display: flex; gap: 8px; padding: 2px; border-bottom: 1px solid'
    for (let cell = 0; cell < 4; cell++) {
      line.appendChild(document.createElement('span')).textContent = 'word ' + row + ' ' + cell
    }
  }
  host.scrollHeight
  const tookMs = performance.now() - startedAt
  performance.mark('fixed work ends')
  host.remove()
  return tookMs
}`

/** Gives the page its fixed work, and slows it down if that is wanted. */
export async function makeComparable(page: Page): Promise<void> {
  await page.evaluate(FIXED_WORK)
  // The first times, the browser still compiles it.
  await page.evaluate('for (let time = 0; time < 10; time++) doFixedWork()')
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: Number(process.env.BENCH_SLOWDOWN ?? 1) })
}

/** What the browser writes down of what it does, in microseconds. */
interface TraceEvent {
  readonly name: string
  readonly pid: number
  readonly tid: number
  readonly ts: number
  readonly dur?: number
  /** Processor time, which other programs on the computer don't lengthen. */
  readonly tts?: number
  readonly tdur?: number
}

/** What the page did between two of its marks, "… begins" and "… ends", and to paint what was then there. */
export interface Span {
  /** Of each task, in milliseconds. One that paints holds all that its frame needed. */
  readonly tasksMs: readonly number[]
  readonly workMs: number
  /** How long the page only waited, as for the next frame. */
  readonly idleMs: number
}

export interface PageTrace {
  readonly spans: (name: string) => readonly Span[]
  /** Each time that the page did its fixed work. */
  readonly fixedMs: readonly number[]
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
  const tasks = ofPage.filter(({ name }) => name.endsWith('RunTask'))
  const between = <Value>(name: string, of: (begin: TraceEvent, end: TraceEvent) => Value) => {
    const ends = ofPage.filter((event) => event.name === `${name} ends`)
    return ofPage
      .filter((event) => event.name === `${name} begins`)
      .flatMap((begin, index) => (ends[index] ? [of(begin, ends[index])] : []))
  }
  return {
    spans: (name) => between(name, (begin, end) => spanOf(tasks, begin.ts, end.ts)),
    fixedMs: between('fixed work', (begin, end) => ((end.tts ?? 0) - (begin.tts ?? 0)) / 1000),
  }
}

function spanOf(tasks: readonly TraceEvent[], begin: number, end: number): Span {
  // The last one ends with the painting.
  const meanwhile = tasks.filter(({ ts, dur = 0 }) => ts + dur > begin && ts < end)
  const tasksMs = meanwhile.map(({ tdur = 0 }) => tdur / 1000)
  const workMs = tasksMs.reduce((total, ms) => total + ms, 0)
  const busyMs = meanwhile.reduce((total, { dur = 0 }) => total + dur / 1000, 0)
  const startedAt = Math.min(...meanwhile.map(({ ts }) => ts))
  const paintedAt = Math.max(...meanwhile.map(({ ts, dur = 0 }) => ts + dur))
  return { tasksMs, workMs, idleMs: (paintedAt - startedAt) / 1000 - busyMs }
}

/** How many frames a computer like that of the limits needs: there work is faster or slower, waiting isn't. */
export function framesOf({ workMs, idleMs }: Span, { fixedMs }: PageTrace): number {
  return idleMs / FRAME_MS + workMs / median(fixedMs)
}
