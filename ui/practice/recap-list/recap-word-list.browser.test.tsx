/*
 * Drives the recap word list in a real browser: searching, filtering, ticking, moving by keyboard
 * and reading the words anew. A small page around the list plays its parent, and keeps the chosen
 * word and the signal that ends a selection. What the list reports through its callbacks lands in
 * variables of the module, which the tests compare with what is on the screen.
 */
import { useState } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { sampleScope } from '@/ui/core/books/books.fixture'
import { drawWordLists } from '@/ui/session/facts/word-list.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { sampleBookId } from '@/ui/session/practice-run/practice.fixture'
import { RecapWordListSidebar, type RecapWordListSidebarProps } from './RecapWordListSidebar'
import { sampleRecapWord } from './recap.fixture'

signInForEachTest()

const OTHER_BOOK_ID = 'a3cbd3c4-1f0e-4c39-8f2a-0a4cf1a8d0b2'
/**
 * Given out of alphabetical order, so that sorting shows. Each word has a part: `banana` its Day,
 * `apple` a judgment and a marked meaning, `avocado` a book that covers it, and `cherry` no
 * judgment.
 */
const words = [
  sampleRecapWord(1, { spelling: 'banana', definition: 'n. 香蕉', source_day_number: 2 }),
  sampleRecapWord(2, { spelling: 'apple', definition: 'n. [[苹果]]', latest_study_judgment: 'fuzzy' }),
  sampleRecapWord(3, { spelling: 'avocado', exempt_by: [OTHER_BOOK_ID], browsed: true }),
  sampleRecapWord(4, { spelling: 'cherry', unjudged: true }),
]

beforeEach(() => {
  // The name given here is what the label of an exempt word is expected to show.
  const candidates = [
    { book_id: OTHER_BOOK_ID, name: '水果', selected: true, state: 'active', overlap_count: 1 },
  ]
  vi.stubGlobal(
    'desktop',
    fakeHost(() => success(sampleScope({ candidates, exempt_total: 1 }))),
  )
})

const judged: string[] = []
const told: boolean[] = []
let visible: readonly RecapWord[] = []
afterEach(() => {
  // The arrays are emptied in place; otherwise ticks and mode changes of one test would count in
  // the next.
  judged.length = 0
  told.length = 0
})

function Page(props: Partial<RecapWordListSidebarProps>) {
  const [selected, select] = useState<RecapWord>()
  const [signal, setSignal] = useState(0)
  // Makes the list inert as if something lay over it while the ticked words are judged.
  const [isCovered, setIsCovered] = useState(false)
  return (
    <div style={{ width: 280, height: 600 }}>
      <div inert={isCovered} style={{ height: 560 }}>
        <RecapWordListSidebar
          words={words}
          selectedWordId={selected?.word_id}
          onSelectWord={select}
          fallbackBookId={sampleBookId}
          selectionResetSignal={signal}
          onJudgeSelected={(ticked) => {
            judged.push(...ticked.map(({ spelling }) => spelling))
            setIsCovered(true)
          }}
          onSelectionModeChange={(selecting) => told.push(selecting)}
          onVisibleWordsChange={(shown) => {
            // Holds the words after search, filter and sort, in their order, whether or not their
            // rows are drawn.
            visible = shown
          }}
          {...props}
        />
      </div>
      <button
        type="button"
        onClick={() => {
          // Raising the number is what tells the list to end its selection, together with
          // uncovering it.
          setSignal(signal + 1)
          setIsCovered(false)
        }}
      >
        判断完了
      </button>
    </div>
  )
}

const button = (name: string | RegExp) => page.getByRole('button', { name })
const row = (spelling: string) => page.getByRole('listitem', { name: `单词条目：${spelling}` })
const checkbox = (spelling: string) => page.getByRole('checkbox', { name: `选择单词：${spelling}` })
const search = () => page.getByRole('searchbox', { name: '搜索单词' })
/**
 * Read from the callback and not from the page, as a long list draws only some of its rows.
 */
const spellings = () => visible.map(({ spelling }) => spelling).join(' ')
const marked = () => [...document.querySelectorAll('mark')].map(({ textContent }) => textContent).join()

it('searches spellings by their beginning and meanings by their characters, and says when nothing is left', async () => {
  drawWordLists(<Page heading="DAY 3" />)
  expect(spellings()).toBe('apple avocado banana cherry')
  await expect.element(page.getByRole('group', { name: '列表统计' })).toHaveTextContent('DAY 3')

  // The slash leads into the search, and `a` is the query. `banana` has the letter but does not
  // begin with it.
  await userEvent.keyboard('/a')
  await expect.poll(spellings).toBe('apple avocado')
  // One mark in `apple` and two in `avocado`: the beginning decides what is found, but every
  // occurrence is marked.
  await expect.poll(marked).toBe('a,a,a')
  await search().fill('苹')
  await expect.poll(spellings).toBe('apple')
  await expect.poll(marked).toBe('苹')
  // The message has the query without the spaces around it.
  await search().fill(' 梨 ')
  await expect.element(page.getByText('没有匹配「梨」的词')).toBeVisible()
  await button('清除搜索').last().click()
  await expect.poll(spellings).toBe('apple avocado banana cherry')
})

it('filters by the last judgment and by the Days that there are', async () => {
  drawWordLists(<Page />)
  const choose = async (filter: string, option: RegExp) => {
    await button('筛选').click()
    await page.getByRole('menuitem', { name: filter }).click()
    await page.getByRole('menuitemcheckbox', { name: option }).click()
    // The first Escape is for the submenu, the second for the menu around it.
    await userEvent.keyboard('{Escape}{Escape}')
  }
  await choose('上次判断', /未判断/)
  await expect.poll(spellings).toBe('cherry')
  // Filters narrow each other: `cherry` is the one word without a judgment, and it is not from Day
  // 2.
  await choose('来源 Day', /Day 2/)
  await expect.element(page.getByText('没有符合筛选条件的词')).toBeVisible()
  // What it was filtered by last has its column now.
  await button('清除筛选').click()
  // The Day column is not shown by default. Filtering by it brought it out, and clearing the
  // filter leaves it there.
  await expect.element(row('banana')).toHaveTextContent('Day 2')
})

