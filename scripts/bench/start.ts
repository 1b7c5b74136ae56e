import { setTimeout as wait } from 'node:timers/promises'
import { Application } from '@/e2e/driver/application'
import type { LocalApi } from '@/e2e/driver/local-api'
import { type Line, median } from './lines'

const ROUNDS = 9

/** When the largest thing that the page shows was painted, by the clock of the computer. */
const PAINTED_AT = `new Promise((resolve) => {
  new PerformanceObserver((list) => {
    resolve(performance.timeOrigin + list.getEntries().at(-1).startTime)
  }).observe({ type: 'largest-contentful-paint', buffered: true })
})`

/** Milliseconds from the start of the process to the painted page. */
async function startMs(application: Application): Promise<number> {
  const startedAt = Date.now()
  application.startProcess()
  while (!(await application.shell.window())?.isVisible) await wait(50)
  // Whoever looks at the page slows it down, so it first gets as long again to become whole.
  await wait(Date.now() - startedAt)
  const page = await application.findPage()
  const paintedAt = await page.evaluate<number>(PAINTED_AT)
  await application.quit()
  return paintedAt - startedAt
}

/** The window with its first screen painted, beside the same shell with an empty page. */
export async function measureStart(api: LocalApi): Promise<Line> {
  const ours = await Application.prepare(api)
  const empty = await Application.prepare(api, { program: 'dist/bench/empty-window.cjs' })
  const pairs: { readonly ours: number; readonly empty: number }[] = []
  try {
    // The first start of each finds an empty profile, as only a new installation does.
    for (let round = 0; round <= ROUNDS; round++) {
      const pair = { empty: await startMs(empty), ours: await startMs(ours) }
      if (round > 0) pairs.push(pair)
    }
  } finally {
    await Promise.all([ours.stop(), empty.stop()])
  }
  const oursMs = median(pairs.map((pair) => pair.ours))
  const emptyMs = median(pairs.map((pair) => pair.empty))
  // Each beside its own neighbour: a computer with other work is slow for minutes, then fast again.
  const ratios = pairs.map((pair) => pair.ours / pair.empty)
  return {
    subject: 'Start, window with its first screen painted',
    measured: median(ratios),
    unit: 'times the same shell with an empty page',
    limit: 1.7,
    details: [
      `${oursMs.toFixed(0)} ms beside ${emptyMs.toFixed(0)} ms, medians of ${ROUNDS} starts each`,
      'without a cache of compiled scripts, which an installed copy has from its second start on',
    ],
  }
}
