/*
 * Measures how a long list paints, scrolls and searches in a real browser, as table and as tiles.
 * It serves the built page locally and opens a new page for each view in each round, where the
 * same steps run under a trace. The trace gives the work and waiting between marks, and the
 * watcher inside the page gives what was seen while scrolling. Both are then reduced over the
 * rounds to report lines with limits.
 */
import { setTimeout as wait } from 'node:timers/promises'
import { type BrowserContext, chromium, type Page } from '@playwright/test'
import { preview } from 'vite'
import { findChromium } from '@/scripts/find-program.mjs'
import { framesOf, makeComparable, type PageTrace, tracePage } from './frame-work'
import { type Line, median } from './lines'
import { LIST_WATCH, type WatchedFrames } from './list-watch'

/**
 * How many rounds count; one more runs before them. With an odd number, the median is a value that
 * was really measured.
 */
const ROUNDS = 7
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
  readonly trace: PageTrace
  readonly scrolled: WatchedFrames
}

/** A list of 20,000 words on the page of components, built as learners get it. */
export async function measureLists(): Promise<readonly Line[]> {
  // Port 0 lets the system pick a free one, so the address has to be read from the running server.
  const server = await preview({
    configFile: false,
    logLevel: 'warn',
    build: { outDir: 'dist/bench/kit' },
    preview: { host: '127.0.0.1', port: 0 },
  })
  const browser = await chromium.launch({ executablePath: findChromium() ?? undefined })
  try {
    const context = await browser.newContext({ viewport: { width: 1280, height: 832 } })
    // Runs in each new page before the page's own scripts, so the watcher is there from the start.
    await context.addInitScript(LIST_WATCH)
    const address = `${server.resolvedUrls?.local[0]}kit.html?only=tiles/word-list&theme=light&alone=yes`
    const rounds = views.map((view) => ({ view, measured: [] as Round[] }))
    // The first page of a browser also waits for what all later ones find ready.
    for (let round = 0; round <= ROUNDS; round++) {
      // The views take turns within a round, so that a computer growing slower meanwhile affects
      // both alike.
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
  // Has to come before the first answer is awaited, since the watcher does the fixed work each
  // time it prepares for one.
  await makeComparable(page)
  // The first time, the browser also has to read the code of what it draws.
  await firstWords(page)
  const trace = await tracePage(page, async () => {
    await firstWords(page)
    await wait(1000)
    await scroll(page, view.scrollArea)
    await type(page)
    await page.keyboard.press('Escape')
    await wait(1000)
    // Comes last, because it takes the list out of the document and puts dead HTML in its place.
    await page.evaluate('listWatch.paintCopy()')
  })
  const scrolled = await page.evaluate<WatchedFrames>('listWatch.frames')
  await page.close()
  return { trace, scrolled }
}

/** Does something, and waits for the words that answer it. */
async function answer(page: Page, name: string, eventType: string, act: () => Promise<void>): Promise<void> {
  // With void, the call returns without waiting for the answer, but the listener is already in
  // place when the action happens. The promise is kept on the window to be awaited afterwards; it
  // rejects if no words come within ten seconds.
  await page.evaluate(`void (window.answered = listWatch.answer('${name}', '${eventType}'))`)
  await act()
  await page.evaluate('answered')
}

/** All words at once where filters had left none. */
async function firstWords(page: Page): Promise<void> {
  await page.getByRole('button', { name: '筛选', exact: true }).click()
  for (const [filter, option] of [
    ['判断', /^认识/],
    ['不认识次数', /^1 次/],
  ] as const) {
    await page.getByRole('menuitem', { name: filter }).click()
    await page.getByRole('menuitemradio', { name: option }).click()
  }
  // Innermost first: each Escape closes one menu, and the next is pressed only once that one is
  // hidden.
  for (const menu of ['不认识次数', '筛选']) {
    await page.keyboard.press('Escape')
    await page.getByRole('menu', { name: menu }).waitFor({ state: 'hidden' })
  }
  await page.getByText('没有符合筛选条件的单词').waitFor()
  await wait(500)
  const clear = page.getByRole('button', { name: '清除筛选' })
  // A bare click event spares the trace the mouse movements and checks of a full click.
  await answer(page, 'first words', 'click', () => clear.dispatchEvent('click'))
}

/** By a wheel that is turned fast, then to the end, the beginning, and again. */
async function scroll(page: Page, viewport: string): Promise<void> {
  // The wheel turns whatever lies under the pointer, so this has to be the list.
  await page.mouse.move(640, 500)
  await page.evaluate('void listWatch.startFrames()')
  // 90 notches of 120 pixels ask for 10,800 pixels. At 8 ms apart, about two can fall into one
  // frame of 16.7 ms.
  for (let notch = 0; notch < 90; notch++) {
    await page.mouse.wheel(0, 120)
    await wait(8)
  }
  // Without the focus, End and Home would not reach the scroll area.
  await page.locator(viewport).focus()
  for (const key of ['End', 'Home', 'End']) {
    await page.keyboard.press(key)
    await wait(400)
  }
  await page.evaluate('listWatch.endFrames()')
}

/**
 * Each of the seven letters makes a span of its own, and each has to change the number of words,
 * or its answer never comes.
 */
async function type(page: Page): Promise<void> {
  await page.getByRole('button', { name: '搜索单词' }).click()
  for (const letter of SEARCH_TEXT) {
    await answer(page, 'search', 'keydown', () => page.keyboard.press(letter))
    await wait(100)
  }
}

function linesOf({ name }: View, rounds: readonly Round[]): Line[] {
  const subject = `20,000 words as ${name}`
  const scrolled = rounds.map((round) => round.scrolled)
  // One figure per round, the median of its spans with that name: one span for 'first words' and
  // 'copy', seven for 'search'.
  const framesUntil = (answer: string) =>
    rounds.map(({ trace }) => median(trace.spans(answer).map((span) => framesOf(span, trace))))
  const firstWords = framesUntil('first words')
  // Subtracted from the first words of the same round, so that painting itself doesn't count: 5.5
  // frames less 4 for the copy leave 1.5, within the limit of 2.
  const copies = framesUntil('copy')
  const searches = framesUntil('search')
  const fixedMs = rounds.map(({ trace }) => median(trace.fixedMs))
  // Each task as a share of the fixed work in its own round: 12 ms where that took 8 ms count as
  // 1.5 frames.
  const scrollWork = rounds.map(({ trace }) =>
    trace.spans('scroll').flatMap(({ tasksMs }) => tasksMs.map((ms) => ms / median(trace.fixedMs))),
  )
  const textOf = (values: readonly number[]) =>
    `${median(values).toFixed(1)}, at worst ${Math.max(...values).toFixed(1)}`
  // Timings are judged by the median round, so a limit of 0 holds if at least four of the seven
  // rounds had no task above two frames. The number of rows is judged by the worst round.
  return [
    {
      subject: `${subject}, first of them painted`,
      measured: median(firstWords.map((frames, round) => frames - (copies[round] ?? Number.NaN))),
      unit: 'frames after the same words as ready HTML',
      limit: 2,
      details: [
        `Frames after the data: ${textOf(firstWords)}`,
        `Frames as ready HTML: ${textOf(copies)}`,
        `Milliseconds for the fixed work: ${textOf(fixedMs)}`,
      ],
    },
    {
      subject: `${subject}, scrolled`,
      measured: median(scrollWork.map((frames) => frames.filter((work) => work > 2).length)),
      unit: 'frames with more work than two have room for',
      limit: 0,
      details: [
        `Most work for a frame, in frames: ${textOf(scrollWork.map((frames) => Math.max(...frames)))}`,
        `Longest wait for one in milliseconds, other programs included: ${textOf(scrolled.map(({ gaps }) => Math.max(...gaps)))}`,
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
      measured: median(searches),
      unit: 'frames from a key to the words found',
      limit: 6,
      details: [`At worst ${Math.max(...searches).toFixed(1)} frames`],
    },
  ]
}
