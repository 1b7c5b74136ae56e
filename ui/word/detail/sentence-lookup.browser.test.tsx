/*
 * Runs the lookup hook in a real browser, since it depends on caret positions, client rectangles
 * and the CSS highlight registry. A small sentence component is drawn, right clicks are sent to
 * single characters, and the tests then look at the marked text, the token index that was asked
 * for and the popover or toast that follows. Only the request and the popover are faked, so token
 * counting, query and highlight work together as they do on the page.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { SentenceWordAnswer } from '@/shared/contracts/content/sentence-word'
import { APIError } from '@/shared/contracts/failures/api-error'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import type { OpenMarkupPopover } from '@/ui/word/links/use-open-markup-popover'
import { SentenceSourceProvider, useSentenceWordLookup } from './sentence-lookup'
import { TargetWordHighlight } from './TargetWordHighlight'

/**
 * vi.mock factories are moved above the imports, so the fakes they use have to be hoisted too.
 */
const fakes = vi.hoisted(() => ({
  /** Answers for the token with this index. */
  answer: vi.fn<(tokenIndex: number) => Promise<SentenceWordAnswer>>(),
  openPopover: vi.fn<OpenMarkupPopover>(),
}))
vi.mock('@/ui/core/api/api-data', () => ({
  // The index is read back from the address, so the real building of the query string is tested as
  // well. The base is there because URL can't parse a path alone.
  apiData: (_form: unknown, _operation: string, address: string) =>
    fakes.answer(Number(new URL(address, 'https://api').searchParams.get('token_index'))),
}))
vi.mock('@/ui/word/links/use-open-markup-popover', () => ({
  useOpenMarkupPopover: () => fakes.openPopover,
}))

/**
 * Its tokens are It's 0, decided 1, by 2, well 3, known 4, men 5, a 6, nd 7 and time 8: the hyphen
 * splits a word, the apostrophe doesn't, and the digit of 2nd is no part of a token.
 */
const text = "It's decided by well-known men, a 2nd time."
const source = { source_type: 'word', source_id: 'decide' } as const

/**
 * The default applies to undefined only, so draw() gets a book and draw(null) has none.
 */
function Sentence({ bookId = 'book' }: { readonly bookId?: string | null }) {
  const lookUp = useSentenceWordLookup({
    text,
    sentenceKind: 'example',
    sentenceId: 'sentence',
    zoneBookId: bookId,
  })
  return (
    <p data-testid="sentence" className="w-64 text-l0" onContextMenu={lookUp}>
      <TargetWordHighlight text={text} word="decide" surface="decided" />
    </p>
  )
}

function draw(bookId?: string | null) {
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <Toaster duration={Number.POSITIVE_INFINITY} />
      <SentenceSourceProvider
        source={{ ...source, source_field: 'memory_markup', source_context_book_id: 'book' }}
      >
        <Sentence bookId={bookId} />
      </SentenceSourceProvider>
    </QueryClientProvider>,
  )
}

/** Presses the right button on a character of the sentence: in its middle, or further to the right. */
function rightClick(character: number, across = 0.5): MouseEvent {
  const sentence = page.getByTestId('sentence').element()
  const walker = document.createTreeWalker(sentence, NodeFilter.SHOW_TEXT)
  let start = 0
  // Stops at the text node that holds the character, because the marked word splits the sentence
  // into several nodes; start is then the offset at which that node begins.
  while (walker.nextNode()) {
    const length = walker.currentNode.textContent?.length ?? 0
    if (character < start + length) break
    start += length
  }
  const range = document.createRange()
  range.setStart(walker.currentNode, character - start)
  range.setEnd(walker.currentNode, character - start + 1)
  const { left, width, top, height } = range.getBoundingClientRect()
  // Without cancelable, preventDefault would have no effect and defaultPrevented would stay false.
  const event = new MouseEvent('contextmenu', {
    bubbles: true,
    cancelable: true,
    clientX: left + width * across,
    clientY: top + height / 2,
  })
  sentence.dispatchEvent(event)
  return event
}

/**
 * One word may be covered by several ranges, so their texts are joined without a separator.
 */
const marked = () =>
  [...(CSS.highlights.get('sentence-lookup') ?? [])].map((range) => range.toString()).join('')

beforeEach(() => {
  vi.resetAllMocks()
  fakes.answer.mockResolvedValue({ kind: 'word', word_id: 'found' })
  fakes.openPopover.mockReturnValue(true)
})
afterEach(() => toast.dismiss())

