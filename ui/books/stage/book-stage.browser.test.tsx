/*
 * Tests the book stage in a real browser, from the button that opens it to the switch of the book.
 * A fake host answers by endpoint and works out the active book at each request, so a successful
 * select shows up in the next book list. Tests replace select to refuse or to hold back an answer.
 * Each test calls draw for a fresh router and query client, then openStage.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRoute,
  createRouter,
  RouterProvider,
} from '@tanstack/react-router'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { showBookNeeded } from '@/ui/books/day-actions/choose-book'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { sampleBook } from '@/ui/core/books/books.fixture'
import { flushClientEvents, resetClientEvents } from '@/ui/core/events/client-events'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { CurrentBookButton } from './CurrentBookButton'

let activeId: string | null
/**
 * Read at each request, so a test can swap it after the page is drawn.
 */
let select: () => FakeAnswer | Promise<FakeAnswer>
let host: ReturnType<typeof fakeHost>

/**
 * Serves as both ids and names. The order matters: it is the order of the cards, which the arrow
 * keys follow.
 */
const names = ['高考核心', '六级冲刺', '托福词汇']

beforeEach(async () => {
  // A fixed size keeps the fan in the same place, so that the press at a set position further down
  // lands on empty stage.
  await page.viewport(1280, 832)
  activeId = '高考核心'
  select = () => {
    // Changed before the answer goes out, so that a book list fetched afterwards already marks the
    // new book as active.
    activeId = '六级冲刺'
    return success({ book_id: activeId })
  }
  host = fakeHost(({ endpoint }) => {
    if (endpoint.endsWith('/select')) return select()
    if (endpoint.endsWith('/progress')) return success({ items: [] })
    if (endpoint.endsWith('/events')) return success({ accepted_count: 50, rejected: [] })
    // Any endpoint not caught above gets the book list, the one for the active book included.
    return success({ books: names.map((name) => sampleBook(name, { is_active: name === activeId })) })
  })
  vi.stubGlobal('desktop', host)
})
afterEach(() => {
  resetClientEvents()
  // The store lives outside React and would carry an open stage into the next test.
  useBookSelectionStore.setState({ stageOpen: false })
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

function draw(address = '/dashboard') {
  // The button is the root component, so it is there at any address, even one without a route such
  // as the study address used below.
  const rootRoute = createRootRoute({ component: CurrentBookButton, notFoundComponent: () => null })
  const router = createRouter({
    routeTree: rootRoute.addChildren([createRoute({ getParentRoute: () => rootRoute, path: '/book-plan' })]),
    history: createMemoryHistory({ initialEntries: [address] }),
  })
  // Without retries a refused query fails at once instead of holding up the test.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  drawOnPage(
    <QueryClientProvider client={client}>
      <RouterProvider router={router} />
    </QueryClientProvider>,
  )
  return router
}

const stage = page.getByRole('dialog', { name: '选择词书' })
/**
 * Anchored at both ends: the name must start with the book and end with 查看详情, which sets a card
 * apart from the other buttons of the stage.
 */
const card = (name: string) => stage.getByRole('button', { name: new RegExp(`^${name}.*查看详情$`) })
/**
 * Matches the button while loading, with a book, and without one, since its accessible name
 * differs in each case.
 */
const openStage = () => userEvent.click(page.getByRole('button', { name: /切换词书$|^选择词书$/ }))

test('a double click lifts a book out, as one click does', async () => {
  draw()
  await openStage()
  // If the second click got through, it would press the lifted card again and put the book back.
  await userEvent.dblClick(card('托福词汇'))
  await expect.element(stage.getByRole('button', { name: '切换到这本' })).toBeVisible()
  await expect.element(card('托福词汇')).toHaveAttribute('aria-expanded', 'true')
})

test('Escape puts a book back before it closes the stage; a press beside the books closes it at once', async () => {
  draw()
  await openStage()
  await userEvent.click(card('六级冲刺'))
  await expect.element(stage.getByRole('button', { name: '切换到这本' })).toBeVisible()
  // The panel is rendered right after its card, so one Tab goes from the card to the switch
  // button.
  await userEvent.tab()
  await expect.element(stage.getByRole('button', { name: '切换到这本' })).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  await expect.element(stage.getByRole('button', { name: '切换到这本' })).not.toBeInTheDocument()
  // The focus was inside the panel that left, and the cleanup in useFocusBackOnCard hands it to
  // the card.
  await expect.element(card('六级冲刺')).toHaveFocus()
  // From index 1 of three cards the step gives (1 + 1 + 3) % 3 = 2, the last book.
  await userEvent.keyboard('{ArrowRight}')
  await expect.element(card('托福词汇')).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  await expect.element(stage).not.toBeInTheDocument()

  await openStage()
  await userEvent.click(card('高考核心'))
  await expect.element(stage.getByRole('button', { name: '继续学习' })).toBeVisible()
  // Near the left edge, away from cards, panel, header and footer. A book is lifted out at this
  // point, yet a single press closes the stage.
  await userEvent.click(stage, { position: { x: 20, y: 300 } })
  await expect.element(stage).not.toBeInTheDocument()
})

/**
 * Flushes first, so that events still waiting are sent before the host's requests are read. Views
 * of books are left out, which lets a test list exactly the remaining events.
 */
const bookEvents = async () => {
  await flushClientEvents()
  return host.sent
    .filter(({ endpoint }) => endpoint.endsWith('/events'))
    .flatMap(({ body }) => JSON.parse(body ?? '').events)
    .filter(({ event_name }) => event_name !== 'book_viewed')
    .map(({ event_name, props }) => [event_name, props])
}

test('a switch that fails says why, and the next one leads away from the words of the old book', async () => {
  // Keeps the answer that succeeds, for the second attempt.
  const works = select
  select = () => refusal(403, 'BOOK_NOT_RELEASED')
  // Starts on a study address, so that the move to /book-plan at the end can only come from the
  // switch.
  const router = draw('/learn/study/b/3')
  showBookNeeded('先选择词书')
  await openStage()
  await userEvent.click(card('六级冲刺'))
  await userEvent.click(stage.getByRole('button', { name: '切换到这本' }))
  await expect.element(stage.getByRole('alert')).toBeVisible()
  select = works
  // The same button again: a refusal leaves the stage open and the book lifted out.
  await userEvent.click(stage.getByRole('button', { name: '切换到这本' }))
  await expect.element(stage).not.toBeInTheDocument()
  await expect.element(page.getByRole('button', { name: '当前词书：六级冲刺，切换词书' })).toBeVisible()
  // The notice raised before the stage was opened must not outlast the successful switch.
  expect(toast.getToasts()).toEqual([])
  await expect.poll(() => router.latestLocation.pathname).toBe('/book-plan')
  // Two attempts, one event: the refused switch is not recorded.
  expect(await bookEvents()).toEqual([
    ['book_switched', { from_book_id: '高考核心', to_book_id: '六级冲刺' }],
  ])
})

test('a switch that fails behind the learner’s back is told all the same', async () => {
  const complain = vi.spyOn(toast, 'error')
  // Held open until the stage has closed, so that the refusal arrives when no panel is left to
  // show it.
  const answer = later<FakeAnswer>()
  select = () => answer.promise
  draw()
  await openStage()
  await userEvent.click(card('六级冲刺'))
  await userEvent.click(stage.getByRole('button', { name: '切换到这本' }))
  await userEvent.click(stage.getByRole('button', { name: '关闭选书台' }))
  await expect.element(stage).not.toBeInTheDocument()
  answer.resolve(refusal(403, 'BOOK_NOT_RELEASED'))
  // With the alert gone from the page, the failure has to come as an error toast.
  await expect.poll(() => complain.mock.calls.length).toBe(1)
})