it('ticks words to judge them in the order of the list, never one that another book covers', async () => {
  drawWordLists(<Page />)
  // The pointer makes the row draw its checkbox without waiting for rest.
  await row('cherry').hover()
  await checkbox('cherry').click()
  // The first tick has begun the selection mode, so a click on the row now ticks it.
  await row('apple').getByRole('button').click()
  await expect.element(page.getByRole('group', { name: '选择统计' })).toHaveTextContent('已选 2 / 4')
  // A covered word ignores the click, so the count on the next button stays 2.
  await row('avocado').getByRole('button').click()
  await button('去判断 2 个词').click()
  // `cherry` was ticked first, but the order of the list decides.
  expect(judged).toEqual(['apple', 'cherry'])

  // While the list is covered, Escape must not end its selection. The inert checkboxes are hidden
  // from the accessibility tree, hence `includeHidden`.
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('checkbox', { includeHidden: true }).first()).toBeChecked()
  await button('判断完了').click()
  await expect.element(page.getByRole('group', { name: '列表统计' })).toBeVisible()
  // The mode is reported once when it begins and once when it ends.
  expect(told).toEqual([true, false])

  await button('进入选择模式').click()
  await expect.element(button('全选当前结果')).toHaveFocus()
  await expect.element(page.getByText('勾选单词后可开始判断')).toBeVisible()
  await userEvent.keyboard('{Control>}a{/Control}')
  // Selecting all takes three of the four words and leaves out `avocado`.
  await expect.element(button('去判断 3 个词')).toBeVisible()
  await expect.element(button('取消全选')).toBeVisible()
  await search().fill('b')
  // Just `banana` begins with `b`; ticked words that the search hides are not counted.
  await expect.element(button('去判断 1 个词')).toBeVisible()
  await button('退出选择模式').click()
  // The focus returns to the button that began the mode, so keyboard users keep their place.
  await expect.element(button('进入选择模式')).toHaveFocus()
})

it('goes from word to word by keyboard, and ticks where it is', async () => {
  drawWordLists(<Page />)
  // A row may hold the notebook button too, so the first button is taken.
  const main = (spelling: string) => row(spelling).getByRole('button').first()
  // Three steps down from the top reach `banana`, third in the alphabet here.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{ArrowDown}{Enter}')
  await expect.element(main('banana')).toHaveFocus()
  await expect.element(main('banana')).toHaveAttribute('aria-current', 'true')
  await button('进入选择模式').click()
  // The list goes on from `banana`: down to `cherry` to tick it, then back up to tick `banana`.
  await userEvent.keyboard('{ArrowDown}{Enter}{ArrowUp}{Enter}')
  await expect.element(button('去判断 2 个词')).toBeVisible()
  await expect.element(main('banana')).toHaveFocus()
})

it('shows which word is chosen and which books cover one, and does nothing offline', async () => {
  drawWordLists(<Page />)
  // The label reads the meaning without its double brackets.
  const apple = button('单词：apple，音标：，释义：n. 苹果')
  await apple.click()
  await expect.element(apple).toHaveAttribute('aria-current', 'true')
  await expect.element(row('avocado')).toHaveTextContent('去重 · 《水果》')

  drawWordLists(<Page disabled />)
  // The name picks the main button of the row, whichever other buttons it has.
  await expect.element(row('banana').getByRole('button', { name: /^单词/ })).toBeDisabled()
  await expect.element(button('进入选择模式')).not.toBeInTheDocument()
})

it('keeps the chosen word in sight and its random place when the words are read again', async () => {
  // Enough words that drawing every row would be noticed; the chosen one is the last.
  const many = Array.from({ length: 3000 }, (_, nth) => sampleRecapWord(nth))
  const last = many.at(-1)
  drawWordLists(<Page words={many} selectedWordId={last?.word_id} />)
  await expect.element(row('word2999')).toBeInViewport()
  expect(page.getByRole('listitem').elements().length).toBeLessThan(60)

  const list = page.getByRole('group', { name: '单词列表' })
  // The learner scrolls away from the chosen word. New data must not pull the list back to it.
  list.element().scrollTo({ top: 0 })
  await expect.element(row('word0')).toBeInViewport()
  // New objects with the same ids, as after another read from the server.
  const judgedAnew = many.map((word) => ({ ...word, latest_study_judgment: 'fuzzy' as const }))
  drawWordLists(<Page words={judgedAnew} selectedWordId={last?.word_id} />)
  await expect.element(row('word0')).toHaveTextContent('模糊')
  expect(list.element().scrollTop).toBe(0)

  await button('调整').click()
  await page.getByRole('combobox', { name: '排序' }).click()
  await page.getByRole('option', { name: '随机' }).click()
  // Waits for the shuffle. That it leaves the first two words in place has a chance of about one
  // in nine million.
  await expect.poll(() => visible[0]?.spelling === 'word0' && visible[1]?.spelling === 'word1').toBe(false)
  const shuffled = spellings()
  drawWordLists(<Page words={many.map((word) => ({ ...word, unjudged: true }))} />)
  // Waits for the new words to arrive; before that, the old order would be compared with itself.
  await expect.poll(() => visible[0]?.unjudged).toBe(true)
  expect(spellings()).toBe(shuffled)
})
