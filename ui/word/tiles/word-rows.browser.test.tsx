/*
 * Draws word rows and tiles in a real browser and checks what only computed styles, measured boxes
 * and real input can show. Rows are tried for concealed meanings, for the weight of the active
 * word and for controls that take the place of a cell; a tile is tried for where its presses go
 * and whether a long word fits. Styles that follow focus or hovering are polled until they settle.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { listRowSurfaceHostClass } from '@/ui/kit/surfaces/list-surfaces'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { Tooltip, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { WordStatusLight } from '@/ui/word/columns/WordStatusLight'
import { WordTable } from '@/ui/word/table/WordTable'
import { WordEntryRow } from './WordEntryRow'
import { WordEntryRowOverlay, wordEntryRowHostClass } from './WordEntryRowOverlay'
import { WordTile } from './WordTile'
import { WordTilePaper, WordTilePrimaryButton, WordTileShell } from './word-tile-surface'

beforeEach(moveMouseAway)

/**
 * Blur and opacity may sit on a box around the text rather than on the text's own element, so the
 * nearest such box is read. Text outside one is read directly, as for the font weight.
 */
const styleOf = (text: string) => {
  const element = page.getByText(text, { exact: true }).element()
  return getComputedStyle(element.closest('.concealable, .word-entry-row-first-slot') ?? element)
}

it('conceals a meaning until the keyboard or the mouse is on its row', async () => {
  drawOnPage(
    <>
      <button type="button">
        <WordEntryRow conceal spelling="candid" meaning="坦率的" />
      </button>
      <button type="button">
        <WordEntryRow conceal concealStatic spelling="frugal" meaning="节俭的" />
      </button>
    </>,
  )
  // One entry for each row, in the order drawn; the second row has `concealStatic` and is expected
  // to stay blurred throughout.
  const blurred = () => ['坦率的', '节俭的'].map((meaning) => styleOf(meaning).filter !== 'none')
  await expect.poll(blurred).toEqual([true, true])
  await userEvent.tab()
  await expect.poll(blurred).toEqual([false, true])
  // Focus moves on to the second button: the first row is concealed again, and the second does not
  // open even with focus on it.
  await userEvent.tab()
  await expect.poll(blurred).toEqual([true, true])
  // Focus is still on the second row, so it is the mouse alone that uncovers the first.
  await userEvent.hover(page.getByText('candid'))
  await expect.poll(blurred).toEqual([false, true])
})

// The table is told of its active row through `getRowState`, the row outside it through
// `data-active` on its host; both must lead to the same weight.
it('sets the word of the active row in stronger letters, whichever list it is in', () => {
  const rows = ['candid', 'frugal'].map((word) => ({ id: word, word, definition: null }))
  drawOnPage(
    <>
      <WordTable
        rows={rows}
        getRowState={({ id }) => ({ active: id === 'candid' })}
        wordColumnWidth={110}
        phoneticColumnWidth={100}
      />
      <div data-active="" className={listRowSurfaceHostClass}>
        <WordEntryRow spelling="keen" meaning={null} />
      </div>
    </>,
  )
  const weights = ['candid', 'frugal', 'keen'].map((word) => styleOf(word).fontWeight)
  expect(weights).toEqual(['600', '500', '600'])
})

it('shows the controls over a row in place of its last cell', async () => {
  drawOnPage(
    <div className={wordEntryRowHostClass}>
      <button type="button" className="w-full">
        <WordEntryRow
          spelling="candid"
          meaning="  "
          slots={{ first: 'Day 3' }}
          renderMeaning={() => 'a mark around nothing'}
        />
      </button>
      <WordEntryRowOverlay side="end">
        <button type="button">add</button>
      </WordEntryRowOverlay>
    </div>,
  )
  // The meaning is only spaces, which counts as none, so `renderMeaning` must not put its mark
  // around it.
  await expect.element(page.getByText('a mark around nothing')).not.toBeInTheDocument()
  const overlay = page.getByText('add', { exact: true }).element().parentElement ?? document.body
  // The cell's opacity, then that of the box around the control. They must swap, from 1 and 0 to 0
  // and 1, or the two would be drawn over each other.
  const shown = () => [styleOf('Day 3').opacity, getComputedStyle(overlay).opacity]
  await expect.poll(shown).toEqual(['1', '0'])
  // The first Tab lands on the row's own button, which is enough to bring the controls up.
  await userEvent.tab()
  await expect.poll(shown).toEqual(['0', '1'])
})

it('is pressed wherever a tile has no control of its own, and keeps a long word inside', async () => {
  const onOpen = vi.fn()
  const onRemove = vi.fn()
  drawOnPage(
    <Tooltip>
      <TooltipTrigger render={<WordTileShell style={{ width: 160, height: 144 }} />}>
        <WordTilePaper>
          <WordTile
            variant="grid"
            spelling="counterrevolutionary"
            definition="[[反|反]]革命的"
            statusLight={<WordStatusLight />}
            statusRow={
              <button type="button" onClick={onRemove}>
                remove
              </button>
            }
          />
        </WordTilePaper>
        <WordTilePrimaryButton aria-label="open" onClick={onOpen} />
      </TooltipTrigger>
    </Tooltip>,
  )
  const light = page.getByRole('img', { name: '学过' })
  const word = page.getByText('counterrevolutionary').element()
  // Content wider than its box would make `scrollWidth` the larger of the two.
  expect(word.scrollWidth).toBeLessThanOrEqual(word.clientWidth)
  expect(word.getBoundingClientRect().right).toBeLessThan(light.element().getBoundingClientRect().left)

  await userEvent.click(page.getByRole('button', { name: 'open' }))
  await userEvent.click(light)
  // One call comes from the button itself, the other from the light, whose press the shell passes
  // on to the primary button. That passed-on click bubbles up to the shell as well, but its target
  // is a button, so it is not passed on again.
  expect(onOpen).toHaveBeenCalledTimes(2)
  await userEvent.click(page.getByRole('button', { name: 'remove' }))
  // The remove button is a control of its own: its handler runs once and the count for opening
  // stays at 2.
  expect([onOpen.mock.calls.length, onRemove.mock.calls.length]).toEqual([2, 1])
})
