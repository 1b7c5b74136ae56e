/*
 * Tries the word table in a real browser, since the tests rest on layout, scrolling, focus and
 * animation frames. Most draw a table, act on it as a learner would and read the outcome from the
 * page by row id and ARIA attributes. What settles over several frames is polled for; where
 * nothing should change, a test waits a few frames or reads at once.
 */
import { useState } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { atNextPaint, drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { createRowPlayer } from './row-player'
import { WordTable } from './WordTable'
import type { WordTableProps, WordTableRowRecord } from './word-table'

beforeEach(moveMouseAway)

const words = (count: number): readonly WordTableRowRecord[] =>
  Array.from({ length: count }, (_, index) => ({
    id: `${index}`,
    word: `word${index}`,
    phonetic: '/wɜːd/',
    definition: 'n. 词',
  }))
/**
 * Far more rows than fit, for the tests about scrolling; the four below are all in sight together.
 */
const many = words(3000)
const few = words(4)

/**
 * The box has a fixed height that the table fills, so a long list scrolls inside the table and not
 * with the page.
 */
function drawTable(props: Partial<WordTableProps<WordTableRowRecord>>) {
  drawOnPage(
    <div style={{ width: 900, height: 400 }}>
      <WordTable rows={many} wordColumnWidth={160} phoneticColumnWidth={120} fillHeight {...props} />
    </div>,
  )
}

/**
 * Throws with the selector in the message, which spares the callers a null check.
 */
function find(selector: string): HTMLElement {
  const element = document.querySelector<HTMLElement>(selector)
  if (!element) throw new Error(`nothing matches ${selector}`)
  return element
}
/**
 * Looked up afresh on each call, because rows come and go while the table scrolls.
 */
const viewport = () => find('[data-scroll-view-viewport]')
const rowOf = (id: string | number) => find(`[data-row-id="${id}"]`)
const drawnRows = () => [...document.querySelectorAll<HTMLElement>('[data-row-id]')]
/**
 * Chains the promises so that each frame is asked for after the one before; asked for together,
 * they would all fall into the same frame.
 */
const nextFrames = (count: number) =>
  Array.from({ length: count }).reduce<Promise<unknown>>(
    (before) => before.then(() => new Promise(requestAnimationFrame)),
    Promise.resolve(),
  )

it('has only the rows in sight, and draws none again that stays there', async () => {
  const drawn = vi.fn<(id: string) => void>()
  const actions = {
    slots: 1,
    render: ({ id }: WordTableRowRecord) => {
      drawn(id)
      return <button type="button">动作</button>
    },
  }
  drawTable({ actions })
  expect(drawnRows().length).toBeGreaterThan(8)
  expect(drawnRows().length).toBeLessThan(40)
  // The header counts as row 1, so index 0 is announced as 2 and index 1500 as 1502.
  expect(rowOf(0).getAttribute('aria-rowindex')).toBe('2')
  // One call of `render` for each row on the page; a row drawn twice would make the difference
  // negative.
  await expect.poll(() => drawnRows().length - drawn.mock.calls.length).toBe(0)

  const before = drawnRows().map(({ dataset }) => dataset.rowId)
  // Forgets the first drawing, so that calls after the scroll show just what it caused. None may
  // be for a row that was there before.
  drawn.mockClear()
  viewport().scrollTop = 200
  await expect.poll(() => drawn.mock.calls.length).toBeGreaterThan(0)
  expect(drawn.mock.calls.flat().filter((id) => before.includes(id))).toEqual([])

  viewport().scrollTop = viewport().scrollHeight
  await expect.poll(() => drawnRows().at(-1)?.dataset.rowId).toBe('2999')
  await expect
    .poll(() => rowOf(2999).getBoundingClientRect().bottom - viewport().getBoundingClientRect().bottom)
    .toBeLessThan(1)
})

it('never paints a row that grows over the next one', async () => {
  drawTable({ rows: few })
  await nextFrames(2)
  // Set on the element itself, past React, so the table has to notice the new height by measuring.
  rowOf(1).style.height = '90px'
  const overlap = await atNextPaint(
    () => rowOf(1).getBoundingClientRect().bottom - rowOf(2).getBoundingClientRect().top,
  )
  // The default precision allows less than 0.005 px between the bottom of one row and the top of
  // the next.
  expect(overlap).toBeCloseTo(0)
})

/**
 * Holds the request as a caller would: a click sets the index, and settling sets it back to null.
 */
function LocatingTable() {
  const [index, setIndex] = useState<number | null>(null)
  return (
    <div style={{ height: 400 }}>
      <button type="button" onClick={() => setIndex(1500)}>
        定位
      </button>
      <WordTable
        rows={many}
        wordColumnWidth={160}
        phoneticColumnWidth={120}
        fillHeight
        scrollToItemIndex={index}
        onScrollToItemSettled={() => setIndex(null)}
      />
    </div>
  )
}

it('brings a located row to the middle, and is done at once with one that is not there', async () => {
  const onScrollToItemSettled = vi.fn()
  // The last index is 2999, so 3000 is one past the end: it is reported as settled and nothing
  // scrolls.
  drawTable({ scrollToItemIndex: 3000, onScrollToItemSettled })
  expect(onScrollToItemSettled).toHaveBeenCalled()
  await nextFrames(2)
  expect(viewport().scrollTop).toBe(0)

  drawOnPage(<LocatingTable />)
  await page.getByRole('button', { name: '定位' }).click()
  const middle = ({ top, bottom }: DOMRect) => (top + bottom) / 2
  await expect
    .poll(() => {
      // Until the row is drawn this gives undefined, which is not `true`, so the poll goes on.
      const row = document.querySelector('[data-row-id="1500"]')?.getBoundingClientRect()
      return row && Math.abs(middle(row) - middle(viewport().getBoundingClientRect())) < 2
    })
    .toBe(true)
})

it('follows a row until it is in sight, clear of the fades', async () => {
  const onFollowItemSettled = vi.fn<(row: HTMLElement) => void>()
  drawTable({ followItemIndex: 1500, onFollowItemSettled })
  await expect.poll(() => onFollowItemSettled.mock.calls.length).toBe(1)
  expect(onFollowItemSettled.mock.calls[0]?.[0].getAttribute('aria-rowindex')).toBe('1502')
  const fadeHeight = 24
  const isInSight = () => {
    const { top, bottom } = rowOf(1500).getBoundingClientRect()
    const sight = viewport().getBoundingClientRect()
    // One pixel of leeway for rounding: with the viewport's top at 0, a row at 23.5 passes and one
    // at 23 does not.
    return top > sight.top + fadeHeight - 1 && bottom < sight.bottom - fadeHeight + 1
  }
  expect(isInSight()).toBe(true)

  viewport().scrollTop = viewport().scrollHeight
  await expect.poll(() => drawnRows().at(-1)?.dataset.rowId).toBe('2999')
  // The index is the same as before, so the new key alone asks for the row again after the scroll
  // to the end.
  drawTable({ followItemIndex: 1500, followRequestKey: 1, onFollowItemSettled })
  await expect.poll(() => onFollowItemSettled.mock.calls.length).toBe(2)
  expect(isInSight()).toBe(true)
})

it('takes the focus from a row that scrolls away, and hands it on to one in sight', async () => {
  drawTable({ onWordClick: () => {} })
  page.getByRole('button', { name: 'word3', exact: true }).element().focus()
  // Takes the focused row out of the page. Without a new holder the focus would fall to the body,
  // and Tab would lose its place in the table.
  viewport().scrollTop = 50_000
  await expect.poll(() => document.activeElement === viewport()).toBe(true)
  expect(viewport().scrollTop).toBe(50_000)

  await userEvent.keyboard('{Tab}')
  expect(document.activeElement?.textContent).toBe('word1220')
  // A precision of -2 allows less than 50 px of drift, so Tab may nudge the view but not jump back
  // to the start.
  expect(viewport().scrollTop).toBeCloseTo(50_000, -2)
})

/**
 * Puts a button, a phonetic, an info cell and an action into each row, so that clicks on them can
 * be told from clicks on the row.
 */
function SelectableTable({ onWordClick, onPhoneticClick }: Partial<WordTableProps<WordTableRowRecord>>) {
  const [selectedIds, onSelectedIdsChange] = useState<ReadonlySet<string>>(new Set())
  return (
    <div style={{ width: 900 }}>
      <WordTable
        rows={few}
        wordColumnWidth={160}
        phoneticColumnWidth={120}
        selection={{ selectedIds, onSelectedIdsChange }}
        onWordClick={onWordClick}
        onPhoneticClick={onPhoneticClick}
        infoColumns={[{ id: 'round', header: '轮次', widthPx: 60, render: () => <i>R1</i> }]}
        actions={{ slots: 1, render: ({ word }) => <button type="button">移出 {word}</button> }}
      />
    </div>
  )
}
const selected = () =>
  drawnRows()
    .filter((row) => row.getAttribute('aria-selected') === 'true')
    .map(({ dataset }) => dataset.rowId)

it('selects by a click on a row, and not by one on what stands in it', async () => {
  const onWordClick = vi.fn()
  const onPhoneticClick = vi.fn()
  drawOnPage(<SelectableTable onWordClick={onWordClick} onPhoneticClick={onPhoneticClick} />)
  const inRow = page.elementLocator(rowOf(1))
  await inRow.getByRole('button', { name: 'word1', exact: true }).click()
  await inRow.getByRole('button', { name: '播放word1的发音' }).click()
  await inRow.getByText('R1').click()
  await inRow.getByRole('button', { name: '移出 word1' }).click()
  // The handlers receive the row object itself, not its id.
  expect([onWordClick.mock.calls[0]?.[0], onPhoneticClick.mock.calls[0]?.[0]]).toEqual([few[1], few[1]])
  expect(selected()).toEqual([])

  await inRow.getByText('n. 词').click()
  await expect.poll(selected).toEqual(['1'])
  // The plain click made row 1 the start of the range, so Shift on row 3 takes row 2 as well.
  await page
    .elementLocator(rowOf(3))
    .getByText('n. 词')
    .click({ modifiers: ['Shift'] })
  await expect.poll(selected).toEqual(['1', '2', '3'])
  // A browser answers a Shift click by marking text up to it; nothing may stay marked.
  expect(getSelection()?.toString()).toBe('')
  await page.getByRole('checkbox', { name: '选择 word2' }).click()
  await expect.poll(selected).toEqual(['1', '3'])
})

it('ticks a row with Enter, not with Space', async () => {
  drawOnPage(<SelectableTable />)
  page.getByRole('checkbox', { name: '选择 word0' }).element().focus()
  // Space would tick a native checkbox, so the first check shows that it is held back here.
  await userEvent.keyboard(' ')
  expect(selected()).toEqual([])
  await userEvent.keyboard('{Enter}')
  await expect.poll(selected).toEqual(['0'])
})

it('opens a row by click and key, from where the others then make room', async () => {
  // The content is exactly 80 px high, which is how far row 1 has to move down.
  drawTable({ rows: few, renderExpanded: ({ id }) => <p style={{ height: 80 }}>更多 {id}</p> })
  const top = () => rowOf(1).getBoundingClientRect().top
  const closedTop = top()
  rowOf(0).focus()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('cell', { name: '更多 0' })).toBeVisible()
  expect(rowOf(0).getAttribute('aria-expanded')).toBe('true')
  await expect.poll(top).toBe(closedTop + 80)

  // A click within the opened content must not count as one on the row, which would close it.
  await page.getByText('更多 0').click()
  await nextFrames(2)
  expect(rowOf(0).getAttribute('aria-expanded')).toBe('true')

  rowOf(0).click()
  await expect.poll(() => rowOf(0).getAttribute('aria-expanded')).toBe('false')
  // Read as soon as the row is marked closed: row 1 is still on its way up, which shows that it
  // glides instead of jumping.
  expect(top()).toBeGreaterThan(closedTop)
  await expect.poll(top).toBe(closedTop)
  // No inline style may be left after the move; both a missing attribute and an empty one pass.
  await expect.poll(() => rowOf(1).parentElement?.getAttribute('style')).toBeFalsy()
})

it('leaves a row in its place when its move is cut short', async () => {
  drawTable({ rows: few })
  const row = rowOf(1)
  const player = createRowPlayer()
  // Plays a move of 100 px straight on the element, without the table, and stops it after three
  // frames, while it is under way.
  player.play(new Map([[row, { y: 100, transition: 'disclose', enter: false, closing: false }]]))
  await nextFrames(3)
  player.stop()
  await nextFrames(3)
  // A leftover transform would keep the row drawn away from its place in the layout.
  expect(getComputedStyle(row).transform).toBe('none')
})
