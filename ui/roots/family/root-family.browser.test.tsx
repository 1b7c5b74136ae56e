/*
 * Checks in a real browser how the sections of a root are read, drawn and picked from, with a fake
 * host in place of the server. A test puts special replies into answers and draws a component
 * through draw(); the host notes the cursor of every items request in asked and replies from
 * answers, or else with a slice of 25 sample items. Tests then scroll or click and look at the
 * visible text, at asked, or at both, so a needless request shows up as well as a lacking one. A
 * reply has to be in answers before the host comes to look it up.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { RootFamilySectionPage } from '@/shared/contracts/content/root-family'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleDeferral } from '@/ui/word/content/words.fixture'
import { ChainContextBookProvider } from '@/ui/word/links/reading-contexts'
import { sampleSound } from '@/ui/word/playback/sound.fixture'
import { sampleItem, samplePage, sampleRoot, sampleSection } from './family.fixture'
import { MetaWordTabs } from './MetaWordTabs'
import { RootCompactContent } from './RootCompactContent'
import { RootFullSection, type RootFullSectionProps } from './RootFullSection'
import type { RootWordClick } from './root-family'
import { useAllRootFamilySectionPages } from './root-family-queries'

const ITEM_COUNT = 25
/**
 * Repeated to 180 characters, so that a page of ten items is much taller than the scroller and its
 * end stays out of sight at first.
 */
const paragraph = '看得见的才记得住。'.repeat(20)
const items = Array.from({ length: ITEM_COUNT }, (_, index) => sampleItem(`第 ${index} 条：\n${paragraph}`))
/**
 * The category has to be root_affix_section, since flattenRootSectionPages looks for a deferral of
 * just that kind.
 */
const quota = sampleDeferral({ category: 'root_affix_section' })

function pageOfItems(cursor: string | null): RootFamilySectionPage {
  // Number(null) is 0, so the first page needs no case of its own. The 25 items come as 0 to 9
  // with cursor "10", 10 to 19 with cursor "20", and 20 to 24 with the cursor null, as 30 is past
  // the count.
  const start = Number(cursor)
  const end = start + 10
  return samplePage(items.slice(start, end), {
    cursor: end < ITEM_COUNT ? String(end) : null,
    total: ITEM_COUNT,
  })
}

/** The pages that were asked for, by their cursors. */
let asked: (string | null)[]
/** What the server says instead of a page. */
let answers: Record<string, FakeAnswer | undefined>

beforeEach(() => {
  asked = []
  answers = {}
  const host = fakeHost(async ({ endpoint }) => {
    // The page sees that it waits, as it does with a real server.
    await new Promise(requestAnimationFrame)
    // The URL constructor rejects a bare path, so it gets a base; the host name in it is not read
    // again.
    const url = new URL(endpoint, 'http://server')
    if (url.pathname.endsWith('/outline')) {
      return answers.outline ?? success({ content: { ...sampleRoot(), sections: [sampleSection('元词汇')] } })
    }
    // A request for anything but an outline or a page of items is refused, so that a wrong path
    // can't pass for a good one.
    if (!url.pathname.endsWith('/items')) return refusal(500)
    const cursor = url.searchParams.get('cursor')
    // Noted before the reply is looked up: the getter in the test of sounds counts on asked
    // already holding the current request.
    asked.push(cursor)
    // The first page has the cursor null, which can't be told from a string key, so its reply is
    // kept under "first".
    return answers[cursor ?? 'first'] ?? success(pageOfItems(cursor))
  })
  vi.stubGlobal('desktop', host)
})
afterEach(() => {
  vi.unstubAllGlobals()
})

function draw(content: ReactNode) {
  // Without retries a refusal shows at once and adds just one entry to asked; networkMode "always"
  // sends requests even when the browser believes it is offline. A new client for each drawing
  // keeps cached pages from leaking into the next test.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  drawOnPage(
    <QueryClientProvider client={client}>
      <ChainContextBookProvider bookId="book">{content}</ChainContextBookProvider>
    </QueryClientProvider>,
  )
}

/**
 * A locator looks for its element when it is used, so this one can be made before anything is
 * drawn.
 */
const retry = page.getByRole('button', { name: '重试' })

/**
 * Draws no more than the number of items read so far and a way to try again, so that the hook is
 * tested apart from scrolling. An output element has the role "status", by which the test finds
 * the number.
 */
function AllPages() {
  const { data, isError, refetch } = useAllRootFamilySectionPages({
    rootId: 'spect',
    section: sampleSection('元词汇'),
    bookId: null,
    enabled: true,
  })
  return (
    <>
      <output>{data?.pages.flatMap(({ content }) => content.items).length}</output>
      {isError && (
        <button type="button" onClick={() => void refetch()}>
          重试
        </button>
      )}
    </>
  )
}

