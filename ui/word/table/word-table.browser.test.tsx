/*
 * Draws the word table in a real browser and checks what a learner gets from it: the columns left
 * in a narrow frame, sorting, ticking by keyboard, Escape inside a dialog, expanded rows and the
 * reported width. The tests share four rows and a frame whose width can be changed, and read their
 * results from the DOM through roles, data attributes and an output element that mirrors the
 * selection. The mouse is moved away before each test, and the font size set on the document is
 * taken off after it.
 */
import { useState } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Dialog, DialogContent } from '@/ui/kit/dialogs/dialog'
import { atNextPaint, drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { WordTable } from './WordTable'
import type { WordTableProps, WordTableRowRecord } from './word-table'

beforeEach(moveMouseAway)

/**
 * The given order is neither ascending nor descending by word, so a sorted table can be told from
 * an unsorted one. Only the first two rows have a phonetic, which covers sorting by a missing
 * value.
 */
const rows: readonly WordTableRowRecord[] = [
  { id: '1', word: 'keen', phonetic: '/kiːn/', definition: 'adj. 渴望的' },
  { id: '2', word: 'abandon', phonetic: '/əˈbændən/', definition: 'v. 放弃' },
  { id: '3', word: 'lucid', definition: 'adj. 易懂的' },
  { id: '4', word: 'candid', definition: 'adj. 坦率的' },
]

/**
 * The props are spread last, so a test can replace the rows and the column widths as well as add
 * to them.
 */
function Table(props: Partial<WordTableProps<WordTableRowRecord>>) {
  return (
    <div data-testid="frame" style={{ width: 700 }}>
      <WordTable rows={rows} wordColumnWidth={110} phoneticColumnWidth={100} {...props} />
    </div>
  )
}

const frame = () => page.getByTestId('frame').element()
/**
 * Reads the ids in document order. The spacer is left out because it holds no content of a word;
 * an info column shows up with a prefix, as in info:status.
 */
const columnIds = () =>
  [...document.querySelectorAll<HTMLElement>('[role=columnheader]')]
    .map(({ dataset }) => dataset.columnId)
    .filter((id) => id !== 'spacer')
    .join(' ')
/**
 * Measured on one word, as the rows share their layout.
 */
const wrapsWord = () => getComputedStyle(page.getByText('abandon').element()).whiteSpace === 'normal'

/** What the next paint shows of the table at this width. */
async function paintedAt(width: number): Promise<string> {
  const element = frame()
  if (element instanceof HTMLElement) element.style.width = `${width}px`
  // Wrapping is asked about first, so a table that wraps its words reports that in place of its
  // column ids.
  const shown = await atNextPaint(() => (wrapsWord() ? 'wrapped word' : columnIds()))
  // Lets one more frame pass before the caller sets the next width, so that two changes of width
  // don't fall into one frame.
  await new Promise(requestAnimationFrame)
  return shown
}

afterEach(() => {
  // The attribute sits on the document element, outside of what a test draws, and would otherwise
  // reach the next test.
  document.documentElement.removeAttribute('data-font-size')
})

it('gives up columns while they do not fit, and takes all of them back at once, each time before it is painted', async () => {
  document.documentElement.dataset.fontSize = 'large'
  drawOnPage(<Table />)
  const shown: string[] = []
  // The widths go down and up again. 300 and 400 come twice and must give the same columns both
  // ways; the step from 120 to 300 goes from a wrapped word straight to word and definition.
  for (const width of [700, 400, 300, 160, 120, 300, 400]) shown.push(await paintedAt(width))
  expect(shown).toEqual([
    'word phonetic definition',
    'word phonetic definition',
    'word definition',
    'word',
    'wrapped word',
    'word definition',
    'word phonetic definition',
  ])
})

it('waits with giving up columns while the page around fits itself to them', async () => {
  const infoColumns = [{ id: 'status', header: '状态', widthPx: 80, render: () => null }]
  drawOnPage(<Table columnChangeTransitionMs={300} />)
  expect(await paintedAt(400)).toBe('word phonetic definition')
  drawOnPage(<Table columnChangeTransitionMs={300} infoColumns={infoColumns} />)
  // Read right after drawing, when the new column of 80 px already makes the row too wide for 400
  // px but all columns still stand. The poll below then waits for the phonetic to go.
  expect(columnIds()).toBe('word phonetic definition info:status')
  await expect.poll(columnIds).toBe('word definition info:status')
})

/**
 * The spellings in the order of the rows in the document. The language attribute picks the English
 * text out of the word cell.
 */
const firstWords = () =>
  [...document.querySelectorAll('[role=row] [data-column-id=word] [lang=en]')].map((word) => word.textContent)

it('sorts by a click on a header, and says so from the first click on', async () => {
  const onSortChange = vi.fn()
  drawOnPage(<Table defaultSort={{ columnId: 'phonetic', direction: 'asc' }} onSortChange={onSortChange} />)
  const status = page.getByRole('status')
  // Rows without a phonetic come first here and keep their given order, lucid before candid.
  await expect.poll(firstWords).toEqual(['lucid', 'candid', 'keen', 'abandon'])
  // The default sort is not announced; the status speaks only once the learner has sorted.
  expect(status.element().textContent).toBe('')

  const header = page.getByRole('columnheader', { name: '单词' })
  const steps = []
  // Three clicks make a full round: ascending, descending, unsorted. The last one restores the
  // order of the rows as given, not the default sort by phonetic.
  for (let click = 0; click < 3; click++) {
    await header.getByRole('button').click()
    steps.push([status.element().textContent, header.element().ariaSort, firstWords().join(' ')])
  }
  expect(steps).toEqual([
    ['已按单词升序排列，共 4 行。', 'ascending', 'abandon candid keen lucid'],
    ['已按单词降序排列，共 4 行。', 'descending', 'lucid keen candid abandon'],
    ['已恢复原始顺序，共 4 行。', 'none', 'keen abandon lucid candid'],
  ])
  // An unsorted table is reported as null. Exactly three calls also means that the default sort
  // was not reported.
  expect(onSortChange.mock.calls.map(([sort]) => sort?.direction ?? null)).toEqual(['asc', 'desc', null])
})

interface SelectableTableProps {
  readonly initial: readonly string[]
  readonly canSelect?: (id: string) => boolean
}

/**
 * Owns the selection as a page would and writes it out as text. The ids are sorted, so the text
 * doesn't depend on the order in which they were ticked.
 */
function SelectableTable({ initial, canSelect }: SelectableTableProps) {
  const [selectedIds, onSelectedIdsChange] = useState<ReadonlySet<string>>(new Set(initial))
  return (
    <>
      <output>{[...selectedIds].sort().join(' ')}</output>
      <Table selection={{ selectedIds, onSelectedIdsChange, canSelect }} />
    </>
  )
}

it('ticks rows by keyboard: all of them, up to one with Shift, and none after Escape', async () => {
  // This id belongs to no row. It must outlast ticking and unticking all rows, and goes only with
  // Escape.
  drawOnPage(<SelectableTable initial={['elsewhere']} />)
  const selected = () => document.querySelector('output')?.textContent
  const press = (keys: string) => userEvent.keyboard(keys)

  // The first Tab stop is the checkbox for all rows; Enter ticks it, and a second Enter unticks
  // it.
  await press('{Tab}{Enter}')
  expect(selected()).toBe('1 2 3 4 elsewhere')
  await press('{Enter}')
  expect(selected()).toBe('elsewhere')

  const tick = (word: string) => page.getByRole('checkbox', { name: `选择 ${word}` })
  focus(tick('abandon').element())
  // A plain tick on abandon starts the range; Shift on candid then takes in lucid between them,
  // which gives 2 3 4.
  await press('{Enter}')
  focus(tick('candid').element())
  await press('{Shift>}{Enter}{/Shift}')
  expect(selected()).toBe('2 3 4 elsewhere')

  // Three clicks lead through both directions back to the given order, so the rows end up where
  // they began, and ticking keen with Shift adds just id 1.
  await page.getByRole('button', { name: '单词' }).click()
  await page.getByRole('button', { name: '单词' }).click()
  await page.getByRole('button', { name: '单词' }).click()
  focus(tick('keen').element())
  await press('{Shift>}{Enter}{/Shift}')
  expect(selected()).toBe('1 2 3 4 elsewhere')

  await press('{Escape}')
  expect(selected()).toBe('')
  // Clearing must not drop the focus, or a learner at the keyboard would lose the place in the
  // list.
  expect(document.activeElement).toBe(tick('keen').element())
})

/**
 * Kept outside the component so that it stays the same function between renders; another one makes
 * the table ask about all rows anew.
 */
const isNotLucid = (id: string) => id !== '3'

it('leaves out rows that cannot be ticked', async () => {
  drawOnPage(<SelectableTable initial={[]} canSelect={isNotLucid} />)
  expect(document.querySelectorAll('[role=row] [role=checkbox]')).toHaveLength(4)
  await userEvent.keyboard('{Tab}{Enter}')
  expect(document.querySelector('output')?.textContent).toBe('1 2 4')
  // Unticks although id 3 was never ticked: with 1 2 4 selected, all rows that can be ticked count
  // as ticked.
  await userEvent.keyboard('{Enter}')
  expect(document.querySelector('output')?.textContent).toBe('')
})

it('leaves Escape to the dialog around it only when nothing is ticked', async () => {
  const onOpenChange = vi.fn()
  drawOnPage(
    <Dialog open onOpenChange={onOpenChange}>
      <DialogContent aria-label="例词">
        <SelectableTable initial={[]} />
      </DialogContent>
    </Dialog>,
  )
  // The dialog takes the focus when it opens. Waiting for that keeps it from moving the focus in
  // the middle of the steps below.
  await expect.element(page.getByRole('dialog')).toHaveFocus()
  await page.getByRole('checkbox', { name: '选择 keen' }).click()
  await userEvent.keyboard('{Escape}')
  expect(document.querySelector('output')?.textContent).toBe('')
  // The first Escape is used up by clearing the ticks. The second finds nothing ticked and reaches
  // the dialog, which stays on the page because its open prop is fixed.
  expect(onOpenChange).not.toHaveBeenCalled()
  await userEvent.keyboard('{Escape}')
  expect(onOpenChange).toHaveBeenCalledOnce()
})

/**
 * Moves the focus without a click, which would tick the checkbox as well.
 */
function focus(element: Element) {
  if (element instanceof HTMLElement) element.focus()
}

it('opens one row at a time, or as many as the learner likes', async () => {
  const renderExpanded = ({ word }: WordTableRowRecord) => `更多 ${word}`
  const openRows = () =>
    [...document.querySelectorAll<HTMLElement>('[aria-expanded=true]')].map(({ dataset }) => dataset.rowId)
  // Not with the mouse, from under which the rows move.
  const press = async (word: string) => {
    // The event has to bubble, since React listens at the root of what it draws and not on the
    // row.
    page
      .getByRole('row', { name: word })
      .element()
      .dispatchEvent(new MouseEvent('click', { bubbles: true }))
  }
  const onRowExpand = vi.fn()
  drawOnPage(<Table renderExpanded={renderExpanded} onRowExpand={onRowExpand} />)
  // Opening lucid replaces keen, so only 3 is reported, without a separate call for closing 1. The
  // second click on lucid closes it and reports null.
  for (const word of ['keen', 'lucid', 'lucid']) await press(word)
  expect(onRowExpand.mock.calls.flat()).toEqual(['1', '3', null])
  expect(openRows()).toEqual([])

  drawOnPage(<Table renderExpanded={renderExpanded} expandMode="multiple" />)
  // Opens 1, 3 and 2, then closes 3. What is left comes in the order of the rows, not of the
  // clicks.
  for (const word of ['keen', 'lucid', 'abandon', 'lucid']) await press(word)
  expect(openRows()).toEqual(['1', '2'])
})

it('tells how wide it would be without a definition', async () => {
  const onNaturalWidthChange = vi.fn()
  drawOnPage(<Table onNaturalWidthChange={onNaturalWidthChange} />)
  drawOnPage(<Table onNaturalWidthChange={onNaturalWidthChange} showDefinition={false} />)
  drawOnPage(
    <Table onNaturalWidthChange={onNaturalWidthChange} showDefinition={false} showPhonetic={false} />,
  )
  // Relies on one report for each of the three drawings, in their order. A definition takes
  // whatever room there is, hence a word in place of a number.
  const [fill, withPhonetic, wordOnly] = onNaturalWidthChange.mock.calls.flat()
  expect(fill).toBe('fill')
  // The word takes 8 rem at least, and each column comes with a gap.
  expect(withPhonetic - wordOnly).toBe(100 + 16)
  // The 110 px asked for the word lie below the minimum of 128, so the minimum counts: 170 px in
  // all, and 286 with the phonetic.
  expect(wordOnly).toBe(128 + 16 + 2 * 12 + 2)
})
