import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { ReasonCounts } from '@/shared/contracts/learning/practice'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { drawWordLists } from '@/ui/session/facts/word-list.fixture'
import { SkippedWordsList } from './SkippedWordsList'
import { skipGroupsFromCounts } from './skipped-groups'
import type { SkippedList } from './skipped-list'

const PAGE_LENGTH = 50

let asked: string[]
let fails: boolean

/** The last word of a group is the longest. */
function listOf(counts: ReasonCounts): SkippedList {
  return {
    groups: skipGroupsFromCounts(counts),
    async loadWords(reason, offset) {
      asked.push(`${reason} ${offset}`)
      if (fails) throw new Error('offline')
      const count = counts[reason] ?? 0
      const end = Math.min(count, offset + PAGE_LENGTH)
      const words = Array.from({ length: end - offset }, (_, index) => {
        const number = offset + index + 1
        return {
          word_id: `${reason}${number}`,
          spelling: number % PAGE_LENGTH === 0 ? `extraordinary${number}` : `w${number}`,
          definition_cn: '词义',
        }
      })
      return { words, nextOffset: end < count ? end : null }
    },
  }
}

const rows = () => [...document.querySelectorAll<HTMLElement>('[data-testid=skipped-word]')]
const viewport = () => {
  const [row] = rows()
  const element = row?.closest<HTMLElement>('[data-scroll-view-viewport]')
  if (!element) throw new Error('No words are shown')
  return element
}
const rowsInSight = () => {
  const { top, bottom } = viewport().getBoundingClientRect()
  return rows()
    .filter((row) => {
      const box = row.getBoundingClientRect()
      return box.top >= top - 1 && box.bottom <= bottom + 1
    })
    .map((row) => row.firstElementChild?.textContent)
}
const meaningLeft = () => rows()[0]?.children[1]?.getBoundingClientRect().left

beforeEach(async () => {
  asked = []
  fails = false
  delete document.documentElement.dataset.fontSize
  await page.viewport(1024, 680)
  await moveMouseAway()
})

test('a group is read when it is opened, and the next words when the learner comes near them', async () => {
  drawWordLists(<SkippedWordsList list={listOf({ known: 120, seen: 3 })} />)
  expect(asked).toEqual([])
  await userEvent.click(page.getByRole('button', { name: '判过「认识」 120' }))
  await expect.poll(rowsInSight).toContain('w6')
  expect(asked).toEqual(['known 0'])
  expect(rows()[0]).toHaveAttribute('aria-setsize', '-1')

  fails = true
  viewport().scrollTo(0, viewport().scrollHeight)
  await expect.element(page.getByText('下一页加载失败')).toBeVisible()
  expect(asked).toEqual(['known 0', 'known 50'])
  fails = false
  await userEvent.click(page.getByRole('button', { name: '重试' }))
  await expect.element(page.getByText('w51', { exact: true })).toBeInTheDocument()
  await expect.element(page.getByText('下一页加载失败')).not.toBeInTheDocument()
  expect(rowsInSight()).toContain('extraordinary50')
  viewport().scrollTo(0, viewport().scrollHeight)
  await expect.poll(() => rows().at(-1)).toHaveAttribute('aria-setsize', '120')
})

test('a group that cannot be read says so in its place', async () => {
  fails = true
  drawWordLists(<SkippedWordsList layout="tabs" list={listOf({ known: 4, seen: 3 })} labels="restorable" />)
  await userEvent.click(page.getByRole('tab', { name: '不再有标记 3' }))
  await expect.element(page.getByText('不再有标记的词加载失败')).toBeVisible()
  fails = false
  await userEvent.click(page.getByRole('button', { name: '重试' }))
  await expect.poll(rowsInSight).toEqual(['w1', 'w2', 'w3'])
  expect(viewport().scrollHeight).toBe(viewport().clientHeight)
})

test('scrolling moves no column, and larger letters move no word out of sight', async () => {
  const words = Array.from({ length: 5000 }, (_, index) => ({
    word_id: String(index),
    spelling: index === 4000 ? 'extraordinary' : `w${index}`,
    definition_cn: '词义',
  }))
  const list: SkippedList = {
    groups: [{ reason: 'known', count: words.length }],
    loadWords: async () => ({ words, nextOffset: null }),
  }
  drawWordLists(<SkippedWordsList layout="tabs" list={list} />)
  await expect.poll(rowsInSight).toContain('w8')
  const left = meaningLeft()
  for (const [size, first] of [
    ['small', 4000],
    ['large', 4990],
  ] as const) {
    document.documentElement.dataset.fontSize = 'medium'
    await expect.poll(() => rows()[0]?.offsetHeight).toBe(32)
    viewport().scrollTop = first * 32
    await expect.poll(rowsInSight).toContain(words[first + 2]?.spelling)
    expect(meaningLeft()).toBe(left)
    expect(rows().length).toBeLessThan(30)
    const [top] = rowsInSight()
    document.documentElement.dataset.fontSize = size
    await expect.poll(() => rows()[0]?.offsetHeight).not.toBe(32)
    await expect.poll(() => rowsInSight()[0]).toBe(top)
  }
})
