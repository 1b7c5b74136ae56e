/*
 * Runs the wizard in a browser page against a fake host that keeps the settings it is sent, and
 * checks saving, focus, turning back, the unjudged list and failed reads. drawWizard builds host,
 * query client and page. A test steers it by replacing server.answer: null lets a request through,
 * a refusal makes it fail, and an open promise holds it back. The last test leaves the page aside
 * and drives useWizardFieldSaves with handmade preferences, so that two saves can end in reverse
 * order.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { MemoryStrength } from '@/shared/contracts/learning/review-settings'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { settingsSnapshot } from '@/ui/core/preferences/preferences-store'
import { drawHook, drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleArrangement } from '@/ui/session/endpoints/study.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import type { Preference } from '@/ui/session/review-settings/preference'
import { SmartReviewWizard } from './SmartReviewWizard'
import { useWizardFieldSaves } from './use-wizard-field-saves'

signInForEachTest()
beforeEach(() => page.viewport(1000, 700))

const bookId = '0a4f9c2e-6f0b-4c57-9d3a-1f2b3c4d5e6f'

/** Draws the wizard before a server that keeps the settings. `answer` speaks first. */
function drawWizard({
  unscheduledTotal = 0,
  answer = (): FakeAnswer | Promise<FakeAnswer | null> | null => null,
}) {
  const strength = { memory_strength: 'standard', chosen: false }
  const limits = sampleArrangement(bookId)
  const saved: string[] = []
  // An object, so that a test can swap answer after the host was built; the host looks it up at
  // each request.
  const server = { answer }
  const host = fakeHost(async ({ endpoint, method, body }) => {
    // Asked for reads and writes alike, and before anything is kept, so a refused change shows up
    // neither in saved nor in the settings.
    const refused = await server.answer()
    if (refused) return refused
    if (endpoint.includes('estimate')) return success({ estimates: { relaxed: 5, standard: 8, firm: 13 } })
    const kept = endpoint.includes('strength') ? strength : limits
    if (method === 'PUT') {
      // book_id names the book and is no change, so it is left out of the log, whose entries read
      // like 'daily_review_limit 300'.
      const { book_id, ...change } = JSON.parse(body ?? '{}')
      saved.push(...Object.entries(change).map(([name, value]) => `${name} ${value}`))
      Object.assign(kept, change)
    }
    return success(kept)
  })
  vi.stubGlobal('desktop', host)
  const onCompleted = vi.fn()
  // Without retries, a refused read shows its error at once.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  // Drawing again with another total is how a test empties the list while the wizard stands on it.
  const draw = (total: number) =>
    drawOnPage(
      <QueryClientProvider client={client}>
        <SmartReviewWizard bookId={bookId} unscheduledTotal={total} onCompleted={onCompleted} />
      </QueryClientProvider>,
    )
  draw(unscheduledTotal)
  return { server, saved, onCompleted, draw }
}

/**
 * Four steps is the length without the list of unjudged words; a total above 0 makes it five.
 */
const step = (number: number, total = 4) =>
  expect.element(page.getByRole('list', { name: `第 ${number} 步，共 ${total} 步` })).toBeVisible()
const next = () => page.getByRole('button', { name: '下一步' })
const strength = (name: RegExp) => page.getByRole('radio', { name })
const dailyLimit = () => page.getByRole('spinbutton', { name: '每日复习量' })
const notice = () => page.getByRole('alert')

it('goes on only with what the server has, and ends with both answers kept', async () => {
  const { server, saved, onCompleted } = drawWizard({})
  await expect.element(next()).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(strength(/标准.*8个/)).toBeChecked()

  server.answer = () => refusal(500)
  await strength(/牢固/).click()
  await expect.element(notice()).toHaveTextContent('没能保存这项设置。')
  await expect.element(next()).toBeDisabled()
  // The server still refuses, but it already holds this strength, so choosing it again clears the
  // failure without a save.
  await strength(/标准/).click()
  await expect.element(notice()).not.toBeInTheDocument()
  await expect.element(next()).toBeEnabled()
  await strength(/牢固/).click()
  server.answer = () => null
  // This button goes away as the save begins. The Enter further down works only if the focus has
  // moved on to the next button.
  await notice().getByRole('button', { name: '重试' }).click()
  await expect.element(next()).toBeEnabled()
  await userEvent.keyboard('{Enter}')

  // Going on straight from the field takes the number along.
  await dailyLimit().fill('500')
  // The click takes the focus from the field, which starts the save; the step changes only after
  // that has succeeded.
  await next().click()
  await step(4)
  // The refused attempt at firm is absent, so the one entry for it comes from the retry.
  expect(saved).toEqual(['memory_strength firm', 'daily_review_limit 300'])

  const enter = page.getByRole('button', { name: '进入智能复习' })
  await expect.element(enter).toBeDisabled()
  await page.getByRole('radio', { name: /照常再判一次/ }).click()
  // Choosing an answer stores nothing yet; that happens on finishing.
  expect(settingsSnapshot().learning.fsrs_skip_other_modes_today).toBeNull()
  await enter.click()
  await expect.poll(() => onCompleted.mock.calls.length).toBe(1)
  expect(settingsSnapshot().learning).toMatchObject({
    fsrs_skip_other_modes_today: false,
    smart_review_onboarding_completed: true,
  })
})

