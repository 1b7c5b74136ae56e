/*
 * Draws the real RootList in a browser and checks how selection, scrolling, paging and sorting
 * work together. A fake desktop host answers each request from its parameters and keeps it, so
 * that a test can compare what was asked with what is on the screen. Serve has to run before
 * drawBrowser, because the list reads through the stubbed host.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { useState } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { RootListItem } from '@/shared/contracts/content/root-family'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { useListViewStateStore } from '@/ui/core/preferences/list-view-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { type RootType, rootTypeNames } from '@/ui/word/labels/root-type'
import { RootList } from './RootList'

const PAGE = 100
/**
 * With pages of 100, the 310 roots fill three pages and leave ten for a fourth. The 101 prefixes
 * put a single one on a second page, and the 100 of base end exactly with a page, so no cursor
 * follows them.
 */
const counts = { root: 310, prefix: 101, suffix: 0, base: 100 } as const

const rootOf = (type: RootType, place: number): RootListItem => ({
  id: `${type}-${place}`,
  spelling: `${type}${place}`,
  root_type: type,
  meaning: '意思',
  word_count: place,
})

/** A server with so many roots of each type. `asked` holds the parameters of every call. */
function serve(refuse: (parameters: URLSearchParams) => FakeAnswer | undefined = () => undefined) {
  const host = fakeHost(({ endpoint }) => {
    const { searchParams } = new URL(endpoint, 'http://api')
    const type = (searchParams.get('type') ?? 'root') as RootType
    // The first request has no cursor, and Number(null) is 0. The cursor "300" for roots gives end
    // = min(400, 310), so the items run from root-301 to root-310.
    const from = Number(searchParams.get('cursor'))
    const end = Math.min(from + PAGE, counts[type])
    const items = Array.from({ length: end - from }, (_, index) => rootOf(type, from + index + 1))
    // An answer from refuse takes the place of the page. Undefined lets the page through.
    return refuse(searchParams) ?? success({ items, cursor: end < counts[type] ? String(end) : null })
  })
  vi.stubGlobal('desktop', host)
  return {
    // Read anew at each call, so a poll sees requests that were sent after serve returned.
    asked: () =>
      host.sent.map(({ endpoint }) => Object.fromEntries(new URL(endpoint, 'http://api').searchParams)),
  }
}

function Browser({ addressedId }: { readonly addressedId?: string }) {
  const [selectedId, select] = useState(addressedId)
  return (
    <div style={{ width: 400, height: 500 }}>
      <RootList
        currentBookId="b1"
        selectedRootId={selectedId}
        onRootClick={({ id }) => {
          // True tells the list that the choice was accepted. The new id then comes back to it as
          // selectedRootId.
          select(id)
          return true
        }}
      />
    </div>
  )
}

/**
 * Without retries a refused page shows its failure at once, and one refusal counts as one request.
 */
const newClient = () => new QueryClient({ defaultOptions: { queries: { retry: false } } })

function drawBrowser(addressedId?: string, client = newClient()) {
  drawOnPage(
    <QueryClientProvider client={client}>
      <Browser addressedId={addressedId} />
    </QueryClientProvider>,
  )
}

/**
 * The exact match matters: root1 is also the beginning of root10 and root100.
 */
const row = (type: RootType, place: number) =>
  page.getByRole('button', { name: `查看${rootTypeNames[type]} ${type}${place}`, exact: true })
/**
 * The name pattern leaves out pressed buttons that are not rows of the list.
 */
const selected = () =>
  page.getByRole('button', { pressed: true }).and(page.getByRole('button', { name: /^查看/ }))
const list = () => page.getByRole('region', { name: '词根列表' })

beforeEach(async () => {
  // The stub and the view state store outlive a test, so a type or order chosen in one would
  // otherwise carry over into the next.
  vi.unstubAllGlobals()
  useListViewStateStore.setState({ scopes: {} })
  await moveMouseAway()
})

