/*
 * Runs the practice screen in a real browser against a faked server and checks what the learner
 * sees, where the focus is and what the server was sent. The first test goes through typing,
 * rating, correcting, going back and signing out by keyboard. The others are about words that must
 * be heard: speech is replaced or taken away, so each test decides whether a sound starts. The
 * helpers look at the word in front, since two can be on the page during a fade.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { StrictMode } from 'react'
import { expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { logout } from '@/ui/core/auth/logout'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { samplePracticeWord } from '@/ui/session/endpoints/study.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import type { ShownSpellingForm } from '@/ui/session/plans/use-session-preview-config'
import { practiceServer, sampleBookId } from '@/ui/session/practice-run/practice.fixture'
import { usePracticeSession } from '@/ui/session/practice-run/use-practice-session'
import { MissingCue } from './MissingCue'
import { PracticeSpellingSessionView } from './PracticeSpellingSessionView'

signInForEachTest()

type Server = ReturnType<typeof practiceServer>

function Practice({ form }: { readonly form: ShownSpellingForm }) {
  const session = usePracticeSession({ bookId: sampleBookId, mode: 'speed', onReturnToPreview() {} })
  return <PracticeSpellingSessionView page={session} form={form} />
}

function practise(server: Server, form: ShownSpellingForm): void {
  // Has to be in place before the page is drawn, as the session is opened from there.
  vi.stubGlobal('desktop', server.host)
  const router = createRouter({
    routeTree: createRootRoute({ component: () => <Practice form={form} /> }),
    history: createMemoryHistory({ initialEntries: ['/'] }),
  })
  // Without retries a failed request shows at once, and 'always' keeps queries running whatever
  // the browser says of the network.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  drawOnPage(
    <StrictMode>
      <QueryClientProvider client={client}>
        <div className="h-dvh bg-background p-2">
          <RouterProvider router={router} />
        </div>
        <Toaster />
      </QueryClientProvider>
    </StrictMode>,
  )
}

/** Of the word in front; the one before fades out beside it. */
const stage = () => document.querySelector<HTMLElement>('[data-slot="spelling-stage"]:not([inert] *)')
const status = () => stage()?.querySelector('[data-slot="spelling-status"]')?.textContent
const spelled = () => stage()?.querySelector('h1')?.textContent
/**
 * Drops the other steps, so the count of judgments doesn't depend on what else the server was
 * asked.
 */
const judged = ({ steps }: Server) => steps.filter((step) => step.startsWith('judge'))

/** Faster than `userEvent`, which talks to the browser first. */
const pressKey = (key: string) =>
  document.activeElement?.dispatchEvent(
    new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }),
  )

it('goes from word to word and back by keyboard only', async () => {
  await page.viewport(1280, 832)
  // A pointer left over the page could hover something and disturb a test by keyboard.
  await moveMouseAway()
  const server = practiceServer([1, 2].map((number) => samplePracticeWord(number)))
  practise(server, 'trace')
  await expect.poll(() => stage()?.dataset.phase).toBe('typing')
  // The letters are enough to finish 'word1'; its digit isn't typed. Enter can't go on yet,
  // because a rating is still due.
  await userEvent.keyboard('word{Enter}')
  expect(status()).toBe('先按 1/2/3 记录这个词的判断')
  // 1 rates the word as recognized, r opens the rating again and 2 makes it fuzzy. Hence two
  // judgments for one word.
  await userEvent.keyboard('1r2')
  expect([spelled(), status()]).toEqual(['word1', '已改为模糊'])
  await userEvent.keyboard('{Enter}')
  // Looks every millisecond, since the next key has to fall within the short fade.
  await expect.poll(() => stage()?.dataset.phase, { interval: 1 }).toBe('typing')
  // Back at once, while the word still fades out.
  pressKey('ArrowLeft')
  // Checked without waiting: both judgments had reached the server before the second word came up.
  expect(judged(server)).toEqual([
    'judge word1 recognized on study',
    'judge word1 fuzzy on study as a correction',
  ])
  await expect.poll(() => [spelled(), status()]).toEqual(['word1', '已改为模糊'])
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => stage()?.dataset.phase).toBe('typing')
  // Still two: going on again from a saved word sends nothing new.
  expect(judged(server)).toHaveLength(2)

  // A rated word is not lost when the learner signs out before the next one, and no session stays open.
  await userEvent.keyboard('word1')
  // Here the 1 is a rating again, and no Enter follows, so word2 is still in front and signing out
  // has to save it.
  await logout({ queryClient: new QueryClient(), navigateToLogin() {} })
  expect(server.steps).toEqual(
    expect.arrayContaining([
      'judge word2 recognized on study',
      'end after 2 words',
      'end record by exit at 2',
    ]),
  )
  // Signing out in the middle of a word must not leave a message about a failed save.
  expect(document.querySelector('[data-sonner-toast][data-type="error"]')).toBeNull()
})

it('lets a dictated word be typed once it was heard', async () => {
  await moveMouseAway()
  // Just the timeouts are faked, and they go on with real time, so polling works while the test
  // can still jump ahead.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  // Collects what would be spoken. Nothing starts by itself, so the sound stays pending until the
  // test calls `onstart`.
  const spoken: SpeechSynthesisUtterance[] = []
  vi.stubGlobal('speechSynthesis', {
    speak: (utterance: SpeechSynthesisUtterance) => spoken.push(utterance),
    cancel() {},
  })
  practise(practiceServer([samplePracticeWord(1)]), 'dictation')
  await expect.poll(() => spoken.map(({ text }) => text)).toEqual(['word1'])
  await expect.element(page.getByText('正在加载发音…', { exact: true }).first()).toBeInTheDocument()
  // Enough for the wait to count as late. The notice appears, but the word can't be typed yet.
  await vi.advanceTimersByTimeAsync(4000)
  await expect.element(page.getByText('发音还没开始', { exact: true })).toBeVisible()
  expect(stage()).toBeNull()

  // Space asks for the sound again, which makes a second utterance.
  await userEvent.keyboard(' ')
  await expect.poll(() => spoken.length).toBe(2)
  // Only the start is reported, not the end: hearing the word begin is enough to open the typing.
  spoken[1]?.onstart?.(new SpeechSynthesisEvent('start', { utterance: spoken[1] }))
  await expect.poll(() => stage()?.dataset.phase).toBe('typing')
  await userEvent.keyboard('word')
  expect(stage()?.dataset.phase).toBe('judging')
})

it('offers another form where a dictated word can’t be heard at all', async () => {
  // With no system voice and no sound of its own, the word fails instead of waiting.
  vi.stubGlobal('speechSynthesis', undefined)
  practise(practiceServer([samplePracticeWord(1)]), 'dictation')
  await expect.element(page.getByText('发音加载失败')).toBeVisible()
  // The focus goes to the retry button, so the learner can go on by keyboard.
  await expect.element(page.getByRole('button', { name: '重新获取发音' })).toHaveFocus()
  await expect.element(page.getByRole('button', { name: '切换形态' })).toBeVisible()
})

it('does not take the focus from a dialog over a word that can’t be heard', async () => {
  drawOnPage(
    <>
      <div role="dialog">
        <button type="button" ref={(button) => button?.focus()}>
          重新连接
        </button>
      </div>
      <MissingCue cue="sound" onRetry={() => {}} onChangeForm={() => {}} />
    </>,
  )
  // Waits until the button is there; before that, the check of the focus would prove nothing.
  await expect.element(page.getByRole('button', { name: '重新获取发音' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: '重新连接' })).toHaveFocus()
})
