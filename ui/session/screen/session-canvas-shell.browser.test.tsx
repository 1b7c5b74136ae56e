/*
 * Drives SessionCanvasShell in a browser by key and click, and reads the outcome from focus, roles
 * and the live line. Session plays the page around it: it holds the place, the accepted judgments
 * and the submission under way. A judgment is written to sent and stays pending until the test
 * calls answer, so a test can act in between. Timeouts are faked, so confirmations and emphasis
 * last until letItPass moves the clock on.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import { wordDetailError } from '@/ui/word/content/assemble-word-detail'
import { MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'
import { getConcealedNoteWordId } from '@/ui/word/notes/concealed-word'
import { respectWord } from '@/ui/word/sentences/sentences.fixture'
import { SessionCanvasShell, type SessionCanvasShellProps } from './SessionCanvasShell'
import type { JudgmentCenter } from './session-center'
import { wordDetailLoadState } from './word-detail-load-state'

// Has to replace the hook for the whole module: the shell then gets null as its autoplay slot.
vi.mock('@/ui/word/playback/use-autoplay-slot', () => ({ useAutoplaySlot: () => null }))

const popover = createPopoverHandle()
const closedPopovers = { getHandle: () => popover, openFromTrigger: () => false }
/**
 * All three share one word's content; the id equals the spelling, which keeps the entries in sent
 * and the ids of notes readable.
 */
const words = ['respect', 'abandon', 'mercury'].map((spelling) => ({
  ...respectWord,
  id: spelling,
  spelling,
}))
const nothing = () => {}

function draw(content: ReactNode) {
  // Queries are disabled by default, so that what is drawn doesn't go and fetch by itself.
  const client = new QueryClient({ defaultOptions: { queries: { enabled: false } } })
  drawOnPage(
    <QueryClientProvider client={client}>
      <MarkupPopoverControllerContext value={closedPopovers}>
        <div style={{ height: 600 }}>{content}</div>
      </MarkupPopoverControllerContext>
    </QueryClientProvider>,
  )
}

/** What a page tells of each judgment: it is sent, and the server answers when the test says so. */
let answer: (outcome: 'accepted' | 'rejected') => void
/**
 * In order: judgments as "respect recognized", "end" for going on past the last word, "exit" for
 * leaving. Emptied before each test.
 */
let sent: string[]

/**
 * The given props are spread last, so a test can replace the word, the center or whether details
 * are revealed.
 */
function Session(shell: Partial<SessionCanvasShellProps>) {
  const [index, setIndex] = useState(0)
  const [given, setGiven] = useState<Readonly<Record<string, Judgment>>>({})
  const [submission, setSubmission] = useState<JudgmentCenter['submission']>(null)
  const word = words[index] ?? respectWord
  const judgment = given[word.id] ?? null
  const isJudging = submission?.outcome === 'pending'

  // Whether the word is judged comes from the accepted judgments alone. A pending one therefore
  // leaves canGoNext false, which is what makes an early press possible.
  const center: JudgmentCenter = {
    kind: 'judgment',
    bookId: 'b',
    hasJudged: judgment !== null,
    currentJudgment: judgment,
    isJudging,
    judgmentReceiptPending: isJudging,
    submission,
    onJudge(value) {
      const id = `${word.id} ${value}`
      sent.push(id)
      setSubmission({ id, outcome: 'pending' })
      // Belongs to the judgment just sent and is replaced by the next one. It closes over the word
      // and the judgments of that render; a rejection leaves these judgments untouched.
      answer = (outcome) => {
        setSubmission({ id, outcome })
        if (outcome === 'accepted') setGiven({ ...given, [word.id]: value })
      }
    },
    onPrev: () => setIndex(index - 1),
    onNext: () => (index < 2 ? setIndex(index + 1) : sent.push('end')),
    canGoBack: index > 0,
    canGoNext: judgment !== null,
    isLastWord: index === 2,
    currentIndex: index,
    totalWords: 3,
    interrupt: { kind: 'exit', onTrigger: () => sent.push('exit') },
  }
  return (
    <SessionCanvasShell
      word={word}
      swapKey={word.id}
      detailsRevealed={judgment !== null}
      mode="study"
      markEntry="book_session"
      topBar={null}
      center={center}
      {...shell}
    />
  )
}

const group = () => page.getByRole('group', { name: '当前单词' })
/**
 * Finds the line by the two aria attributes that WordStatus sets together.
 */
const status = () => document.querySelector('[aria-live=polite][aria-atomic]')?.textContent
const button = (name: string) => page.getByRole('button', { name, exact: true })
const isConfirmed = (name: string) => expect.element(button(name)).toHaveAttribute('data-judgment-confirmed')
const isThere = (name: string) => expect.element(button(name)).toBeVisible()

/** Lets a confirmation or an emphasis run out, and no sooner. */
const letItPass = () => vi.advanceTimersByTime(1000)

