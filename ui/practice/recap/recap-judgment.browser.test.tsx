/*
 * Drives RecapJudgmentSession in a browser against the in-memory recap server. The judge helper
 * draws the session and returns the server with a reader for sent bodies, then start and judgeWord
 * go through the session by keyboard. Closing is pushed onto the server's own steps, so one list
 * tells of both. The tests cover a judged sweep, which closes after its last word, and an assault
 * batch that is only read, which shows an end screen and starts no record.
 */
import type { ComponentProps } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawPracticePage } from '@/ui/practice/entry-dialog/practice-page.fixture'
import { sampleRecapWord } from '@/ui/practice/recap-list/recap.fixture'
import { sampleId } from '@/ui/session/endpoints/study.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { sampleBookId } from '@/ui/session/practice-run/practice.fixture'
import { RecapJudgmentSession } from './RecapJudgmentSession'
import { recapServer } from './recap-server.fixture'

signInForEachTest()
beforeEach(() => page.viewport(1280, 680))

/**
 * Word 2 stands before word 1 on purpose for the order checks: a session that sorted its words
 * would fail them.
 */
const twoWords = [2, 1].map((number) => sampleRecapWord(number))
const dialog = page.getByRole('dialog', { name: '扫荡复盘临时判断' })

function judge(props: Partial<ComponentProps<typeof RecapJudgmentSession>> = {}) {
  const server = recapServer(twoWords)
  vi.stubGlobal('desktop', server.host)
  drawPracticePage(
    <RecapJudgmentSession
      words={twoWords}
      entrySource="recap_sweep"
      side="study"
      onClose={() => server.steps.push('close')}
      {...props}
    />,
  )
  const bodies = (path: string) =>
    server.host.sent
      .filter(({ endpoint }) => endpoint.endsWith(path))
      .map(({ body }) => JSON.parse(body ?? ''))
  return { ...server, bodies }
}

/** The keyboard is on the one next step all the way. */
async function start(): Promise<void> {
  // Two buttons bear this name in turn, the first on the page and the second in the dialog.
  // Waiting for the focus before each Enter keeps the key from landing on something else.
  await expect.element(page.getByRole('button', { name: '开始判断' })).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(dialog.getByRole('button', { name: '开始判断' })).toHaveFocus()
  await userEvent.keyboard('{Enter}')
}

async function judgeWord(spelling: string): Promise<void> {
  await expect.element(page.getByText(`当前单词：${spelling}`)).toBeInTheDocument()
  await userEvent.keyboard('1')
  // Enter on a button that is still disabled would do nothing, so the helper waits for it. The
  // pattern takes either label, since the last word may end the session instead of leading on.
  await expect.element(page.getByRole('button', { name: /^(下一个|完成)$/ })).toBeEnabled()
  await userEvent.keyboard('{Enter}')
}

test('judges the picked words in their order, and leads back after the last one at once', async () => {
  const { steps, bodies } = judge()
  await start()
  await judgeWord('word2')
  await judgeWord('word1')
  await expect.poll(() => steps).toContain('close')
  await expect.poll(() => steps).toContain('end record by complete at 2')
  expect(bodies('/session-records/start')).toMatchObject([
    {
      source: {
        mode: 'recap',
        book_id: sampleBookId,
        word_ids: [sampleId(2), sampleId(1)],
        entry: { kind: 'sweep' },
      },
      side: 'study',
      intent: 'continue',
    },
  ])
  // toMatchObject compares the lengths of arrays too, so this demands exactly two judgments, word
  // 2 before word 1.
  expect(bodies('/judge')).toMatchObject(
    [2, 1].map((number) => ({
      word_id: sampleId(number),
      mode: 'vocabulary',
      side: 'study',
      session_entry_source: 'recap_sweep',
      book_id: sampleBookId,
    })),
  )
})

test('words that are read have an end screen; from a Day that is not named they leave no record', async () => {
  const { steps, bodies } = judge({ entrySource: 'recap_assault' })
  await page.getByRole('button', { name: '开始判断' }).click()
  const start = page.getByRole('dialog', { name: '突击复盘临时判断' })
  await start.getByRole('combobox', { name: '过词方式' }).click()
  await page.getByRole('option', { name: '纯背' }).click()
  await start.getByRole('button', { name: '开始判断' }).click()
  await userEvent.click(page.getByRole('button', { name: '下一个' }))
  await userEvent.click(page.getByRole('button', { name: '完成' }))
  await expect.element(page.getByRole('heading', { name: '复盘纯背完成' })).toBeVisible()
  expect(steps).not.toContain('close')
  await page.getByRole('button', { name: '返回复盘' }).click()
  expect(steps).toContain('close')
  // recordEntryOf gives null for an assault without an entry, and no entry is passed here, so no
  // record start is expected.
  expect(bodies('/session-records/start')).toEqual([])
})