it('reads all pages of a section, and waits at one that fails or leads back', async () => {
  answers[10] = refusal(500)
  draw(<AllPages />)
  await expect.element(retry).toBeVisible()
  await expect.element(page.getByRole('status')).toHaveTextContent('10')
  expect(asked).toEqual([null, '10'])
  // The page at "20" names "10" as its next, which was read already. Following it would go round
  // for ever, so reading has to end there with 10 + 10 + 5 = 25 items.
  answers = { 20: success(samplePage(items.slice(20), { cursor: '10' })) }
  await retry.click()
  await expect.element(page.getByRole('status')).toHaveTextContent('25')
  // Leaves a frame in which a wrong further request would be sent and noted.
  await new Promise(requestAnimationFrame)
  // refetch starts again at the first page, hence the second null; the retry inside a section,
  // tested below, repeats just the page that failed.
  expect(asked).toEqual([null, '10', null, '10', '20'])
})

/**
 * Puts the section below a spacer of 1000 px in a scroller 300 px high, so it starts out of reach.
 * The props come last and can replace any of the defaults.
 */
function drawSection(props: Partial<RootFullSectionProps> = {}) {
  draw(
    <div data-testid="scroller" className="h-75 overflow-y-scroll">
      <div className="h-250" />
      <RootFullSection
        rootId="spect"
        section={sampleSection('同近义词根')}
        bookId={null}
        renderBlocked={renderBlockedStateFallback}
        {...props}
      />
    </div>,
  )
}

/** The browser tells what is in sight as it paints. */
async function scrollTo(top: number, scroller: Element = page.getByTestId('scroller').element()) {
  scroller.scrollTo({ top })
  // Several frames leave time for the sighting, the request it causes and the reply, which itself
  // waits for one frame.
  for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame)
}
const section = page.getByRole('region')

it('reads a section as it comes near, page by page, and waits at one that fails', async () => {
  answers[10] = refusal(500)
  drawSection()
  // The lower edge of the view is at 370 + 300 = 670, which leaves 330 px to the section: still
  // too far for a request.
  await scrollTo(1000 - 300 - 330)
  await expect.element(section).toBeInTheDocument()
  expect(asked).toEqual([])
  // Now 310 px are left and the first page is read, so the distance at which reading starts lies
  // between 310 and 330 px.
  await scrollTo(1000 - 300 - 310)
  await expect.element(section).toHaveTextContent('第 9 条')
  expect(asked).toEqual([null])

  await scrollTo(100_000)
  await expect.element(page.getByRole('alert')).toHaveTextContent('同近义词根加载失败重试')
  await expect.element(section).toHaveTextContent('第 9 条')
  // Coming to the end once more must not repeat the failed request; only the button does.
  await scrollTo(100_000)
  expect(asked).toEqual([null, '10'])
  answers = {}
  await retry.click()
  await expect.element(section).toHaveTextContent('第 19 条')
  expect(asked).toEqual([null, '10', '10'])

  await scrollTo(100_000)
  await expect.element(section).toHaveTextContent('第 24 条')
  // What was read stays, far from the screen too.
  await scrollTo(0)
  await expect.element(section).toHaveTextContent('第 24 条')
  expect(asked).toEqual([null, '10', '10', '20'])
})

it('reads on in a table of examples as the table itself is scrolled', async () => {
  drawSection({ section: sampleSection('词汇举例') })
  await scrollTo(1000)
  // The count is the total that the server gave, not the ten rows read so far.
  await expect.element(section).toHaveTextContent('词汇举例共 25 条')
  // The end of the outer scroller is not the end of the table, so this must not ask for a second
  // page.
  await scrollTo(100_000)
  expect(asked).toEqual([null])
  const table = section.element().querySelector('[data-scroll-view-viewport]')
  if (table) await scrollTo(100_000, table)
  await expect.poll(() => asked).toEqual([null, '10'])
})