// Columns are name, character, position across it, word and token index. At 0.9 the caret stands
// behind the letter: for the last letter of "decided", character 11, it is at 12, the exclusive
// end of the token, which still has to count.
it.each([
  ["the whole of It's", 3, 0.5, "It's", 0],
  ['the last letter of the marked word, on its right half', text.indexOf(' by') - 1, 0.9, 'decided', 1],
  ['one half of well-known', text.indexOf('known'), 0.1, 'known', 4],
  ['a word of one letter', text.indexOf(' 2nd') - 1, 0.9, 'a', 6],
])('looks up %s', async (_name, character, across, word, tokenIndex) => {
  draw()
  expect(rightClick(character, across).defaultPrevented).toBe(true)
  // Checked before any waiting: the mark appears at once, not with the answer.
  expect(marked()).toBe(word)
  await expect.poll(() => fakes.openPopover.mock.calls.length).toBe(1)
  expect(fakes.answer.mock.lastCall?.[0]).toBe(tokenIndex)
  const [target, , , options] = fakes.openPopover.mock.lastCall ?? []
  expect(target).toEqual({ identifier: word, targetType: 'word', targetId: 'found' })
  expect(options?.source).toMatchObject({
    source_type: 'sentence',
    source_token_index: tokenIndex,
    source_owner: source,
  })
  options?.onDismiss?.()
  expect(marked()).toBe('')
})

it('does nothing between words, beside the end of a line, and without a book', () => {
  draw()
  // The character is the space before "by". The caret there touches a neighbouring word, but the
  // point lies outside its rectangles.
  rightClick(text.indexOf(' by'))
  const { right, top } = page.getByTestId('sentence').element().getBoundingClientRect()
  const beside = { bubbles: true, clientX: right - 1, clientY: top + 10 }
  page.getByTestId('sentence').element().dispatchEvent(new MouseEvent('contextmenu', beside))
  draw(null)
  // The browser's own menu is held back even when no book allows a lookup.
  expect(rightClick(0).defaultPrevented).toBe(true)
  expect(fakes.answer).not.toHaveBeenCalled()
  expect(marked()).toBe('')
})

it('follows only the last word that was asked for, and nothing once the sentence has gone', async () => {
  // Indexed by token, so each request can be answered by hand and in any order.
  const answers: (() => void)[] = []
  fakes.answer.mockImplementation(
    (tokenIndex) =>
      new Promise((resolve) => {
        answers[tokenIndex] = () => resolve({ kind: 'word', word_id: `word-${tokenIndex}` })
      }),
  )
  draw()
  rightClick(0)
  rightClick(text.indexOf('men'))
  await expect.poll(() => answers.filter(Boolean).length).toBe(2)
  // Answers token 5 before token 0. The late answer for 0 finds its mark replaced and must open
  // nothing. The unasked indexes between them are undefined, hence the optional call.
  for (const answer of answers.toReversed()) answer?.()
  await expect.poll(() => fakes.openPopover.mock.calls.map(([target]) => target.targetId)).toEqual(['word-5'])

  rightClick(text.indexOf('time'))
  await expect.poll(() => typeof answers[8]).toBe('function')
  drawOnPage(null)
  expect(marked()).toBe('')
  answers[8]?.()
  // Gives the callbacks of the resolved answer time to run before the count is checked; the one
  // call is that of word-5.
  await new Promise(requestAnimationFrame)
  expect(fakes.openPopover).toHaveBeenCalledOnce()
})

it('offers to search for a word that the library lacks, and says when looking up fails', async () => {
  fakes.answer.mockResolvedValueOnce({ kind: 'not_in_library', word_id: null })
  draw()
  const searches: unknown[] = []
  const listen = (event: Event) => searches.push(event instanceof CustomEvent && event.detail)
  window.addEventListener('quorvane:open-search', listen, { once: true })
  rightClick(text.indexOf('men'))
  await expect.element(page.getByText('词库里没有“men”')).toBeVisible()
  // The mark stays as long as the message is open, and goes with the click on its action.
  expect(marked()).toBe('men')
  await userEvent.click(page.getByRole('button', { name: '去搜索' }))
  expect(searches).toEqual(['men'])
  expect(marked()).toBe('')

  // An empty message with status 404 shows that the text of the toast is chosen by the status.
  fakes.answer.mockRejectedValueOnce(new APIError('', 'NOT_FOUND', 404))
  rightClick(0)
  await expect.element(page.getByText('这个词暂时查不了')).toBeVisible()
  expect(marked()).toBe('')
})