it('leaves the keyboard in a number that is being saved, and takes it back by Escape', async () => {
  const { server, saved } = drawWizard({ unscheduledTotal: 1 })
  await next().click()
  await next().click()
  await dailyLimit().click()
  const answer = later<FakeAnswer | null>()
  server.answer = () => answer.promise
  await userEvent.keyboard('{ArrowUp}')
  await expect.element(dailyLimit()).toHaveAttribute('readonly')
  answer.resolve(null)
  await expect.element(dailyLimit()).not.toHaveAttribute('readonly')
  await userEvent.keyboard('{ArrowUp}')
  // The second press counts only if the field kept the focus during the first save.
  await expect.poll(() => saved).toEqual(['daily_review_limit 70', 'daily_review_limit 80'])

  // The step before leads back to the number that could not be saved.
  server.answer = () => refusal(500)
  await dailyLimit().fill('90')
  // Escape moves the focus before it goes back, so the 90 is committed, and refused, although its
  // step is gone.
  await userEvent.keyboard('{Escape}')
  await step(2, 5)
  await userEvent.keyboard('{Enter}')
  // The failed entry is held by the wizard and not by the step, so the notice is there again when
  // the step returns.
  await expect.element(notice()).toBeVisible()
  await expect.element(next()).toBeDisabled()
  // Whoever turns back while "下一步" still waits for the server is not led on.
  const slowAnswer = later<FakeAnswer | null>()
  // The server last kept 80, so leaving the field with it drops the failed 90 without a request.
  await dailyLimit().fill('80')
  await userEvent.tab()
  await dailyLimit().fill('100')
  server.answer = () => slowAnswer.promise
  await next().click()
  await page.getByRole('button', { name: '上一步' }).click()
  await step(2, 5)
  slowAnswer.resolve(null)
  // Only once the slow save is through could a move that was still waiting take place, so the step
  // is checked again after it.
  await expect.poll(() => saved.at(-1)).toBe('daily_review_limit 100')
  await step(2, 5)
})

it('stays on the list of unjudged words, also when the last of them is judged', async () => {
  const { draw } = drawWizard({ unscheduledTotal: 1 })
  for (const number of [1, 2, 3]) {
    await step(number, 5)
    await next().click()
  }
  await page.getByRole('radio', { name: /跳过/ }).click()
  await next().click()
  await step(5, 5)
  // The frame ignores Escape on this step. Had it led back to step 4, drawing with 0 would leave
  // four steps and the next check would fail.
  await userEvent.keyboard('{Escape}')
  draw(0)
  await step(5, 5)
  await page.getByRole('button', { name: '上一步' }).click()
  // Away from the list and with no unjudged words left, the fifth step is gone.
  await step(4)
})

it('says which settings can’t be read, and reads them again', async () => {
  const { server } = drawWizard({ answer: () => refusal(500) })
  await next().click()
  await expect.element(notice()).toHaveTextContent('没能读取当前设置')
  await expect.element(next()).toBeDisabled()
  server.answer = () => null
  await page.getByRole('button', { name: '重试' }).click()
  await expect.element(strength(/标准/)).toBeChecked()
  await expect.element(next()).toHaveFocus()
  // The estimate needs the new words limit, whose read was refused as well, so one press must have
  // read both again.
  await expect.element(strength(/预计每天到期约\s*\d/).first()).toBeVisible()
})

it('counts only the last of several saves', async () => {
  const answers = [later<boolean>(), later<boolean>()]
  const preference = <Value,>(value: Value): Preference<Value> => ({
    value,
    ready: true,
    loading: false,
    error: null,
    retry: () => {},
    // Each call takes the next promise. A third would be rejected and so show up as a failed save.
    setValue: () => answers[asked++]?.promise ?? Promise.reject(new Error('Asked too often')),
  })
  let asked = 0
  const settings = {
    strength: preference<MemoryStrength>('standard'),
    daily: preference(60),
    newWords: preference(80),
  }
  const saves = drawHook(
    () => useWizardFieldSaves(settings),
    (content) => content,
  )
  saves().commit('daily', 100)
  saves().commit('daily', 120)
  // The second save ends first and fails. The late success of the first must change neither the
  // status nor the 120 on display.
  answers[1]?.resolve(false)
  await expect.poll(() => saves().status('daily')).toBe('failed')
  answers[0]?.resolve(true)
  await answers[0]?.promise
  expect([saves().status('daily'), saves().display('daily')]).toEqual(['failed', 120])
  // 60 is the stored value, so the failed 120 is dropped and nothing is sent: asked stays at 2.
  saves().commit('daily', 60)
  await expect.poll(() => saves().status('daily')).toBe('saved')
  expect(asked).toBe(2)
})