// Each case holds its name, the reply to the first request, the text that is then shown (null when
// the section vanishes) and how often onEmptySection is called. A withheld page has no items
// either, but it counts as blocked and not as empty, whether the quota comes with a good reply or
// as a 403.
it.each<[string, FakeAnswer, string | null, number]>([
  ['is empty', success(samplePage([])), null, 1],
  ['is withheld', success(samplePage([], {}, [quota])), '同近义词根新增内容暂限', 0],
  ['is refused', refusal(403, 'CONTENT_NEW_QUOTA_EXCEEDED', { detail: quota }), '同近义词根新增内容暂限', 0],
  ['fails', refusal(500), '同近义词根同近义词根加载失败重试', 0],
])('a section that %s', async (_case, answer, text, reports) => {
  answers.first = answer
  const onEmptySection = vi.fn()
  drawSection({ onEmptySection })
  await scrollTo(1000)
  if (text === null) await expect.element(section).not.toBeInTheDocument()
  else await expect.element(section).toHaveTextContent(text)
  // One report gives [["同近义词根"]] and none gives [], so this checks both the heading and the number
  // of calls.
  expect(onEmptySection.mock.calls).toEqual(Array(reports).fill(['同近义词根']))
})

it('hands on the word that is picked, and shows one word of a base at a time', async () => {
  const picked: RootWordClick[] = []
  // Each text links its own base and one word made from it, keeper or looker, so the button that
  // is found tells which tab is open.
  const words = ['keep', 'look'].map((word) =>
    sampleItem(`[[${word}]]\n看 [[${word}er]]`, { display_text: '看' }),
  )
  draw(
    <MetaWordTabs
      sectionId="meta"
      heading="元词汇"
      pages={[{ items: words }]}
      rootId="spect"
      onWordClick={(word) => picked.push(word)}
    />,
  )
  await page.getByRole('tab', { name: 'look' }).click()
  await page.getByRole('button', { name: '查看looker的详情' }).click()
  expect(page.getByRole('button', { name: '查看keeper的详情' }).elements()).toEqual([])
  expect(picked).toMatchObject([
    {
      id: 'looker',
      word_id: 'looker',
      spelling: 'looker',
      definition: '看',
      source: { source_type: 'root', source_id: 'spect', source_context_book_id: 'book' },
    },
  ])
})

it('asks for the root again when the address of a sound has run out, or fails', async () => {
  const sounds = ['/gone.wav?Expires=1', '/refused.wav', sampleSound(0.1)]
  answers = {
    // A getter runs at each lookup, so every request gets another address: the first an expired
    // one, the second one that can't be loaded, the third a sound that plays.
    get first() {
      const audio_url = sounds[asked.length - 1]
      return success(samplePage([sampleItem('[[look]]\n音标：/lʊk/', { audio_url })]))
    },
  }
  drawSection({ section: sampleSection('元词汇'), onWordClick: () => {} })
  await scrollTo(1000)
  const speaker = page.getByRole('button', { name: '播放look的发音' })
  // The expired address leads to a second request, whose address fails as well; then the learner
  // is told, and no third request follows by itself.
  await speaker.click()
  await expect.poll(() => toast.getToasts()).toMatchObject([{ title: '发音播放失败，重试一次' }])
  expect(asked).toHaveLength(2)
  // A new click asks once more and gets the sound that works.
  await speaker.click()
  await expect.poll(() => document.querySelector('audio')?.src).toBe(sounds[2])
})

const memo = { memory_method: '回头看' }
const noMemo = '这个词根还没有巧记，下方「深入学习」里有它的完整内容。'
/**
 * The first three lines are the head of a word and are left out in short. The text under 带你背：
 * appears with the title 巧记.
 */
const word = success(samplePage([sampleItem('look\n音标\n释义\n带你背：\n睁大眼睛')]))

// The columns are the name, the changes to the root, the replies and the text expected. A base
// shows the memory text of its word before its own, which serves when the words fail; without
// either, a failure, a quota notice or the plain hint is shown.
it.each<[string, Parameters<typeof sampleRoot>[0], Record<string, FakeAnswer>, string]>([
  ['a root', memo, { outline: refusal(500) }, '巧记回头看'],
  ['a root without a memory text', {}, {}, noMemo],
  ['a base', { root_type: 'base', ...memo }, { first: word }, '巧记睁大眼睛'],
  ['a base without words', { root_type: 'base' }, { first: success(samplePage([])) }, noMemo],
  ['a base that fails', { root_type: 'base' }, { outline: refusal(500) }, '元词汇加载失败重试'],
  ['a base whose words fail', { root_type: 'base' }, { first: refusal(500) }, '元词汇加载失败重试'],
  ['one with a memory text', { root_type: 'base', ...memo }, { first: refusal(500) }, '巧记回头看'],
  ['a withheld base', { root_type: 'base' }, { first: success(samplePage([], {}, [quota])) }, '新增内容暂限'],
])('shows %s in short', async (_case, root, given, text) => {
  answers = given
  draw(<RootCompactContent root={sampleRoot(root)} bookId={null} />)
  // A string matches any part of the text, so the rest of the body doesn't matter.
  await expect.element(page.elementLocator(document.body)).toHaveTextContent(text)
})
