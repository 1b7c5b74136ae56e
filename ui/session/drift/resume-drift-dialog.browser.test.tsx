/*
 * Draws the prompt with a hand-made state in place of the real question, and collects what its
 * buttons and keys call in one shared list. Since those callbacks only record, the dialog stays in
 * the status it was given, and one test can press several buttons in turn. To move to another
 * status a test draws the prompt again.
 */
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleChangedWord } from '@/ui/session/endpoints/study.fixture'
import { drawWordLists } from '@/ui/session/facts/word-list.fixture'
import { ResumeDriftPrompt } from './ResumeDriftPrompt'
import type { ResumeDriftAnswer } from './resume-drift'
import type { ResumeDriftPromptState } from './use-resume-drift-prompt'

/**
 * The total includes one word to restore; the others are skipped, with reasons that alternate from
 * "known". 9 words give 4 known, 4 seen and 1 to restore.
 */
const driftOf = (words: number): ResumeDrift => ({
  target_id: `t${words}`,
  skip: Array.from({ length: words - 1 }, (_, index) =>
    sampleChangedWord(index, { reason: index % 2 === 0 ? 'known' : 'seen' }),
  ),
  restore: [sampleChangedWord(99)],
})

let done: unknown[]

function ask(drift: ResumeDrift, state: Partial<ResumeDriftPromptState> = {}) {
  const prompt: ResumeDriftPromptState = {
    drift,
    status: 'asking',
    sentSelection: null,
    answer: (answer: ResumeDriftAnswer) => done.push(answer),
    retry: () => done.push('retry'),
    cancel: () => done.push('cancel'),
    ...state,
  }
  // 50 words remain, far more than these tests skip, so the button offers to go on and not to end
  // the attempt.
  drawWordLists(
    <ResumeDriftPrompt
      prompt={prompt}
      host="attempt"
      remainingWords={50}
      walkedNone={false}
      onCancel={() => done.push('back')}
    />,
  )
}

const dialog = () => page.getByRole('alertdialog')
const button = (name: string) => dialog().getByRole('button', { name, exact: true })
const words = () => dialog().getByTestId('skipped-word').elements().length

beforeEach(async () => {
  done = []
  await page.viewport(1024, 680)
  await moveMouseAway()
})

test('what is ticked is answered, and nothing ticked goes on as before', async () => {
  // The key press comes before the dialog is drawn, so the keyboard is the latest input when the
  // focus is checked.
  await userEvent.keyboard('{Shift}')
  ask(driftOf(8))
  await expect.element(button('跳过 7 个、加回 1 个，接着学')).toHaveFocus()
  await expect.poll(words).toBe(8)
  await userEvent.click(dialog().getByRole('checkbox', { name: '加回这 1 个词' }))
  await userEvent.click(button('跳过 7 个，接着学'))
  await userEvent.click(dialog().getByRole('checkbox', { name: '跳过这 7 个词' }))
  await userEvent.click(button('照常接着学'))
  expect(done).toEqual([
    { skip: true, restore: false },
    { skip: false, restore: false },
  ])
  // Escape reports to the prompt first and to the host of the dialog second. The two answers
  // before it are cut off by the slice.
  await userEvent.keyboard('{Escape}')
  expect(done.slice(2)).toEqual(['cancel', 'back'])
})

test('of many words one group is open at a time', async () => {
  ask(driftOf(9))
  // With 8 words all of them were listed at once; with 9 the groups start closed.
  expect(words()).toBe(0)
  await userEvent.click(button('打过标记 4'))
  await expect.poll(words).toBe(4)
  // The count falls from 4 to 1 and not up to 5, which shows that opening this group closed the
  // other.
  await userEvent.click(button('不再是「认识」 1'))
  await expect.poll(words).toBe(1)
})

test('an answer on its way stays as it is, and is offered again when it did not arrive', async () => {
  const sent = { sentSelection: { skip: true, restore: false } }
  ask(driftOf(8), { ...sent, status: 'sending' })
  await expect.element(dialog().getByRole('checkbox', { name: '加回这 1 个词' })).not.toBeChecked()
  await expect.element(button('照常接着学')).toBeDisabled()
  // Escape while sending must do nothing: the final list holds the retry alone, without a cancel
  // or a way back.
  await userEvent.keyboard('{Escape}')
  ask(driftOf(8), { ...sent, status: 'failed' })
  await expect.element(dialog()).toHaveTextContent('这次确认没有送达，再按一次会按同样的勾选提交。')
  await userEvent.click(button('跳过 7 个，接着学'))
  expect(done).toEqual(['retry'])
})
