/*
 * Tests in a real browser what choice controls do with layout, computed styles and key presses:
 * how ticks enter, where a press lands, how the thumb follows the choice, and how focus and choice
 * are told apart. The mouse is moved away before each test, so that no hover carries over. What
 * settles only after a render or a transition is polled and not read once.
 */
import { useState } from 'react'
import { beforeEach, expect, it } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { Toggle } from '@/ui/kit/buttons/Toggle'
import { Tabs, TabsList, TabsTrigger } from '@/ui/kit/tabs/tabs'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { Tooltip, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { Checkbox } from './Checkbox'
import { Input } from './Input'
import { InputGroup } from './InputGroup'
import { RadioGroup } from './RadioGroup'
import { RadioGroupItem } from './RadioGroupItem'
import { SegmentedControl } from './SegmentedControl'
import { Switch } from './Switch'

beforeEach(moveMouseAway)

/**
 * The entry of each mark in the document, in document order; an empty list means that no mark is
 * drawn.
 */
const entries = () =>
  [...document.querySelectorAll<HTMLElement>('[data-check-entry]')].map((mark) => mark.dataset.checkEntry)

/**
 * The boxes have no change handler and follow `all` alone, so one press ticks all of them in the
 * same render.
 */
function Rows({ count }: { count: number }) {
  const [all, setAll] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setAll(!all)}>
        全选
      </button>
      {Array.from({ length: count }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike
        <Checkbox key={row} checked={all} />
      ))}
    </>
  )
}

it('pops a tick that the learner sets, not one that was there, nor a whole list of them', async () => {
  drawOnPage(<Checkbox defaultChecked aria-label="已选" />)
  expect(entries()).toEqual(['instant'])
  // Unticks the box and waits until its mark is gone, so that the 'pop' further down can only come
  // from a new mark and not from the one that was there at first.
  await page.getByRole('checkbox').click()
  await expect.poll(entries).toEqual([])
  await page.getByRole('checkbox').click()
  expect(entries()).toEqual(['pop'])

  drawOnPage(<Rows count={5} />)
  await page.getByText('全选').click()
  // Five is one more than the four that may pop together, so none of them does.
  expect(entries()).toEqual(Array(5).fill('instant'))
})

it('takes a press beside its small box, also where a tooltip tells more of it', () => {
  drawOnPage(
    <Tooltip>
      <TooltipTrigger render={<Checkbox aria-label="全选" className="m-8" />} />
    </Tooltip>,
  )
  const box = page.getByRole('checkbox').element()
  const { left, top } = box.getBoundingClientRect()
  // The point lies 5px to the left of the box and 5px above it, so a hit there can only come from
  // an area that the control adds around itself. The margin keeps that point within the page.
  expect(document.elementFromPoint(left - 5, top - 5)).toBe(box)
})

/**
 * Starts at 'none', which is not among the options, so nothing is chosen at first. The scale
 * stands in for a popup halfway through opening: something 100px wide measures 97px on screen, so
 * positions measured there differ from those of the layout.
 */
function View() {
  const [view, setView] = useState<'list' | 'grid' | 'none'>('none')
  return (
    <div style={{ scale: 0.97 }}>
      <output>{view}</output>
      <SegmentedControl<typeof view>
        ariaLabel="单词视图"
        options={[
          { value: 'list', label: '列表' },
          { value: 'grid', label: '网格', tooltip: '每行四个' },
        ]}
        value={view}
        onValueChange={setView}
      />
    </div>
  )
}

it('moves its thumb under the chosen option, inside a popup that is still growing', async () => {
  drawOnPage(<View />)
  const thumb = () => document.querySelector<HTMLElement>('[data-segmented-indicator]')
  // Rounded to whole pixels, so that fractions left by the scale do not matter. A missing element
  // gives -1.
  const left = (element: Element | null) => Math.round(element?.getBoundingClientRect().left ?? -1)
  // The thumb is in the document even while nothing is chosen; only its state says that it is off.
  expect(thumb()?.dataset.state).toBe('off')
  await page.getByRole('radio', { name: '网格' }).click()
  await expect.element(page.getByRole('status')).toHaveTextContent('grid')
  expect(thumb()?.dataset.state).toBe('on')
  // The thumb may still be sliding when its state is already 'on', hence the poll.
  await expect.poll(() => left(thumb())).toBe(left(page.getByRole('radio', { name: '网格' }).element()))
})