beforeEach(async () => {
  // Only these two are faked; other clocks and animation frames run on as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  sent = []
  await page.viewport(1280, 720)
  // A pointer left over an element by an earlier test could otherwise hover something here.
  await moveMouseAway()
})

afterEach(() => vi.useRealTimers())

it('confirms a judgment at once, and goes on early for the judgment that the press was meant for', async () => {
  draw(<Session />)
  await expect.element(group()).toHaveFocus()
  // The live line is not read out when it comes with its text; what it says later would be heard twice.
  await expect.element(group()).toHaveAccessibleDescription('当前单词：respect')
  await userEvent.keyboard('1')
  await isConfirmed('认识')
  letItPass()
  // The server has still to answer.
  await expect.element(button('下一个')).toBeDisabled()
  expect(button('模糊').elements()).toHaveLength(0)
  // Remembered for "respect recognized". The rejection makes it lapse, so the word stays and the
  // grades come back.
  await userEvent.keyboard('{Enter}')
  answer('rejected')
  await isThere('模糊')
  // Without an accepted judgment wordStatusText gives null, and only the spelling is left.
  expect(status()).toBe('当前单词：respect')

  await userEvent.keyboard('2')
  await isConfirmed('模糊')
  letItPass()
  await expect.element(button('下一个')).toBeDisabled()
  // A new press for a new submission, "respect fuzzy": once that is accepted and the next button
  // is ready, the session goes on with no further key.
  await userEvent.keyboard('{Enter}')
  answer('accepted')
  await expect.poll(status).toBe('当前单词：abandon')
  expect(sent).toEqual(['respect recognized', 'respect fuzzy'])

  await userEvent.keyboard('{ArrowLeft}')
  await expect.poll(status).toBe('当前单词：respect；已记为模糊 · 第 1 / 3 个；已展开详情')
  // The line has changed since it arrived, so useStatusOnArrival no longer lets the group describe
  // itself by it.
  await expect.element(group()).not.toHaveAccessibleDescription()
})

it('judges a word anew, and only leaves it at that when the judgment stays the same', async () => {
  draw(<Session />)
  await userEvent.keyboard('1')
  answer('accepted')
  letItPass()
  await isThere('重新判断')
  expect(status()).toBe('当前单词：respect；已记为认识 · 第 1 / 3 个；已展开详情')
  await userEvent.keyboard('r')
  await expect.element(button('认识')).toHaveAttribute('aria-pressed', 'true')
  expect(status()).toBe('当前单词：respect；重新判断，目前为认识')
  await userEvent.keyboard('1')
  await isThere('下一个')
  // Choosing the grade that the word already has closes the choice and sends nothing.
  expect(sent).toEqual(['respect recognized'])
  await userEvent.keyboard('r')
  await isThere('不认识')
  await userEvent.keyboard('3')
  await isConfirmed('不认识')
  expect(sent).toEqual(['respect recognized', 'respect unknown'])
  // Until the server answers, the line still names the grade that is in force.
  expect(status()).toBe('当前单词：respect；重新判断，目前为认识')
  answer('rejected')
  letItPass()
  await isThere('下一个')
  // With no label of a grade just given, wordStatusText falls back to 已判断 and names none.
  expect(status()).toBe('当前单词：respect；已判断 · 第 1 / 3 个；已展开详情')
})

/**
 * One word at index 0: the first is the last as well, so going on meets the end at once.
 */
const browse = (onComplete: () => void): SessionCanvasShellProps['center'] => ({
  kind: 'browse',
  bookId: 'b',
  currentIndex: 0,
  sessionQueue: createSessionQueue(1),
  isEnding: false,
  onPrev: nothing,
  onNext: nothing,
  onExit: nothing,
  onComplete,
})

it('speaks to a reader of a connection that stays away, and of no judgments', async () => {
  const offline = { isOffline: true, onReconnect: async () => {}, pausedLabel: '学习' }
  draw(<Session detailsRevealed center={browse(nothing)} offline={offline} />)
  letItPass()
  // One second offline brings no dialog yet; the text is expected only after another.
  expect(page.getByRole('alertdialog').elements()).toEqual([])
  letItPass()
  await expect.element(page.getByText('学习需要联网加载，恢复网络后可以继续。')).toBeVisible()
})

it('shows on the last word how to finish before it does so', async () => {
  const onComplete = vi.fn()
  draw(<Session detailsRevealed center={browse(onComplete)} />)
  // Paging on gives the hint and the emphasis, but doesn't complete.
  await userEvent.keyboard('{ArrowRight}')
  await expect.element(page.getByText('已是最后一个词')).toBeVisible()
  await expect.element(button('完成')).toHaveAttribute('data-complete-nudge')
  letItPass()
  await expect.element(button('完成')).not.toHaveAttribute('data-complete-nudge')
  expect(onComplete).not.toHaveBeenCalled()
  // Enter does complete, in contrast to the arrow key above.
  await userEvent.keyboard('{Enter}')
  expect(onComplete).toHaveBeenCalledOnce()
})

