import { QueryClient } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ListJudgeRequest, type ListJudgmentItem } from '@/shared/contracts/learning/judgment-lists'
import { fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleId } from '@/ui/session/endpoints/study.fixture'
import { SampleWordPage } from '@/ui/session/facts/SampleWordPage.fixture'
import { JudgmentListPage } from './JudgmentListPage'

const bookId = sampleId(900)
const spellings = ['able', 'bold', 'calm', 'dear']
const idOf = (spelling: string) => sampleId(spelling.charCodeAt(0))

/** Not judged yet, as the server knows it. */
let unjudged: readonly string[] = []
let reads = 0
let judged: ListJudgmentItem[] = []
/** Holds back every answer. */
let held: Promise<void> | undefined
let isDown = false

beforeEach(async () => {
  unjudged = spellings
  reads = 0
  judged = []
  held = undefined
  isDown = false
  await page.viewport(1200, 800)
  switchStorageAccount(crypto.randomUUID())
  const host = fakeHost(async ({ endpoint, body }) => {
    if (endpoint.endsWith('/judgment-list/judge')) {
      await held
      const { items } = ListJudgeRequest.parse(JSON.parse(body ?? ''))
      judged.push(...items)
      const ids = new Set(items.map(({ word_id }) => word_id))
      unjudged = unjudged.filter((spelling) => !ids.has(idOf(spelling)))
      return success({ results: items.map(({ event_id }) => ({ event_id, status: 'applied' })) })
    }
    if (isDown || !endpoint.includes('/judgment-list?')) return refusal(404)
    reads += 1
    await held
    return success({
      words: unjudged.map((spelling) => ({
        word_id: idOf(spelling),
        spelling,
        pronunciation: '',
        analysis_marked: spelling === 'bold',
        mnemonic_marked: false,
        browsed: spelling !== 'bold',
      })),
    })
  })
  vi.stubGlobal('desktop', host)
})
afterEach(() => {
  toast.dismiss()
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

const client = () =>
  new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always', staleTime: 30_000 } } })

function draw(queries = client(), shown = true) {
  drawOnPage(
    <SampleWordPage client={queries}>
      <div style={{ height: 700 }}>{shown && <JudgmentListPage bookId={bookId} source="home_list" />}</div>
    </SampleWordPage>,
  )
}
const row = (spelling: string) => page.getByRole('row', { name: spelling })
const judgments = () => judged.map(({ word_id, judgment }) => [word_id, judgment])

/** Gives what a list that is opened again may know from before. */
async function judgeFirstAndLeave(): Promise<QueryClient> {
  const queries = client()
  draw(queries)
  await expect.element(row('able')).toBeVisible()
  await userEvent.keyboard('{ArrowDown}{Enter}1')
  await expect.element(page.getByText('还剩 3 个词')).toBeVisible()
  draw(queries, false)
  return queries
}

test('only ticked words that the filter shows are judged, and they leave the list without a new read', async () => {
  draw()
  await expect.element(page.getByText('还剩 4 个词')).toBeVisible()
  await userEvent.keyboard('{Control>}a{/Control}')
  await userEvent.click(page.getByRole('button', { name: '筛选' }))
  await userEvent.click(page.getByRole('menuitem', { name: /状态/ }))
  await userEvent.click(page.getByRole('menuitemcheckbox', { name: /分析标记/ }))
  await userEvent.keyboard('{Escape}{Escape}')
  await expect.element(row('able')).not.toBeInTheDocument()
  await userEvent.click(page.getByRole('button', { name: '不认识' }))
  await expect.element(page.getByText('没有符合筛选条件的词')).toBeVisible()
  expect(judgments()).toEqual([[idOf('bold'), 'unknown']])
  await userEvent.click(page.getByRole('button', { name: '清除筛选' }))
  await expect.element(page.getByText('还剩 3 个词')).toBeVisible()
  expect(reads).toBe(1)
})

test('the keyboard goes on from the next word when a judged one has left', async () => {
  draw()
  await expect.element(row('able')).toBeVisible()
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}1')
  await expect.element(row('calm')).toHaveFocus()
  await userEvent.keyboard('{ArrowDown}{Enter}2')
  await expect.element(row('calm')).toHaveFocus()
  expect(judgments()).toEqual([
    [idOf('bold'), 'recognized'],
    [idOf('dear'), 'fuzzy'],
  ])
})

test('every change of a judgment corrects the first one', async () => {
  draw()
  await expect.element(row('able')).toBeVisible()
  await userEvent.keyboard('{ArrowDown}{Enter}3')
  await userEvent.click(page.getByRole('button', { name: '刚才判过 1 个' }))
  const change = page.getByRole('group', { name: '改判 able' })
  const choice = (name: string) => change.getByRole('button', { name, exact: true })
  await userEvent.click(choice('不认识'))
  const sending = later<void>()
  held = sending.promise
  await userEvent.click(choice('模糊'))
  await expect.element(choice('认识')).toBeDisabled()
  // As it draws, the browser takes the focus from a button that can't have it.
  await new Promise(requestAnimationFrame)
  sending.resolve()
  await expect.element(choice('模糊')).toHaveAttribute('aria-pressed', 'true')
  await expect.element(choice('模糊')).toHaveFocus()
  await userEvent.click(choice('认识'))
  await expect.element(choice('认识')).toHaveAttribute('aria-pressed', 'true')
  const [first, ...corrections] = judged
  expect(corrections.map((item) => [item.judgment, item.corrected_event_id])).toEqual([
    ['fuzzy', first?.event_id],
    ['recognized', first?.event_id],
  ])
})

test('a list opened again shows nothing that was judged before, not even while it is read', async () => {
  const queries = await judgeFirstAndLeave()
  const read = later<void>()
  held = read.promise
  draw(queries)
  await expect.poll(() => reads).toBe(2)
  await expect.element(row('able')).not.toBeInTheDocument()
  read.resolve()
  await expect.element(row('bold')).toBeVisible()
  await userEvent.keyboard('{Control>}a{/Control}1')
  await expect.element(page.getByRole('button', { name: '记为认识' })).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('没有未判断的词')).toBeVisible()
  await expect.element(page.getByRole('toolbar', { name: '判断列表' })).not.toBeInTheDocument()
})

test('what is still being sent when the list is left is gone from the list opened again', async () => {
  const queries = client()
  draw(queries)
  await expect.element(row('able')).toBeVisible()
  const sending = later<void>()
  held = sending.promise
  await userEvent.keyboard('{ArrowDown}{Enter}1')
  draw(queries, false)
  held = undefined
  draw(queries)
  await expect.element(row('able')).toBeVisible()
  sending.resolve()
  await expect.element(page.getByText('还剩 3 个词')).toBeVisible()
})

test('words that cannot be read anew are not shown as they were before', async () => {
  const queries = await judgeFirstAndLeave()
  isDown = true
  draw(queries)
  await userEvent.click(page.getByRole('button', { name: '重试' }))
  await expect.element(page.getByRole('button', { name: '重试' })).toBeVisible()
  isDown = false
  await userEvent.keyboard('{Tab}{Enter}')
  await expect.element(page.getByText('还剩 3 个词')).toBeVisible()
})
