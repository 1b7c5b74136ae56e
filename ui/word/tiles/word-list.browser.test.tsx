/*
 * Draws the showcase list of 20,000 words in a real browser and drives it by resizing, mouse and
 * keys. What is checked is read back from roles, ARIA attributes and positions on the page. The
 * helpers look their elements up anew at each call, so they still work after the list has been
 * drawn again. The root element's font size and localStorage are shared by the tests and cleared
 * after each one.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import WordListShowcase from './word-list.showcase'

beforeEach(moveMouseAway)

const { dataset } = document.documentElement
afterEach(() => {
  delete dataset.fontSize
  localStorage.clear()
})

const row = (word: string) => page.getByRole('row', { name: word })
/**
 * Names match by substring unless `exact` is set, so a longer word beginning with the same letters
 * would be found too.
 */
const checkbox = (word: string) => page.getByRole('checkbox', { name: `选择 ${word}`, exact: true })
const bar = () => page.getByRole('region', { name: '已选单词操作' })
/**
 * A string that counts the header row as well: 20,000 words give '20001'.
 */
const rowCount = () => document.querySelector('[role=table]')?.ariaRowCount

const headers = () =>
  page
    .getByRole('columnheader')
    .elements()
    .map(({ textContent }) => textContent)

it('gives up columns and then lines as it narrows, and never hides its last word', async () => {
  dataset.fontSize = 'large'
  await page.viewport(1280, 680)
  drawOnPage(<WordListShowcase />)
  await checkbox('actable').click()
  const all = headers()

  const given = new Set<string>()
  // A Set keeps each combination once, in the order first seen, so the expected list also says
  // that the phonetics go before the meanings.
  for (let width = 1240; width >= 480; width -= 40) {
    await page.viewport(width, 680)
    // Frame callbacks run before their frame is laid out; only the second one can see what the
    // first frame made of the new width.
    await new Promise(requestAnimationFrame)
    await new Promise(requestAnimationFrame)
    given.add(['音标', '释义'].filter((header) => headers().includes(header)).join())
  }
  expect([...given]).toEqual(['音标,释义', '释义', ''])

  const viewport = document.querySelector('[data-scroll-view-viewport]:has([data-row-id])')
  await expect
    .poll(() => {
      // Scrolled again at each try, since the height may still change while rows are drawn. A
      // missing last row gives undefined, which keeps the poll going.
      viewport?.scrollTo({ top: viewport.scrollHeight, behavior: 'instant' })
      const last = document.querySelector('[data-row-last]')?.getBoundingClientRect()
      return last && last.bottom <= bar().element().getBoundingClientRect().top
    })
    .toBe(true)

  await page.viewport(1280, 680)
  await expect.poll(headers).toEqual(all)
})

it('is ticked by the keyboard alone', async () => {
  await page.viewport(1280, 832)
  drawOnPage(<WordListShowcase />)
  const reveal = () => {
    const box = checkbox('actable').element().closest('.selection-reveal')
    return box && getComputedStyle(box).opacity
  }
  expect(reveal()).toBe('0')
  const toolbarEnd = page.getByRole('button', { name: '调整' }).element()
  if (toolbarEnd instanceof HTMLElement) toolbarEnd.focus()
  // Tabs on from the toolbar's button until the box has focus; if it could not be reached, only
  // the test's timeout would end this.
  while (document.activeElement !== checkbox('actable').element()) await userEvent.tab()
  await expect.poll(reveal).toBe('1')

  // After Space the box is expected to be unticked; Enter is the key that ticks it.
  await userEvent.keyboard(' ')
  await expect.element(checkbox('actable')).not.toBeChecked()
  await userEvent.keyboard('{Enter}')
  await expect.element(checkbox('actable')).toBeChecked()
  await expect.element(row('actable')).toHaveAttribute('aria-selected', 'true')
  // The header is row 1, so the first word is row 2.
  await expect.element(row('actable')).toHaveAttribute('aria-rowindex', '2')
  expect(rowCount()).toBe('20001')

  await userEvent.keyboard('{Escape}')
  await expect.element(checkbox('actable')).not.toBeChecked()
  // Escape drops the selection but must leave the focus where it was, so that the keyboard can go
  // on from there.
  await expect.element(checkbox('actable')).toHaveFocus()
})

it('counts what each option would leave, and remembers the choice but not the search', async () => {
  await page.viewport(1280, 832)
  drawOnPage(<WordListShowcase />)
  await page.getByRole('button', { name: '筛选' }).click()
  await page.getByRole('menuitem', { name: '判断' }).click()
  await page.getByRole('menuitemradio', { name: '模糊' }).click()
  // 2,857 words and the header.
  await expect.poll(rowCount).toBe('2858')
  const options = page.getByRole('menuitemradio').elements()
  // The counts stay those of the whole list although one option is already chosen: 8,572 + 2,857 +
  // 2,857 + 5,714 = 20,000.
  expect(options.map(({ textContent }) => textContent)).toEqual([
    '全部20,000',
    '认识8,572',
    '模糊2,857',
    '不认识2,857',
    '没判断过5,714',
  ])
  await userEvent.keyboard('{Escape}{Escape}')

  await page.getByRole('button', { name: '搜索单词' }).click()
  await userEvent.keyboard('version')
  // The search has to change the count first; otherwise finding 2858 again below would not show
  // that the search was dropped.
  await expect.poll(rowCount).not.toBe('2858')

  // The list is taken off the page and the account changed there and back, so what the new list
  // shows has outlived both.
  drawOnPage(null)
  switchStorageAccount('another')
  switchStorageAccount(null)
  drawOnPage(<WordListShowcase />)
  await expect.poll(rowCount).toBe('2858')
  await expect.element(page.getByRole('button', { name: '筛选（1）' })).toBeVisible()
})