it('hears no key without a connection, and each of them after it', async () => {
  const screen = (isOffline: boolean, isSearching = false) =>
    draw(
      <>
        {isSearching && <input aria-label="搜索" />}
        <Session offline={{ isOffline, onReconnect: async () => {}, pausedLabel: '学习' }} />
      </>,
    )
  // The field holds the focus first and is then removed as the connection goes, so the session has
  // to win the focus back later.
  screen(false, true)
  page.getByLabelText('搜索').element().focus()
  screen(true)
  await userEvent.keyboard('1{Escape}')
  // Neither the grade nor the exit came through, and neither is made up for after reconnecting:
  // only the second Escape shows up below.
  expect(sent).toEqual([])
  screen(false)
  await expect.element(group()).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  expect(sent).toEqual(['exit'])
})

it('keeps the note of the next word hidden when the card before it opens late', async () => {
  const screen = (isOpen: boolean) =>
    draw(
      <>
        <Session detailsRevealed={isOpen} centerDetailSupplement="补充" />
        <Session word={words[1] ?? respectWord} />
      </>,
    )
  // Both cards start closed. Their effects run in order, so the id of the hidden note is first
  // "respect" and then "abandon".
  screen(false)
  screen(true)
  await expect.element(page.getByText('补充')).toBeVisible()
  // On opening, the card of "respect" clears the id only if it is its own. It finds "abandon" and
  // leaves it there.
  expect(getConcealedNoteWordId()).toBe('abandon')
})

it('goes on by key after a click on the word itself', async () => {
  draw(<Session />)
  await userEvent.keyboard('1')
  answer('accepted')
  letItPass()
  await expect.element(button('下一个')).toBeEnabled()
  // The click may move the focus off the group; Enter must go on all the same.
  await userEvent.click(page.getByRole('heading', { name: 'respect' }))
  await userEvent.keyboard('{Enter}')
  await expect.poll(status).toBe('当前单词：abandon')
})

it('says of a word whose texts are withheld until when they are', async () => {
  const quota = { category: 'full_word', scope: 'category', window: '24h', policy_version: 1 } as const
  const word = { ...respectWord, content_deferral: { ...quota, resume_at: '2026-03-02T02:00:00Z' } }
  // The word has arrived, yet wordDetailError makes an error of its deferral, which is passed on
  // as the state of the content.
  const content = wordDetailLoadState({
    arrived: word,
    error: wordDetailError(word, null),
    basic: { retry: nothing },
  })
  draw(<Session word={word} detailsRevealed content={content} />)
  await expect.element(page.getByText('新增内容暂限')).toBeVisible()
  // The notice takes the place of the plain failure message and is not shown beside it.
  await expect.element(page.getByText('单词详情加载失败')).not.toBeInTheDocument()
})

it('takes the focus into a wing, and back to the word with the next one', async () => {
  draw(<Session />)
  await userEvent.keyboard('1')
  answer('accepted')
  letItPass()
  await expect.element(page.getByRole('complementary', { name: '长难句面板' })).toBeVisible()
  // While the wing comes in, it takes no focus.
  const pressed = async () => {
    await userEvent.keyboard('e')
    return document.activeElement?.closest('[data-wing=right]')
  }
  // Each poll presses the key again, since a press during the entrance has no effect. It ends when
  // the focused element lies inside the right wing.
  await expect.poll(pressed).not.toBeNull()
  await userEvent.keyboard('{Enter}')
  await expect.element(group()).toHaveFocus()
})

it('leaves the focus where the learner has it', async () => {
  draw(<input aria-label="搜索" />)
  page.getByLabelText('搜索').element().focus()
  // The field stays the first child, so it remains the same element and can keep its focus while
  // the session arrives.
  draw(
    <>
      <input aria-label="搜索" />
      <Session />
    </>,
  )
  await expect.element(group()).toBeVisible()
  await expect.element(page.getByLabelText('搜索')).toHaveFocus()
})

it('leaves the focus in what was opened while a judgment was on its way', async () => {
  draw(<Session />)
  await expect.element(group()).toHaveFocus()
  await userEvent.keyboard('1')
  // Session stays first here too and keeps its state, so the answer to the judgment sent before
  // still reaches it.
  draw(
    <>
      <Session />
      <div role="dialog">
        <input aria-label="搜索" />
      </div>
    </>,
  )
  page.getByLabelText('搜索').element().focus()
  answer('accepted')
  await expect.poll(status).toContain('已记为认识')
  await expect.element(page.getByLabelText('搜索')).toHaveFocus()
})

it('takes the focus from the page around it, which has it after a step in the history', async () => {
  // Unlike a search field, main surrounds the session and is focusable only by script or click;
  // focus there does not count as the learner's own choice.
  draw(<main tabIndex={-1} />)
  page.getByRole('main').element().focus()
  draw(
    <main tabIndex={-1}>
      <Session />
    </main>,
  )
  await expect.element(group()).toHaveFocus()
})
