/*
 * Runs the preview in a browser against a fake desktop host and checks paging, judging, the start
 * word, hidden words and the way in from an earlier session. openBook serves 201 words, which
 * makes pages of 100, 100 and 1, and returns the book its handler reads on each request, so a test
 * can change later answers while the page is open. Tests that turn pages first wait for the place
 * text, since the page count is known only once the first answer is in.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ListJudgeRequest } from '@/shared/contracts/learning/judgment-lists'
import type { PracticeWord } from '@/shared/contracts/learning/practice'
import { type FakeAnswer, later, refusal, success } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { applyUserSettingsPatch } from '@/ui/core/preferences/preferences-store'
import { drawPracticePage, practiceHost } from '@/ui/practice/entry-dialog/practice-page.fixture'
import {
  sampleCandidatePage,
  sampleId,
  samplePracticeWord,
  sampleSessionRecord,
} from '@/ui/session/endpoints/study.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { practiceServer, sampleBookId } from '@/ui/session/practice-run/practice.fixture'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { PracticePreview } from './PracticePreview'

signInForEachTest()
beforeEach(() => page.viewport(1024, 680))

/**
 * Shared by the tests and not cleared in this file, so the checks look at the last call.
 */
const onStart = vi.fn()

/** A book of 201 words, which lists a judged word no longer. */
function openBook() {
  // The answers are keyed by the cursor of the request: '0' is the first page, '100' the second,
  // '200' the third.
  const book = {
    words: Array.from({ length: 201 }, (_, index) => samplePracticeWord(index + 1)),
    /** Every word was done before. */
    isDone: false,
    /** In place of the page that begins at this word. */
    answers: new Map<string, () => FakeAnswer | Promise<FakeAnswer>>(),
  }
  const pageFrom = (words: readonly PracticeWord[], from: number, limit: number) => {
    // With 201 words and a limit of 100, the starts 0 and 100 have more to come (200 < 201) and
    // hand out the cursors '100' and '200'; the start 200 ends the list with null.
    const hasMore = from + limit < words.length
    return success(
      sampleCandidatePage(words.slice(from, from + limit), {
        total_candidates: words.length,
        hasMore,
        cursor: hasMore ? String(from + limit) : null,
      }),
    )
  }
  const host = practiceHost(practiceServer(book.words), {
    answer({ endpoint, body }) {
      const [path = '', query] = endpoint.split('?')
      if (path.endsWith('/judgment-list/judge')) {
        const { items } = ListJudgeRequest.parse(JSON.parse(body ?? ''))
        const judged = new Set(items.map(({ word_id }) => word_id))
        // Puts a new array in place and leaves the one given to practiceServer as it was. From
        // here on the candidates close up: without word101, the second page begins with word102.
        book.words = book.words.filter(({ word_id }) => !judged.has(word_id))
        return success({ results: items.map(({ event_id }) => ({ event_id, status: 'applied' })) })
      }
      if (!path.endsWith('/candidates')) return undefined
      const asked = new URLSearchParams(query)
      // An empty first page with a total of 0, as long as the request asks to hide done words.
      if (book.isDone && asked.get('hide_done') === 'true') return pageFrom([], 0, 1)
      // The first request carries no cursor and counts as '0'.
      const from = asked.get('cursor') ?? '0'
      // An answer set by a test wins over the real page, and goes on doing so for each request
      // until it is removed.
      return book.answers.get(from)?.() ?? pageFrom(book.words, Number(from), Number(asked.get('limit')))
    },
  })
  // The host has to stand before the page is drawn, because drawing it sets off the first
  // requests.
  vi.stubGlobal('desktop', host)
  const client = drawPracticePage(
    <PracticePreview bookId={sampleBookId} mode="speed" side="study" onStart={onStart} />,
  )
  return { book, client }
}

const place = (text: string) =>
  expect.element(page.getByRole('status').filter({ hasText: text })).toBeVisible()
/**
 * Without the exact match, word1 would also find word10 and word101.
 */
const word = (number: number) => page.getByText(`word${number}`, { exact: true })
const button = (name: string) => page.getByRole('button', { name })

test('pages are read one after the other up to the one asked for, and tried again when one fails', async () => {
  const { book } = openBook()
  await place('第 1 页，共 3 页')
  // Holds the second page open, so that the key presses below fall into the time of its request.
  const second = later<FakeAnswer>()
  book.answers.set('100', () => second.promise)
  // Three presses from the first of three pages end on the third: 0, 1, 2, and 2 again at the
  // bound.
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{ArrowRight}')
  await expect.element(word(1)).not.toBeInTheDocument()
  // The third page was asked for, yet the failure of the second has to show, since the third
  // cannot be read without it.
  second.resolve(refusal(500, 'INTERNAL_ERROR'))
  await expect.element(page.getByText('单词列表加载失败')).toBeVisible()
  // With the refusal gone, one retry reads the second page, and the third follows without another
  // press.
  book.answers.clear()
  await button('重试').click()
  await place('第 3 页，共 3 页')
  await expect.element(word(201)).toBeVisible()
  await expect.element(button('下一页')).toBeDisabled()
  // The right arrow changes nothing on the last page, so the left one leads to the second.
  await userEvent.keyboard('{ArrowRight}{ArrowLeft}')
  await place('第 2 页，共 3 页')

  // From a word, the keyboard goes on with the first one of the other page.
  const row = (number: number) => page.getByRole('row').filter({ has: word(number) })
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(row(101)).toHaveFocus()
  await userEvent.keyboard('{ArrowLeft}')
  await expect.element(row(1)).toHaveFocus()
})

