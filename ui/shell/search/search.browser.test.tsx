/// <reference types="@vitest/browser-playwright" />
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRouter,
  RouterContextProvider,
} from '@tanstack/react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { highlightedOption } from '@/ui/kit/command/highlighted-option'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { SearchButton } from './SearchButton'

beforeEach(moveMouseAway)

/**
 * Rows in a page of the fake server: 12 words come as 10 and then 2.
 */
const PAGE = 10

/**
 * Numbers run on across pages: with 12 in total and 10 already given, this makes word11 and
 * word12, a null cursor and no more to come.
 */
function hits(section: string, total: number, from: number) {
  const count = Math.min(PAGE, total - from)
  const items = Array.from({ length: count }, (_, index) => ({
    id: `${section}${from + index + 1}`,
    title: `${section}${from + index + 1}`,
    subtitle: null,
    match_text: '放弃',
    highlight: [],
  }))
  // The cursor is the number of rows given so far, so it can come straight back as the next start.
  const end = from + count
  return { items, cursor: end < total ? String(end) : null, hasMore: end < total }
}

/** A server that finds so many words and roots for whatever is asked. */
function serve(words: number, roots: number, refuse?: (nth: number) => FakeAnswer | undefined) {
  // Counts searches only, from 1, as other requests are answered before it is raised. A test uses
  // the number to refuse a certain one.
  let calls = 0
  const host = fakeHost(({ endpoint }) => {
    const { pathname, searchParams } = new URL(endpoint, 'http://api')
    if (!pathname.endsWith('/search')) return success({})
    calls += 1
    // A request carries at most the cursor of its own type, so whichever is present gives the
    // start.
    const from = Number(searchParams.get('words_cursor') ?? searchParams.get('root_families_cursor') ?? 0)
    const isWord = searchParams.get('type_filter') === 'word'
    // The section that wasn't asked for comes back empty, so reading the wrong one would leave a
    // column without rows.
    return (
      refuse?.(calls) ??
      success({
        intent: 'meaning',
        sections: {
          words: hits('word', isWord ? words : 0, from),
          root_families: hits('root', isWord ? 0 : roots, from),
        },
      })
    )
  })
  vi.stubGlobal('desktop', host)
  // Requests that have no q yield null here and are filtered out.
  const asked = () =>
    host.sent.map(({ endpoint }) => new URL(endpoint, 'http://api').searchParams.get('q')).filter(Boolean)
  return { asked }
}

const input = () => page.getByRole('combobox', { name: '全局搜索关键词' })
/**
 * Part of the name is enough, since an option's name holds its meaning too. Then word1 also fits
 * word10, so tests with long lists ask for names that only one row contains.
 */
const option = (name: string) => page.getByRole('option', { name, exact: false })
const highlighted = () => highlightedOption(document.body)?.dataset.searchResultId

beforeEach(() => {
  vi.unstubAllGlobals()
  localStorage.clear()
  useAuthStore.setState({ _hasHydrated: true, isAuthenticated: true })
  const history = createMemoryHistory()
  // A new client for each test keeps cached results of the last one out, and with retries off by
  // default a refusal isn't simply repeated.
  drawOnPage(
    <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
      <RouterContextProvider router={createRouter({ routeTree: createRootRoute(), history })}>
        <SearchButton />
      </RouterContextProvider>
    </QueryClientProvider>,
  )
})

async function search(query: string) {
  await userEvent.keyboard('{Control>}k{/Control}')
  await userEvent.fill(input(), query)
}

it('takes a Chinese query from an input method as one word', async () => {
  const server = serve(3, 0)
  await userEvent.keyboard('{Control>}k{/Control}')
  await expect.element(input()).toHaveFocus()
  const typedInto = input().element()
  // Sent through the DevTools protocol, because filling the input would skip the composition that
  // this test is about.
  await cdp().send('Input.imeSetComposition', { text: 'fangqi', selectionStart: 6, selectionEnd: 6 })
  await expect.element(page.getByText('例如 abandon、放弃、pre-。')).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await cdp().send('Input.insertText', { text: '放弃' })
  await expect.element(option('word1')).toBeVisible()
  // One request for each column, and none for the letters fangqi.
  expect(server.asked()).toEqual(['放弃', '放弃'])
  expect(input().element()).toBe(typedInto)
  await expect.element(input()).toHaveFocus()
  await expect.element(input()).toHaveValue('放弃')
})

it('moves between the columns by keyboard, and stays on its row when the other column grows', async () => {
  const server = serve(12, 2)
  await search('a')
  await expect.element(option('word10')).toBeInTheDocument()
  // The first ArrowUp finds no highlighted row and is swallowed; down gives word1, right root1.
  // The last group goes back to word1, down to word3, and right to root2, the last row of the
  // shorter column.
  const moves = ['{ArrowUp}', '{ArrowDown}', '{ArrowRight}', '{ArrowLeft}{ArrowDown}{ArrowDown}{ArrowRight}']
  const rows = []
  for (const keys of moves) {
    await userEvent.keyboard(keys)
    rows.push(highlighted())
  }
  expect(rows).toEqual([undefined, 'word1', 'root1', 'root2'])
  expect(server.asked()).toHaveLength(2)

  // Bringing the last word into sight asks for the second page.
  option('word10').element().scrollIntoView()
  await expect.element(option('word12')).toBeInTheDocument()
  // Polled, as the highlight is put back in an animation frame. Two more words move root2 from
  // place 12 to 14 in the list.
  await expect.poll(highlighted).toBe('root2')
  // Up from root1 must leave the list, not go on to the last word.
  await userEvent.keyboard('{ArrowUp}{ArrowUp}')
  expect(highlighted()).toBeUndefined()
})

it('keeps the results when the next page fails, until the learner asks for it again', async () => {
  // Requests 1 and 2 are the first pages of both columns, so the third is the second page of
  // words.
  const server = serve(30, 0, (nth) => (nth === 3 ? refusal(500) : undefined))
  await search('a')
  await expect.element(option('word10')).toBeInTheDocument()
  option('word10').element().scrollIntoView()
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(retry).toBeInTheDocument()
  await expect.element(option('word10')).toBeVisible()
  // Still three: the last row is in sight, yet doesn't ask again by itself.
  expect(server.asked()).toHaveLength(3)
  await userEvent.click(retry)
  await expect.element(option('word20')).toBeInTheDocument()
  await expect.element(input()).toHaveFocus()
})

it('remembers what was chosen, and starts anew the next time', async () => {
  serve(3, 0)
  page
    .getByRole('button', { name: /打开全局搜索/ })
    .element()
    .focus()
  await search('a')
  await expect.element(option('word2')).toBeVisible()
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}')
  // The first is for what the result opened, the second for the dialog.
  await userEvent.keyboard('{Escape}{Escape}')
  await expect.element(page.getByRole('button', { name: /打开全局搜索/ })).toHaveFocus()
  await userEvent.keyboard('{Control>}k{/Control}')
  await expect.element(input()).toHaveValue('')
  // The query is blank, so this option is the recent view, and choosing it fills the input.
  await userEvent.click(option('word2'))
  await expect.element(input()).toHaveValue('word2')
})
