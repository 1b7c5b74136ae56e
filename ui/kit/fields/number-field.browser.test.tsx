/*
 * Tests a number field with bounds of 5 and 20 in a real browser: what it reports for steps and
 * typing, when an entry is complete, and when the animated number gives way to the input.
 * `DailyWords` holds the value and writes changes and clamps into one list, so that their order
 * can be checked as well.
 */
import { useState } from 'react'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { NumberField, type NumberFieldProps } from './NumberField'

const told: string[] = []

function DailyWords({ start, ...rest }: { start: number | null } & Partial<NumberFieldProps>) {
  const [value, setValue] = useState(start)
  return (
    <NumberField
      ariaLabel="每日新词"
      min={5}
      max={20}
      value={value}
      onValueChange={(next) => {
        told.push(String(next))
        setValue(next)
      }}
      onClamp={(bound) => told.push(bound)}
      {...rest}
    />
  )
}
const input = () => page.getByRole('spinbutton', { name: '每日新词' })

// Reaching a bound is not the same as being stopped by it: from 6 a step down tells just '5',
// while from 5 it tells 'min 5'. Each further press is told again, hence 'max 20 max 20'. An empty
// field steps to the lower bound.
it.each([
  ['a step that reaches the bound', 6, '{ArrowDown}', '5'],
  ['a step against the bound', 5, '{ArrowDown}', 'min 5'],
  ['a step against the upper bound', 20, '{ArrowUp}{ArrowUp}', 'max 20 max 20'],
  ['a step away from it', 5, '{ArrowUp}', '6'],
  ['a lower number typed at the bound', 5, '{Control>}a{/Control}3', 'min 5'],
  ['an empty field', null, '{ArrowDown}', '5'],
])('tells of %s', async (_, start, keys, expected) => {
  drawOnPage(<DailyWords start={start} />)
  // The list is shared by all cases. It is emptied after the drawing, so that only what the keys
  // cause is counted.
  told.length = 0
  await input().click()
  await userEvent.keyboard(keys)
  expect(told.join(' ')).toBe(expected)
})

it.each(['Enter', 'Escape'])('is complete at %s, and keeps the focus', async (key) => {
  const committed: (number | null)[] = []
  drawOnPage(<DailyWords start={12} onValueCommitted={(value) => committed.push(value)} />)
  await input().fill('3')
  await userEvent.keyboard(`{${key}}`)
  // 3 lies below the minimum, so 5 is committed, and only once. Escape does the same as Enter here
  // and does not bring back the 12.
  expect(committed).toEqual([5])
  await expect.element(input()).toHaveValue('5')
  await expect.element(input()).toHaveFocus()
})

it('counts to its number until somebody types', async () => {
  drawOnPage(<DailyWords start={12} animated />)
  const overlay = () => getComputedStyle(document.querySelector('number-flow-react') ?? document.body)
  const textColor = () => getComputedStyle(input().element()).color
  // While the overlay shows the number, the input's own text is transparent, or the digits would
  // be seen twice. Focus swaps the two, and leaving the field swaps them back.
  expect([overlay().opacity, textColor()]).toEqual(['1', 'rgba(0, 0, 0, 0)'])
  await input().click()
  await expect.poll(() => overlay().opacity).toBe('0')
  expect(textColor()).not.toBe('rgba(0, 0, 0, 0)')
  await userEvent.tab()
  await expect.poll(() => overlay().opacity).toBe('1')
})