it('selects the first root, and steps on by keyboard', async () => {
  const { asked } = serve()
  drawBrowser()
  await expect.element(selected()).toHaveAccessibleName('查看词根 root1')
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(selected()).toHaveAccessibleName('查看词根 root2')
  await expect.element(selected()).toHaveFocus()
  expect(asked()).toEqual([{ type: 'root', book_id: 'b1', include_zero: 'true' }])
})

it('reads on to an addressed root and brings it to the middle', async () => {
  const { asked } = serve()
  const client = newClient()
  drawBrowser('root-250', client)
  await expect.element(row('root', 250)).toBeInViewport({ ratio: 1 })
  // Measures the centre of the row in tenths of the list's height. The value 5 therefore allows it
  // to stand between about 45 and 55 percent.
  const middle = () => {
    const { top, height } = row('root', 250).element().getBoundingClientRect()
    const around = list().element().getBoundingClientRect()
    return Math.round(((top + height / 2 - around.top) / around.height) * 10)
  }
  await expect.poll(middle).toBe(5)
  await expect.element(selected()).toHaveAccessibleName('查看词根 root250')
  // Place 250 is on the third page, so the list reads on twice by itself and then stops.
  expect(asked().map(({ cursor }) => cursor)).toEqual([undefined, '100', '200'])

  // The learner comes back to the page.
  drawOnPage(null)
  // The same client still holds the three pages, so the row must be brought into sight from a list
  // that is long from the start.
  drawBrowser('root-250', client)
  await expect.element(row('root', 250)).toBeInViewport({ ratio: 1 })
})

it('goes from type to type', async () => {
  serve()
  drawBrowser('root-3')
  await expect.element(selected()).toHaveAccessibleName('查看词根 root3')
  await page.getByRole('tab', { name: '前缀' }).click()
  await expect.element(selected()).toHaveAccessibleName('查看前缀 prefix1')
  await page.getByRole('tab', { name: '后缀' }).click()
  await expect.element(page.getByText('这个类型下还没有内容')).toBeVisible()
  await page.getByRole('tab', { name: '词根' }).click()
  // The first root is selected and not root3, as the selection had moved to a prefix in between.
  await expect.element(selected()).toHaveAccessibleName('查看词根 root1')
})

it('asks for another order, and for a new one each time it is random', async () => {
  const { asked } = serve()
  drawBrowser()
  const sortBy = async (label: string) => {
    await page.getByRole('button', { name: '调整' }).click()
    await page.getByRole('combobox', { name: '排序' }).click()
    await page.getByRole('option', { name: label }).click()
    await userEvent.keyboard('{Escape}')
  }
  await sortBy('词数 多→少')
  await expect.poll(() => asked().at(-1)?.sort_by).toBe('word_count_desc')
  await sortBy('随机')
  await expect.poll(() => asked().at(-1)?.sort_by).toBe('random')
  await page.getByRole('button', { name: '调整' }).click()
  await page.getByRole('button', { name: '恢复默认' }).click()
  await sortBy('随机')
  // Three values are expected: undefined from the orders without a seed, and one seed for each of
  // the two random choices.
  await expect.poll(() => new Set(asked().map(({ shuffle_seed }) => shuffle_seed)).size).toBe(3)
})

it('asks for a page that failed when the learner wants it again', async () => {
  let isBroken = true
  const { asked } = serve((parameters) =>
    isBroken && parameters.has('cursor') ? refusal(500, 'INTERNAL_SERVER_ERROR') : undefined,
  )
  drawBrowser()
  await expect.element(selected()).toBeVisible()
  const viewport = list().element()
  // The browser limits this to the greatest possible offset, which is the end of the first page.
  viewport.scrollTop = 1e6
  await expect.element(page.getByText('词根列表加载失败')).toBeVisible()
  const calls = asked().length
  // A small step back near the end must not send the failed request again. Here the retry button
  // does that, once the refusal is lifted.
  viewport.scrollTop -= 20
  await expect.element(row('root', 100)).toBeVisible()
  expect(asked()).toHaveLength(calls)
  isBroken = false
  await page.getByRole('button', { name: '重试' }).click()
  await expect.element(row('root', 101)).toBeInTheDocument()
  await expect.element(page.getByText('词根列表加载失败')).not.toBeInTheDocument()
})