test('a judged word stays on its page, and the session begins where the page first did', async () => {
  const { client } = openBook()
  await place('第 1 页，共 3 页')
  await button('下一页').click()
  await expect.element(word(101)).toBeVisible()
  await userEvent.keyboard('{ArrowDown}{Enter}1')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('row').filter({ hasText: 'word101' })).toHaveTextContent('认识')
  // Reads the list again without word101. 200 words are left, so the count falls from 3 pages to
  // 2, and the word stays visible although the answer lacks it.
  await client.invalidateQueries({ queryKey: queryKeys.learningCandidates() })
  await place('第 2 页，共 2 页')
  await expect.element(word(101)).toBeVisible()

  const dialog = page.getByRole('dialog')
  const start = async () => {
    await button('从这一页开始').click()
    await dialog.getByRole('button', { name: '开始学习' }).click()
  }
  await start()
  // word101 is no longer a candidate but stood first when the page was first seen, so it is still
  // the start.
  expect(onStart).toHaveBeenLastCalledWith('continue', sampleId(101))

  // Another order is another list, which is read while the dialog is open.
  await button('从这一页开始').click()
  // Changing the scheme changes the order, which brings back the first page and drops what was
  // seen of the old list.
  await dialog.getByRole('radio', { name: '集中弱项' }).click()
  await expect.element(word(1)).toBeInTheDocument()
  await userEvent.keyboard('{Escape}')
  await expect.element(button('从这一页开始')).toHaveFocus()
  await place('第 1 页，共 2 页')
  await expect.element(word(1)).toBeVisible()
  await start()
  expect(onStart).toHaveBeenLastCalledWith('continue', sampleId(1))
})

test('a finished book whose words are hidden can be practised after one press', async () => {
  // Set before the page is drawn, so that its first request already asks to hide done words.
  applyUserSettingsPatch({ learning: { hide_done: true } })
  const { book } = openBook()
  book.isDone = true
  // isDone stays true; the words come back because the next request no longer asks to hide them.
  await button('关闭「隐藏已做」').click()
  await expect.element(word(1)).toBeVisible()
  // The pressed button goes away with the empty list, so the focus has to be handed on.
  await expect.element(button('从这一页开始')).toHaveFocus()
})

function PageWithRecords({ recordId }: { readonly recordId: string }) {
  // Each press raises chosen_at by one, which makes a new intent even though the record id is the
  // same.
  const [recordIntent, setRecordIntent] = useState<RecordIntent>()
  return (
    <>
      <button
        type="button"
        onClick={() =>
          setRecordIntent((last) => ({
            id: recordId,
            intent: 'restart',
            chosen_at: (last?.chosen_at ?? 0) + 1,
          }))
        }
      >
        学习记录
      </button>
      <PracticePreview
        bookId={sampleBookId}
        mode="speed"
        side="study"
        onStart={onStart}
        recordIntent={recordIntent}
      />
    </>
  )
}

test('a session chosen among earlier ones on this very page opens the start dialog with its settings, each time', async () => {
  const words = [1, 2, 3].map((number) => samplePracticeWord(number))
  const record = sampleSessionRecord([sampleId(1)], {
    settings: { ...sampleSessionRecord([]).settings, scheme: 'weak-first', pass_method: 'browse' },
  })
  const server = practiceServer(words, { record })
  server.refusals.set('end record', () => success(record))
  vi.stubGlobal('desktop', practiceHost(server))
  drawPracticePage(<PageWithRecords recordId={record.id} />)
  await place('第 1 页，共 1 页')
  const dialog = page.getByRole('dialog')
  // The second round shows that the record's settings are applied anew, after the first one had
  // switched to another scheme before closing.
  for (const _time of ['once', 'again']) {
    await button('学习记录').click()
    await expect.element(dialog.getByRole('radio', { name: '集中弱项' })).toBeChecked()
    await expect.element(dialog.getByRole('combobox', { name: '过词方式' })).toHaveTextContent('纯背')
    await dialog.getByRole('radio', { name: '覆盖全书' }).click()
    await userEvent.keyboard('{Escape}')
    await expect.element(dialog).not.toBeInTheDocument()
  }
})