it('shows on which control the keyboard is, also when all of them hold a mistake', async () => {
  drawOnPage(
    <>
      <Input aria-label="邮箱" aria-invalid />
      <Checkbox aria-label="同意" aria-invalid />
      <InputGroup>
        <input aria-label="词根" aria-invalid />
      </InputGroup>
    </>,
  )
  // The frames come in document order, which is also the order of Tab here, so one press per round
  // reaches the next of them. In the group the focus goes to the input inside, which is why the
  // check is `contains`.
  for (const frame of document.querySelectorAll(
    '[data-slot=input], [data-slot=checkbox], [data-slot=input-group]',
  )) {
    const ring = () => getComputedStyle(frame).boxShadow
    // Read before the focus arrives, when the frame already looks invalid. Focus has to change
    // that shadow, or a keyboard user could not tell one wrong field from another.
    const before = ring()
    await userEvent.tab()
    expect(frame.contains(document.activeElement)).toBe(true)
    await expect.poll(ring).not.toBe(before)
  }
})

it('tells under a contrast theme of the system what is chosen, and where the focus is', async () => {
  // Goes through the browser's debugging protocol, as a page cannot switch forced colours on by
  // itself. The setting outlasts a drawing, so the test ends by passing the empty value, which
  // lifts it.
  const forceColors = (value: 'active' | '') =>
    cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'forced-colors', value }] })
  await forceColors('active')
  const ways = ['a', 'b'] as const
  drawOnPage(
    <>
      <Switch defaultChecked />
      <Switch />
      <RadioGroup defaultValue="a">
        {ways.map((way) => (
          <RadioGroupItem key={way} value={way} />
        ))}
      </RadioGroup>
      <SegmentedControl
        ariaLabel="段"
        options={ways.map((value) => ({ value, label: value }))}
        value="a"
        onValueChange={() => {}}
      />
      <Tabs defaultValue="a">
        <TabsList>
          {ways.map((way) => (
            <TabsTrigger key={way} value={way}>
              {way}
            </TabsTrigger>
          ))}
        </TabsList>
      </Tabs>
      <Toggle defaultPressed>a</Toggle>
      <Toggle>b</Toggle>
    </>,
  )
  // Switches, radios, segments, tabs and toggles each come as a pair with the chosen one first,
  // which makes 5 x 2 = 10. The comparison below relies on that order.
  const controls = [
    ...document.querySelectorAll<HTMLElement>('[role=switch], [role=radio], [role=tab], [aria-pressed]'),
  ]
  const grounds = () => controls.map((control) => getComputedStyle(control).backgroundColor)
  expect(controls).toHaveLength(10)
  // Compares each even index with the one after it, 0 with 1, 2 with 3, and keeps the pairs whose
  // backgrounds are the same. The list has to become empty; it is polled because the colours may
  // still be fading.
  await expect
    .poll(() => grounds().filter((ground, index) => index % 2 === 0 && ground === grounds()[index + 1]))
    .toEqual([])
  // Seven stops for ten controls: the radio group, the segmented control and the tab list are each
  // entered once by Tab, while each switch and each toggle is a stop of its own.
  for (const name of ['switch', 'switch', 'radio', 'segment', 'tab', 'toggle', 'toggle']) {
    await userEvent.tab()
    const { outlineStyle, outlineOffset } = getComputedStyle(document.activeElement ?? document.body)
    expect(outlineStyle, name).toBe('solid')
    // Right at the edge it would only make what is chosen a little larger.
    expect(outlineOffset, name).not.toBe('0px')
  }
  await forceColors('')
})
