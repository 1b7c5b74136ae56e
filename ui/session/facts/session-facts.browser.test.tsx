import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { liveShortcutGroups } from '@/ui/core/keys/live-shortcuts'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { SessionFactRow } from './SessionFactRow'
import type { SessionFact, SessionFactDetail } from './session-fact'
import { drawWordLists } from './word-list.fixture'

const fact = (label: string, detail: SessionFactDetail): SessionFact => ({
  key: label,
  icon: 'scale',
  label,
  detail,
})
const groupOf = (label: string, ...spellings: string[]) => ({
  key: label,
  label,
  words: spellings.map((spelling) => ({ id: spelling, wordId: spelling, spelling, meaning: null })),
})
const minus = { label: '跳过', value: '12 个', subtract: true }

let done: string[]
const words = fact('词', {
  kind: 'words',
  title: '跳过的词',
  total: 120,
  groups: [
    groupOf('做过', 'act', 'bad'),
    { key: 'x', words: [{ id: 'cut', spelling: 'cut', meaning: null }] },
  ],
  note: '说明',
  actions: [
    { label: '重试', effect: 'stay', onSelect: () => done.push('重试') },
    { label: '只看', effect: 'dismiss', onSelect: () => done.push('只看') },
  ],
})
const popup = () => page.getByRole('dialog', { name: '跳过的词' })

beforeEach(async () => {
  done = []
  await page.viewport(1024, 680)
  await moveMouseAway()
})

test('a number explains itself, in a table only where it has several parts', async () => {
  const sum = fact('总数', {
    kind: 'breakdown',
    title: '会过多少',
    rows: [{ label: '共有', value: '30 个' }, minus],
  })
  const one = fact('一行', { kind: 'breakdown', title: '跳过多少', rows: [minus] })
  drawWordLists(<SessionFactRow facts={[sum, one, { key: 'plain', icon: 'done', label: '做完了' }]} />)
  await userEvent.click(page.getByRole('button', { name: '总数' }))
  await expect.element(page.getByRole('definition').last()).toHaveTextContent('\u221212 个')
  await userEvent.click(page.getByRole('button', { name: '一行' }))
  await expect.element(page.getByRole('dialog')).toHaveTextContent('跳过多少\u221212 个')
  await expect.element(page.getByRole('definition')).not.toBeInTheDocument()
  expect(page.getByRole('button', { name: '做完了' }).elements()).toEqual([])
})

test('words stay listed while one of them is open, and while an action needs them', async () => {
  const { opened } = drawWordLists(<SessionFactRow facts={[words]} />)
  await userEvent.click(page.getByRole('button', { name: '词' }))
  await expect.element(popup()).toHaveTextContent('共 120 个做过2 个')
  await expect.element(popup()).toHaveTextContent('这里列出前 3 个。说明')

  await userEvent.click(popup().getByRole('button', { name: 'bad' }))
  await expect.element(page.getByRole('button', { name: '词义' })).toHaveFocus()
  await userEvent.click(page.getByRole('button', { name: '词义' }))
  expect(opened).toEqual(['bad'])
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('button', { name: '词义' })).not.toBeInTheDocument()
  await expect.element(popup()).toBeVisible()

  await userEvent.click(popup().getByRole('button', { name: '重试' }))
  await expect.element(popup()).toBeVisible()
  await userEvent.click(popup().getByRole('button', { name: '只看' }))
  await expect.element(popup()).not.toBeInTheDocument()
  expect(done).toEqual(['重试', '只看'])
})

test('of thousands of words in several groups those in sight are drawn', async () => {
  const numbered = (from: number, to: number) =>
    Array.from({ length: to - from }, (_, index) => `w${from + index}`)
  const many = fact('很多词', {
    kind: 'words',
    title: '跳过的词',
    total: 3000,
    groups: [groupOf('做过', ...numbered(0, 1000)), groupOf('判断过', ...numbered(1000, 3000))],
  })
  drawWordLists(<SessionFactRow facts={[many]} />)
  await userEvent.click(page.getByRole('button', { name: '很多词' }))
  await expect.element(popup().getByText('w8', { exact: true })).toBeVisible()
  const viewport = document.querySelector('[data-scroll-view-viewport]')
  for (const [group, first] of [
    ['判断过', 'w1000'],
    ['做过', 'w0'],
  ] as const) {
    popup().getByRole('group', { name: group }).element().scrollIntoView()
    await expect.element(popup().getByText(first, { exact: true })).toBeInViewport({ ratio: 1 })
    expect(document.querySelectorAll('[data-fact-word]').length).toBeLessThan(80)
  }
  viewport?.scrollTo(0, viewport.scrollHeight)
  await expect.element(popup().getByText('w2999', { exact: true })).toBeInViewport({ ratio: 1 })
})

test('the read key is for the word that has the focus', async () => {
  const { queries } = drawWordLists(<SessionFactRow facts={[words]} />)
  const canRead = () => liveShortcutGroups().some(({ keys }) => keys.some(({ action }) => action === 'speak'))
  await userEvent.click(page.getByRole('button', { name: '词' }))
  await expect.element(popup()).toBeVisible()
  expect(canRead()).toBe(false)
  const row = popup().getByRole('button', { name: 'act' }).element()
  if (row instanceof HTMLElement) row.focus()
  await expect.poll(canRead).toBe(true)
  await userEvent.keyboard(' ')
  expect(queries.findAll().map(({ queryKey }) => queryKey)).toEqual([expect.arrayContaining(['act'])])
  // It doesn't press it, too.
  expect(page.getByRole('button', { name: '词义' }).elements()).toEqual([])
  await userEvent.tab()
  await userEvent.tab()
  await expect.poll(canRead).toBe(false)
})
