/*
 * Drives a word table in a browser by key and mouse, and checks which words end up ticked, focused
 * and judged. Each test draws Preview, where usePreviewListJudgment supplies the rows and their
 * judgments, and PreviewListJudgmentFrame hands cursor, selection and follow requests on to
 * WordTable. What is sent reaches a fake host that writes it into `judged`; a click on a word is
 * written into `opened`. Both are emptied before each test, so a test can compare them whole.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { StrictMode, useState } from 'react'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ListJudgeRequest } from '@/shared/contracts/learning/judgment-lists'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleId } from '@/ui/session/endpoints/study.fixture'
import { playCurrentWordNow } from '@/ui/word/audio/play-current-word'
import { WordTable } from '@/ui/word/table/WordTable'
import type { JudgmentConfirmationNote } from './confirmation-note'
import { PreviewListJudgmentFrame } from './PreviewListJudgmentFrame'
import { usePreviewListJudgment } from './use-preview-list-judgment'

// A spy stands in for the sound, so the tests can ask which word was last read aloud.
vi.mock('@/ui/word/audio/play-current-word', () => ({ playCurrentWordNow: vi.fn() }))

/**
 * The id comes from the code of the first letter: 'able' gives sampleId(97) in every call, so a
 * list made later speaks of the same words. Two spellings with the same first letter would share
 * an id.
 */
const wordsNamed = (...spellings: readonly string[]) =>
  spellings.map((spelling) => ({ id: sampleId(spelling.charCodeAt(0)), spelling, word: spelling }))
const words = wordsNamed('able', 'bold', 'calm', 'dear')

/** What the server was asked to record. */
let judged: string[] = []
/**
 * Spellings of the words whose button in the table was pressed.
 */
let opened: string[] = []
beforeEach(async () => {
  judged = []
  opened = []
  // The pointer stays where the last test left it, and could hover over a row drawn there next.
  await moveMouseAway()
  // A new account for each test, so that judgments stored for one are not found by the next.
  switchStorageAccount(crypto.randomUUID())
  // Each request becomes one string, with its items joined by commas: 'bold fuzzy,calm fuzzy' is
  // one request for two words. A body that is no ListJudgeRequest makes parse throw.
  const host = fakeHost(async ({ body }) => {
    const { items } = ListJudgeRequest.parse(JSON.parse(body ?? ''))
    judged.push(items.map(({ word_id, judgment }) => `${spellingOf(word_id)} ${judgment}`).join())
    return success({ results: items.map(({ event_id }) => ({ event_id, status: 'applied' })) })
  })
  vi.stubGlobal('desktop', host)
})
afterEach(() => {
  // Toasts are held by sonner, not by the tree that raised them, and would still be there in the
  // next test.
  toast.dismiss()
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})
const spellingOf = (wordId: string) => words.find(({ id }) => id === wordId)?.spelling

interface PreviewProps {
  readonly listed?: typeof words
  readonly note?: JudgmentConfirmationNote | undefined
}

function Preview({ listed = words, note }: PreviewProps) {
  // Held in state so that the scope stays the same object from one render to the next.
  const [scope] = useState({ source: 'home_list', bookId: sampleId(900) } as const)
  // The table draws the rows that come back from here, not `listed`: they can still hold judged
  // words that a new list leaves out.
  const judgment = usePreviewListJudgment({ scope, rows: listed })
  return (
    <div style={{ height: 400, width: 700 }}>
      <PreviewListJudgmentFrame bookId={scope.bookId} rows={judgment.rows} judgment={judgment} note={note}>
        {({ activeWordId, selection, followRequest, onFollowSettled, onPhoneticClick }) => (
          <WordTable
            rows={judgment.rows}
            fillHeight
            bodyHeightClassName="h-32"
            wordColumnWidth={110}
            phoneticColumnWidth={100}
            selection={selection}
            getRowState={({ id }) => ({ active: id === activeWordId })}
            infoColumns={[
              {
                id: 'latest',
                header: '判断',
                widthPx: 90,
                // The bare judgment, such as 'fuzzy', so that the text of a row tells how it was
                // judged.
                render: ({ id }) => judgment.latestByWordId.get(id) ?? '',
              },
            ]}
            onPhoneticClick={({ id }) => onPhoneticClick(id)}
            onWordClick={({ spelling }) => opened.push(spelling)}
            followItemIndex={judgment.rows.findIndex(({ id }) => id === followRequest?.wordId)}
            followRequestKey={followRequest?.key ?? 0}
            onFollowItemSettled={onFollowSettled}
          />
        )}
      </PreviewListJudgmentFrame>
    </div>
  )
}

const client = new QueryClient()
/**
 * Drawn again within a test, it changes the props of what is on the page: the tests go on with the
 * cursor and the ticks they had.
 */
function draw(props: PreviewProps = {}): void {
  drawOnPage(
    <StrictMode>
      <QueryClientProvider client={client}>
        <Preview {...props} />
      </QueryClientProvider>
    </StrictMode>,
  )
}

const row = (spelling: string) => page.getByRole('row', { name: spelling })
/**
 * In the order of the page, not in the order of ticking.
 */
const selected = () =>
  [...document.querySelectorAll('[role=row][aria-selected=true]')].map(
    (element) => spellingOf(element.getAttribute('data-row-id') ?? '') ?? '',
  )
const shownRows = () =>
  [...document.querySelectorAll('[role=row][data-row-id]')].map((element) => element.textContent)

