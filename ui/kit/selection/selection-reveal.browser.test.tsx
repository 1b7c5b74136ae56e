/*
 * Drives a list of checkboxes by keyboard in a real browser, to check when each one shows and
 * which keys tick it. Rows prints the selected ids and whether Shift was held into an `output`,
 * which the test reads back, while `rowKeys` records what bubbles out to a row.
 */
import { useState } from 'react'
import { beforeEach, expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Checkbox } from '@/ui/kit/fields/Checkbox'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { SelectionReveal } from './SelectionReveal'
import { selectionRevealHostClass, selectionRevealRestClass } from './selection-classes'
import { useSelectionMode } from './use-selection-mode'

// Hovering a row shows its checkbox too, so a mouse left over one would spoil the opacity checks.
beforeEach(moveMouseAway)

const words = ['apple', 'banana', 'cherry']
const rowKeys: string[] = []

function Rows({ shown = words }: { readonly shown?: readonly string[] }) {
  const selection = useSelectionMode(shown, (word) => word)
  const [withShift, setWithShift] = useState(false)
  return (
    <>
      <output>{`${[...selection.selectedIds]} ${withShift}`}</output>
      {shown.map((word) => (
        // biome-ignore lint/a11y/noStaticElementInteractions: stands for a row with keys of its own
        <div
          key={word}
          className={selectionRevealHostClass}
          onKeyUp={({ key }) => rowKeys.push(key)}
          onKeyDown={({ key }) => rowKeys.push(key)}
        >
          <SelectionReveal>
            <Checkbox
              aria-label={word}
              checked={selection.selectedIds.has(word)}
              onCheckedChange={(on, { event }) => {
                // Enter arrives here as a click made by SelectionReveal, which copies `shiftKey`
                // from the key press.
                setWithShift('shiftKey' in event && event.shiftKey === true)
                selection.toggleItem(word, on)
              }}
            />
          </SelectionReveal>
          <span className={selectionRevealRestClass}>rest of {word}</span>
        </div>
      ))}
    </>
  )
}

const checkbox = (name: string) => page.getByRole('checkbox', { name })
const opacity = (name: string) => {
  // The fading is done by the wrapper around the checkbox, not by the checkbox.
  const reveal = checkbox(name).element().parentElement
  return reveal && getComputedStyle(reveal).opacity
}
/**
 * An `output` element has the role `status` by itself.
 */
const ticked = () => page.getByRole('status')

it('ticks a row that the keyboard reaches with Enter, while Space ticks nothing', async () => {
  drawOnPage(<Rows />)
  expect(opacity('banana')).toBe('0')
  await userEvent.tab()
  await userEvent.tab()
  await expect.element(checkbox('banana')).toHaveFocus()
  await expect.poll(() => [opacity('banana'), opacity('cherry')]).toEqual(['1', '0'])
  await expect.element(page.getByText('rest of banana')).not.toBeVisible()

  rowKeys.length = 0
  await userEvent.keyboard(' ')
  // One entry, not two: the key down reaches the row, but the key up is stopped in the capture
  // phase, before it could tick the checkbox.
  expect(rowKeys).toEqual([' '])
  await expect.element(ticked()).toHaveTextContent('false')
  await userEvent.keyboard('{Enter}')
  await expect.element(ticked()).toHaveTextContent('banana false')
  await userEvent.keyboard('{Shift>}{Enter}{/Shift}')
  await expect.element(ticked()).toHaveTextContent('true')
  // Banana has to end up ticked for the next check.
  await userEvent.keyboard('{Enter}')

  await userEvent.tab()
  // Cherry shows because it has the focus, banana because it is ticked.
  await expect.poll(() => [opacity('banana'), opacity('cherry')]).toEqual(['1', '1'])
  drawOnPage(<Rows shown={['apple', 'cherry']} />)
  // No id stands before `false`: banana left the selection along with its row.
  await expect.element(ticked()).toHaveTextContent(/^false$/)
})
