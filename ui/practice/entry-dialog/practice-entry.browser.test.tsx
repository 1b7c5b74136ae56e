/*
 * Drives the entry dialog in a real browser page against a fake host, from the first focus to the
 * call of onStart. The three tests cover the daily target while it is being saved, the notice
 * about new words in the book, and the question about words that changed since a record was made.
 * Each test installs its host before it draws, since the dialog starts asking as soon as it is on
 * the page.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type FakeAnswer, later, success } from '@/ui/core/api/host.fixture'
import { resumeDriftAnswerKey, takeResumeDriftAnswer } from '@/ui/session/drift/answer-memo'
import {
  sampleChangedWord,
  sampleId,
  samplePracticeWord,
  sampleSessionRecord,
} from '@/ui/session/endpoints/study.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { practiceServer, sampleBookId } from '@/ui/session/practice-run/practice.fixture'
import { PracticeModeEntryDialog } from './PracticeModeEntryDialog'
import type { PagedPractice } from './paged-practice'
import { drawPracticePage, practiceHost } from './practice-page.fixture'

const onStart = vi.fn()

signInForEachTest()
beforeEach(async () => {
  // The mock is shared by the tests of this file, and they compare its full list of calls, so
  // calls from an earlier test must be gone.
  onStart.mockClear()
  await page.viewport(1024, 680)
})

const pool = [1, 2, 3].map((number) => samplePracticeWord(number))

/**
 * Holds the open state that a real page would hold. Closed means that the mode is null, and
 * opening again hands the same mode back, which the way back from the drift question needs.
 */
function EntryPage({ mode }: { readonly mode: PagedPractice }) {
  const [open, setOpen] = useState(true)
  return (
    <PracticeModeEntryDialog
      mode={open ? mode : null}
      bookId={sampleBookId}
      side="study"
      onOpenChange={setOpen}
      onStart={onStart}
    />
  )
}

const dialog = page.getByRole('dialog')
const startButton = dialog.getByRole('button', { name: '开始学习' })

test('the daily target says why it goes no further, and no session begins while a new one is on its way', async () => {
  const server = practiceServer(pool)
  let daily_target = 2
  // The answer to the PUT stays open until the test resolves it. That gives a stretch of time in
  // which the start button must be disabled.
  const saving = later<FakeAnswer>()
  // A function, so that each answer reads the present value of daily_target and not the 2 it began
  // with.
  const figures = () => ({
    baseline: 2,
    daily_target,
    done_today: 0,
    remaining_today: daily_target,
    remaining_candidates: 3,
    remaining_days: 1,
  })
  const host = practiceHost(server, {
    answer({ endpoint, method }) {
      // Undefined means no answer of its own: practiceHost then tries the practice server.
      if (!endpoint.includes('/rage/config')) return undefined
      return method === 'PUT' ? saving.promise : success(figures())
    },
  })
  vi.stubGlobal('desktop', host)
  drawPracticePage(<EntryPage mode="rage" />)
  await expect.element(startButton).toHaveFocus()

  const target = dialog.getByRole('spinbutton', { name: '每日目标' })
  target.element().focus()
  // The target stands at 2, which is also the baseline, so a step down is refused and the reason
  // appears, tied to the field as its description.
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(dialog.getByText(/^不能低于每日基线 2 词/)).toBeVisible()
  expect(target.element()).toHaveAccessibleDescription(/^不能低于每日基线/)
  // One step up gives 3, which is also the number of words left. The new target shows at once,
  // although its PUT has no answer yet.
  await userEvent.keyboard('{ArrowUp}')
  await expect.element(dialog.getByText('今天狂暴已做 0 / 目标 3')).toBeVisible()
  await expect.element(dialog.getByText(/^不能低于每日基线/)).not.toBeInTheDocument()

  await expect.element(startButton).toBeDisabled()
  // Raised before the PUT is answered, so that the answer and any read after it agree on 3.
  daily_target = 3
  saving.resolve(success(figures()))
  await expect.element(startButton).toBeEnabled()
  // The refused step down sent nothing; the single PUT belongs to the step from 2 to 3.
  expect(host.sent.filter(({ method }) => method === 'PUT')).toHaveLength(1)
})

test('a start waits behind its dialog until the learner has read what is new in the book', async () => {
  const scope = { new_session_notice: { exempt_total: 4 } }
  vi.stubGlobal('desktop', practiceHost(practiceServer(pool), { scope }))
  drawPracticePage(<EntryPage mode="speed" />)
  await expect.element(dialog.getByText('从这一页往后，不限词数')).toBeVisible()
  await expect.element(startButton).toHaveFocus()
  // Enter works here because the start button has the focus, which the line above waits for.
  await userEvent.keyboard('{Enter}')
  const notice = page.getByRole('alertdialog')
  await expect.element(notice).toBeVisible()
  await expect.element(dialog).not.toBeInTheDocument()
  expect(onStart).not.toHaveBeenCalled()
  await notice.getByRole('button').click()
  expect(onStart.mock.calls).toEqual([['speed', 'continue']])
})

test('going on asks about words that changed, and its way back leads to the dialog', async () => {
  // A record of the three words that stands at position 1, so the dialog offers to go on with it.
  const record = sampleSessionRecord(
    pool.map(({ word_id }) => word_id),
    { position: 1 },
  )
  const drift = { target_id: sampleId(700), skip: [sampleChangedWord(2)], restore: [] }
  vi.stubGlobal('desktop', practiceHost(practiceServer(pool, { record, drift })))
  drawPracticePage(<EntryPage mode="speed" />)
  const goOn = dialog.getByRole('button', { name: /^接着上次/ })
  await goOn.click()
  const question = page.getByRole('alertdialog')
  await expect.element(question).toBeVisible()
  // Escape turns away from the question. The next click on the same button can succeed only if the
  // dialog has come back.
  await userEvent.keyboard('{Escape}')
  await goOn.click()
  await question.getByRole('button', { name: /^跳过 1 个/ }).click()
  expect(onStart.mock.calls).toEqual([['speed', 'continue']])
  const session = { kind: 'record', mode: 'speed', bookId: sampleBookId, side: 'study' } as const
  // The choice must be kept under the key of this very session, put together from its kind, mode,
  // book and side.
  expect(takeResumeDriftAnswer(resumeDriftAnswerKey(session))).not.toBeNull()
})