it('ticks and judges by key alone, asks for more than one word, and leaves judged words in place', async () => {
  draw()
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(row('able')).toHaveFocus()
  // From 'able' the first step goes to 'bold'; the one with Shift goes on to 'calm' and ticks both
  // ends.
  await userEvent.keyboard('{ArrowDown}{Shift>}{ArrowDown}{/Shift}')
  await expect.element(row('calm')).toHaveFocus()
  expect(selected()).toEqual(['bold', 'calm'])

  await userEvent.keyboard('2')
  await expect.element(page.getByText('2 个词将记为模糊')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '记为模糊' })).toHaveFocus()
  // The confirming button has the focus, yet Space does not press it: it reads the word at the
  // cursor, and nothing is sent.
  await userEvent.keyboard(' ')
  expect(vi.mocked(playCurrentWordNow).mock.lastCall?.[0].spelling).toBe('calm')
  expect(judged).toEqual([])
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => judged).toEqual(['bold fuzzy,calm fuzzy'])
  await expect.element(page.getByText('2 个词已记为模糊')).toBeInTheDocument()
  expect(selected()).toEqual([])
  await expect.element(row('calm')).toHaveFocus()

  // The new list lacks 'bold' and 'calm', but both were judged here, so they keep their places
  // between 'able' and 'dear'.
  draw({ listed: wordsNamed('able', 'dear') })
  await expect.poll(() => shownRows().join()).toMatch(/able.*bold.*fuzzy.*calm.*fuzzy.*dear/)
  // Up from 'calm' to 'bold', tick it, judge it. A single word is sent without a question, as the
  // second request.
  await userEvent.keyboard('{ArrowUp}{Enter}1')
  await expect.poll(() => judged[1]).toBe('bold recognized')
})

it('leaves Enter to the word in a row, which opens it', async () => {
  draw()
  // From the row, the first Tab reaches the checkbox and the second the word, where Enter opens
  // instead of ticking.
  await userEvent.keyboard('{ArrowDown}{Tab}{Tab}{Enter}')
  expect([opened, selected()]).toEqual([['able'], []])
  // One step back is the checkbox, where Enter ticks.
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}{Enter}')
  expect([opened, selected()]).toEqual([['able'], ['able']])
  // The other rows are for the arrow keys.
  await userEvent.keyboard('{Tab}{Tab}')
  // Without `exact`, the name would also match a longer one that contains it, such as '不认识'.
  await expect.element(page.getByRole('button', { name: '认识', exact: true })).toHaveFocus()
})

it('asks for nothing but reading the note first, once', async () => {
  const onSeen = vi.fn()
  const note = { status: 'ready', items: ['词表里的判断会保存。'], seen: false, onSeen } as const
  draw({ note: { status: 'pending' } })
  // While the note is pending, Enter still ticks 'able', but the key 1 sends nothing.
  await userEvent.keyboard('{ArrowDown}{Enter}1')
  const recognize = page.getByRole('button', { name: '认识', exact: true })
  await expect.element(recognize).toBeDisabled()

  const retry = vi.fn()
  draw({ note: { status: 'failed', retry, retrying: false } })
  await userEvent.click(page.getByRole('button', { name: '重试' }))
  expect(retry).toHaveBeenCalledOnce()
  expect(judged).toEqual([])

  draw({ note })
  // With the note there but unseen, the press shows the note instead of judging.
  await userEvent.click(recognize)
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('词表里的判断会保存。')
  await expect.element(page.getByRole('button', { name: '取消' })).toHaveFocus()
  // Closing the note counts as having seen it. It sends nothing, keeps the tick and gives the
  // focus back to the row.
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument()
  expect(onSeen).toHaveBeenCalledOnce()
  await expect.element(row('able')).toHaveFocus()
  expect(selected()).toEqual(['able'])
  // Once the note is seen, the same key judges at once; the single entry in `judged` also shows
  // that none of the earlier tries was sent.
  draw({ note: { ...note, seen: true } })
  await userEvent.keyboard('1')
  await expect.poll(() => judged).toEqual(['able recognized'])
})

it('ticks the word at the cursor although the focus has yet to follow it through the scrolling list', async () => {
  draw()
  await expect.element(row('able')).toBeVisible()
  // Four steps lead to 'dear', and Enter follows without waiting for the focus. It has to tick the
  // word at the cursor, not the row that happens to hold the focus by then.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{ArrowDown}{ArrowDown}{Enter}')
  await expect.element(row('dear')).toHaveFocus()
  expect(selected()).toEqual(['dear'])
})

it('begins with what is in sight, and reads with Space without ticking', async () => {
  draw()
  await expect.element(row('able')).toBeVisible()
  const viewport = document.querySelector('[data-scroll-view-viewport]')
  // Scrolls 'able' out of sight while 'bold' can still be seen, so the first step begins at 'bold'
  // and not at the top of the list.
  viewport?.scrollTo(0, 60)
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(row('bold')).toHaveFocus()
  const tick = row('bold').getByRole('checkbox').element()
  // Space on a focused checkbox would normally tick it; here it must only read the word.
  if (tick instanceof HTMLElement) tick.focus()
  await userEvent.keyboard(' ')
  expect(vi.mocked(playCurrentWordNow).mock.lastCall?.[0].spelling).toBe('bold')
  expect(selected()).toEqual([])
})

it('leaves the focus to a learner who goes elsewhere while the question closes', async () => {
  draw()
  // Control and A tick all four words, and 3 asks whether to judge them as unknown.
  await userEvent.keyboard('{ArrowDown}{Control>}a{/Control}3')
  await expect.element(page.getByText('4 个词将记为不认识')).toBeVisible()
  const checkbox = row('dear').getByRole('checkbox')
  // The click outside closes the question. The focus must stay on this checkbox and not go back to
  // the row at the cursor, which is 'able'.
  await userEvent.click(checkbox)
  await expect.element(page.getByText('4 个词将记为不认识')).not.toBeInTheDocument()
  await expect.element(checkbox).toHaveFocus()
  expect(judged).toEqual([])
})
