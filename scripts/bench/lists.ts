import { setTimeout as wait } from 'node:timers/promises'
import { type BrowserContext, chromium, type Page } from '@playwright/test'
import { preview } from 'vite'
import { findChromium } from '@/scripts/find-program.mjs'
import { tracePage } from './frame-work'
import { type Line, median } from './lines'
import { LIST_WATCH, type WatchedFrames } from './list-watch'

const ROUNDS = 7
const FRAME_MS = 1000 / 60
const LONG_FRAME_MS = 33
/** Each letter leaves fewer words. */
const SEARCH_TEXT = 'version'

const views = [
  { name: 'table', label: '列表', scrollArea: '[data-scroll-view-viewport]:has([data-row-id])' },
  {
    name: 'tiles',
    label: '网格',
    scrollArea: '[data-scroll-view-viewport]:has([data-word-collection-item-index])',
  },
] as const
type View = (typeof views)[number]

interface Round {
  readonly firstWordsMs: number
  readonly copyMs: number
  readonly scrolled: WatchedFrames
  /** Of each task of the page while it scrolled. */
  readonly scrollMs: readonly number[]
  readonly answersMs: readonly number[]
}

/** A list of 20,000 words on the page of components, built as learners get it. */
export async function measureLists(): Promise<readonly Line[]> {
  const server = await preview({
    configFile: false,
    logLevel: 'warn',
    build: { outDir: 'dist/bench/kit' },
    preview: { host: '127.0.0.1', port: 0 },
  })
  const browser = await chromium.launch({ executablePath: findChromium() ?? undefined })
  try {
    const context = await browser.newContext({ viewport: { width: 1280, height: 832 } })
    await context.addInitScript(LIST_WATCH)
    const address = `${server.resolvedUrls?.local[0]}kit.html?only=tiles/word-list&theme=light&alone=yes`
    const rounds = views.map((view) => ({ view, measured: [] as Round[] }))
    // The first page of a browser also waits for what all later ones find ready.
    for (let round = 0; round <= ROUNDS; round++) {
      for (const { view, measured } of rounds) {
        const latest = await measureRound(context, address, view)
        if (round > 0) measured.push(latest)
      }
    }
    return rounds.flatMap(({ view, measured }) => linesOf(view, measured))
  } finally {
    await browser.close()
    await server.close()
  }
}

async function measureRound(context: BrowserContext, address: string, view: View): Promise<Round> {
  const page = await context.newPage()
  await page.goto(address)
  await page.getByRole('radio', { name: view.label }).click()
  // The first time, the browser also has to read the code of what it draws.
  await firstWords(page)
  const firstWordsMs = await firstWords(page)
  await wait(1000)
  const { tasks } = await tracePage(page, () => scroll(page, view.scrollArea))
  const scrolled = await page.evaluate<WatchedFrames>('listWatch.endFrames()')
  const answersMs = await type(page)
  await page.keyboard.press('Escape')
  await wait(1000)
  const copyMs = await page.evaluate<number>('listWatch.paintCopy()')
  await page.close()
  return { firstWordsMs, copyMs, scrolled, scrollMs: tasks.map(({ workMs }) => workMs), answersMs }
}

/** Milliseconds from what is done to the words that answer it, painted. */
async function answerMs(page: Page, eventType: string, act: () => Promise<void>): Promise<number> {
  await page.evaluate(`void (window.answered = listWatch.answer('${eventType}'))`)
  await act()
  return page.evaluate<number>('answered')
}

/** All words at once where filters had left none. */
async function firstWords(page: Page): Promise<number> {
  await page.getByRole('button', { name: '筛选', exact: true }).click()
  for (const [filter, option] of [
    ['判断', /^认识/],
    ['不认识次数', /^1 次/],
  ] as const) {
    await page.getByRole('menuitem', { name: filter }).click()
    await page.getByRole('menuitemradio', { name: option }).click()
  }
  for (const menu of ['不认识次数', '筛选']) {
    await page.keyboard.press('Escape')
    await page.getByRole('menu', { name: menu }).waitFor({ state: 'hidden' })
  }
  await page.getByText('没有符合筛选条件的单词').waitFor()
  await wait(500)
  const clear = page.getByRole('button', { name: '清除筛选' })
  return answerMs(page, 'click', () => clear.dispatchEvent('click'))
}

/** By a wheel that is turned fast, then to the end, the beginning, and again. */
async function scroll(page: Page, viewport: string): Promise<void> {
  await page.mouse.move(640, 500)
  await page.evaluate('void listWatch.startFrames()')
  for (let notch = 0; notch < 90; notch++) {
    await page.mouse.wheel(0, 120)
    await wait(FRAME_MS / 2)
  }
  await page.locator(viewport).focus()
  for (const key of ['End', 'Home', 'End']) {
    await page.keyboard.press(key)
    await wait(400)
  }
}

async function type(page: Page): Promise<readonly number[]> {
  await page.getByRole('button', { name: '搜索单词' }).click()
  const answers: number[] = []
  for (const letter of SEARCH_TEXT) {
    answers.push(await answerMs(page, 'keydown', () => page.keyboard.press(letter)))
    await wait(100)
  }
  return answers
}

function linesOf({ name }: View, rounds: readonly Round[]): Line[] {
  const subject = `20,000 words as ${name}`
  const textOf = (ms: readonly number[]) =>
    `${median(ms).toFixed(0)} ms, at worst ${Math.max(...ms).toFixed(0)} ms`
  const answersMs = rounds.flatMap((round) => round.answersMs)
  const scrolled = rounds.map((round) => round.scrolled)
  return [
    {
      subject: `${subject}, first of them painted`,
      measured: median(rounds.map(({ firstWordsMs, copyMs }) => firstWordsMs - copyMs)) / FRAME_MS,
      unit: 'frames after the same words as ready HTML',
      limit: 2,
      details: [
        `After the data: ${textOf(rounds.map(({ firstWordsMs }) => firstWordsMs))}`,
        `As ready HTML: ${textOf(rounds.map(({ copyMs }) => copyMs))}`,
      ],
    },
    {
      subject: `${subject}, scrolled`,
      measured: median(rounds.map(({ scrollMs }) => scrollMs.filter((ms) => ms > LONG_FRAME_MS).length)),
      unit: `frames with more than ${LONG_FRAME_MS} ms of work`,
      limit: 0,
      details: [
        `Most work for a frame: ${textOf(rounds.map(({ scrollMs }) => Math.max(...scrollMs)))}`,
        `Longest wait for one, other programs included: ${textOf(scrolled.map(({ gaps }) => Math.max(...gaps)))}`,
        `Frames with a gap in the list: ${median(scrolled.map(({ emptyFrames }) => emptyFrames))} of ${median(scrolled.map(({ gaps }) => gaps.length))}`,
      ],
    },
    {
      subject: `${subject}, scrolled`,
      measured: Math.max(...scrolled.map(({ mostRows }) => mostRows)),
      unit: `${name === 'table' ? 'rows' : 'tiles'} in the document at most`,
      limit: 99,
      details: [],
    },
    {
      subject: `${subject}, searched`,
      measured: median(answersMs),
      unit: 'ms from a key to the words found',
      limit: 100,
      details: [`At worst ${Math.max(...answersMs).toFixed(0)} ms, of ${answersMs.length} keys`],
    },
  ]
}
