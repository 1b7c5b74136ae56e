import type { Page } from '@playwright/test'
import { Application } from '@/e2e/driver/application'
import type { LocalApi } from '@/e2e/driver/local-api'
import { submitSignIn } from '@/e2e/driver/sign-in'
import { framesOf, makeComparable, type PageTrace, tracePage } from './frame-work'
import { heldDataMb } from './held-data'
import { type Line, median, percentile } from './lines'
import { type Answer, PRESS_WATCH } from './press-watch'

/** The first Day of the long book that this learner has not begun. */
const FIRST_DAY = 14
/** Until the browser has compiled what it draws again and again. */
const WARM_UP_WORDS = 40
const TIMED_WORDS = 60
const WORDS_TO_GROW = 300
/** Words that were left stay in the page for 10 minutes. */
const LONGEST_KEPT_MS = 11 * 60_000

async function press(page: Page, key: string, answer: Answer): Promise<void> {
  await page.evaluate(`void (window.answered = pressWatch.answer('${answer}'))`)
  await page.keyboard.press(key)
  await page.evaluate('answered')
}

/** Rates every word of the Day, up to its end screen. Gives how many there were. */
async function studyDay(page: Page, bookId: string | undefined, day: number): Promise<number> {
  await page.evaluate(`history.pushState({}, '', '/learn/study/${bookId}/${day}')`)
  // The word before has such a button too, while it fades out.
  const goOn = page.locator('[data-slot=session-nav-next]:enabled:not([inert] *)')
  for (let word = 1; ; word++) {
    await page.locator('[data-judgment]:enabled').first().waitFor()
    await press(page, String(1 + (word % 3)), 'rated')
    await goOn.waitFor()
    if ((await goOn.textContent()) === '完成') {
      await page.keyboard.press('Enter')
      await page.getByRole('heading', { name: `DAY ${day} 完成` }).waitFor()
      return word
    }
    await press(page, 'Enter', 'next word')
  }
}

interface Studying {
  readonly page: Page
  /** Whole Days, until there were so many words. */
  readonly study: (words: number) => Promise<void>
}

/** Rates the words of a long book by key in the real window. */
async function inSession(
  api: LocalApi,
  measure: (studying: Studying) => Promise<readonly Line[]>,
): Promise<readonly Line[]> {
  await api.reset()
  const { books } = await api.control<{ books: Record<string, { id: string }> }>('GET', 'seed')
  const application = await Application.launch(api)
  try {
    const { page } = application
    await submitSignIn(page, 'notebook')
    await page.waitForURL('**/dashboard')
    await page.evaluate(PRESS_WATCH)
    let day = FIRST_DAY
    return await measure({
      page,
      async study(words) {
        for (let left = words; left > 0; day++) left -= await studyDay(page, books.b720?.id, day)
      },
    })
  } finally {
    await application.stop()
  }
}

async function measureSpeed({ page, study }: Studying): Promise<readonly Line[]> {
  await makeComparable(page)
  await study(WARM_UP_WORDS)
  return speedLines(await tracePage(page, () => study(TIMED_WORDS)))
}

async function measureGrowth({ page, study }: Studying): Promise<readonly Line[]> {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Performance.enable')
  await page.clock.install()
  const held = async () => {
    const dataMb = await heldDataMb(devTools)
    const { metrics } = await devTools.send('Performance.getMetrics')
    const listeners = metrics.find(({ name }) => name === 'JSEventListeners')?.value ?? Number.NaN
    return { dataMb, listeners }
  }
  await study(WARM_UP_WORDS)
  const early = await held()
  await study(WORDS_TO_GROW)
  // What the page keeps for a while goes in time. Animations don't know of the skipped time, so none may follow.
  await page.clock.fastForward(LONGEST_KEPT_MS)
  return growthLines(early, await held())
}

export async function measureSession(api: LocalApi): Promise<readonly Line[]> {
  return [...(await inSession(api, measureSpeed)), ...(await inSession(api, measureGrowth))]
}

function speedLines(trace: PageTrace): Line[] {
  const fixedMs = median(trace.fixedMs)
  const ratingsMs = trace.spans('rated').map(({ workMs }) => workMs)
  const nextWords = trace.spans('next word').map((span) => framesOf(span, trace))
  const rating = {
    subject: 'Word rated by key, up to the painted answer',
    details: [`${median(ratingsMs).toFixed(1)} ms in the median, the fixed work ${fixedMs.toFixed(1)} ms`],
  }
  return [
    { ...rating, measured: median(ratingsMs) / fixedMs, unit: 'frames of work in the median', limit: 1 },
    {
      ...rating,
      measured: percentile(ratingsMs, 95) / fixedMs,
      unit: 'frames of work for the slowest twentieth',
      limit: 2,
      details: [],
    },
    {
      subject: 'Next word by key, painted',
      measured: median(nextWords),
      unit: 'frames after the press',
      limit: 3,
      details: [`For the slowest twentieth: ${percentile(nextWords, 95).toFixed(1)} frames`],
    },
  ]
}

interface Held {
  readonly dataMb: number
  readonly listeners: number
}

function growthLines(early: Held, late: Held): Line[] {
  const subject = `Session after ${WORDS_TO_GROW} more words`
  return [
    {
      subject,
      measured: late.dataMb / early.dataMb,
      unit: 'times the data held',
      limit: 1.1,
      details: [`${late.dataMb.toFixed(1)} MB beside ${early.dataMb.toFixed(1)} MB`],
    },
    {
      subject,
      measured: late.listeners / early.listeners,
      unit: 'times the listeners',
      limit: 1.05,
      details: [`${late.listeners} beside ${early.listeners}`],
    },
  ]
}
