/*
 * Draws a list with its selection bar in a real browser and checks what needs layout, focus and
 * bubbling keys. Desk holds the count itself, so ticking and clearing take the bar through opening
 * and closing as in use. Two module variables carry facts out of the component to the tests: the
 * scroll padding of the latest render, and the keys that bubbled as far as the page. Drawing Desk
 * again with other props changes its width or takes the bar away.
 */
import { useState } from 'react'
import { beforeEach, expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { SelectionActionBar } from './SelectionActionBar'
import { SelectionActionBarScope } from './SelectionActionBarScope'
import { SelectionBarButton } from './SelectionBarButton'
import { selectionBarAnchorProps, selectionBarScrollPaddingClass } from './selection-classes'
import { useScrollPaddingBottom } from './use-scroll-padding'

interface DeskProps {
  readonly selected?: number
  readonly width?: number
  readonly notice?: string
  readonly clearDisabled?: boolean
  readonly hasBar?: boolean
}

const ends: { padding?: number } = {}
const pageKeys: string[] = []
// The array is shared by the tests, so keys from one would otherwise count in the next.
beforeEach(() => {
  pageKeys.length = 0
})

/** A list of 400 × 300 px in an area of 600 × 500 px. */
function Desk({ selected = 0, width = 600, notice, clearDisabled, hasBar = true }: DeskProps) {
  const [count, setCount] = useState(selected)
  // State rather than a ref: setting it renders Desk again, and the padding hook then gets the
  // element instead of null.
  const [list, setList] = useState<HTMLElement | null>(null)
  ends.padding = useScrollPaddingBottom(list)
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for the page, which has keys of its own
    <div style={{ width, height: 500, overflow: 'hidden' }} onKeyDown={({ key }) => pageKeys.push(key)}>
      <SelectionActionBarScope
        style={{ height: '100%' }}
        onReturnFocus={() => list?.focus()}
        bar={
          hasBar ? (
            <SelectionActionBar
              label="已选单词操作"
              selectedCount={count}
              selectionCapacity={1250}
              notice={notice}
              clearDisabled={clearDisabled ?? false}
              onClear={() => setCount(0)}
            >
              <SelectionBarButton>学习选中的单词</SelectionBarButton>
            </SelectionActionBar>
          ) : null
        }
      >
        {/* A list inside has a bar and an anchor of its own. */}
        <SelectionActionBarScope bar={null}>
          <div {...selectionBarAnchorProps} />
        </SelectionActionBarScope>
        <div
          {...selectionBarAnchorProps}
          ref={setList}
          tabIndex={-1}
          className={selectionBarScrollPaddingClass}
          style={{ maxWidth: 400, height: 300, borderBottom: '1px solid' }}
        >
          <button type="button" onClick={() => setCount(1)}>
            tick
          </button>
        </div>
      </SelectionActionBarScope>
    </div>
  )
}

/**
 * Found by role, so a bar that is still fading out but already `aria-hidden` counts as gone.
 */
const bar = () => page.getByRole('region', { name: '已选单词操作' })
const clear = () => page.getByRole('button', { name: '取消选择' })
const frame = (element: Element | null | undefined) => {
  if (!element) throw new Error('not drawn')
  return element.getBoundingClientRect()
}
/**
 * A plain selector, as the tests need the element's frame, whatever its role or label.
 */
const capsule = () => document.querySelector<HTMLElement>('[data-slot="selection-action-bar"]')
const list = () => document.querySelector('[tabindex="-1"]')

it('opens with the first selected word, and gives the focus back to the list when it closes', async () => {
  drawOnPage(<Desk />)
  expect(bar().elements()).toEqual([])
  await page.getByText('tick').click()
  await expect.element(page.getByRole('status', { name: '已选 1 个' })).toBeVisible()
  await clear().click()
  // The button's parent is the list itself, which `onReturnFocus` focuses.
  await expect.element(page.getByText('tick').element().parentElement).toHaveFocus()
  expect(bar().elements()).toEqual([])
})

it('clears with Escape, which goes no further even while nothing can be cleared', async () => {
  drawOnPage(<Desk selected={3} clearDisabled />)
  // The bar answers Escape only when the key comes from inside it, so the focus has to be there
  // first.
  page.getByText('学习选中的单词').element().focus()
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('status', { name: '已选 3 个' })).toBeVisible()
  drawOnPage(<Desk selected={3} />)
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByText('tick').element().parentElement).toHaveFocus()
  // Both presses stopped at the bar: it halts the key before it looks at `clearDisabled`.
  expect(pageKeys).toEqual([])
  // Now the focus is on the list, outside the bar, so the same key reaches the page.
  await userEvent.keyboard('{Escape}')
  expect(pageKeys).toEqual(['Escape'])
})

it('shows a notice alone until something is selected', async () => {
  drawOnPage(<Desk notice="暂时不能判断这些词" />)
  // Anchored at both ends, the pattern also proves that the count, the action and the clear button
  // are absent.
  await expect.element(bar()).toHaveTextContent(/^暂时不能判断这些词$/)
  await page.getByText('tick').click()
  await expect.element(clear()).toBeVisible()
})

it('floats over the end of its own list, and wraps where that is too narrow', async () => {
  drawOnPage(<Desk selected={3} />)
  // Measured from the list, which ends 200 px above the bottom of its area, so this fails if the
  // bar ignores its anchor.
  const gap = frame(list()).bottom - frame(capsule()).bottom
  expect(gap).toBeCloseTo(8, 0)
  const centre = ({ left, width }: DOMRect) => left + width / 2
  expect(centre(frame(capsule()))).toBeCloseTo(centre(frame(list())), 0)
  const height = frame(capsule()).height
  // The list keeps free the bar's height and the gap twice: a bar 40 px high with a gap of 8 would
  // need 56.
  expect(ends.padding).toBeCloseTo(height + 2 * gap, 0)

  drawOnPage(<Desk selected={3} width={180} />)
  await expect.poll(() => frame(capsule()).width).toBeLessThanOrEqual(180)
  // A wrapped bar is taller, and the padding must grow with it; the extra 10 px rule out mere
  // rounding.
  await expect.poll(() => ends.padding).toBeGreaterThan(height + 2 * gap + 10)
  drawOnPage(<Desk selected={3} />)
  await expect.poll(() => ends.padding).toBeCloseTo(height + 2 * gap, 0)
  // Without a bar the scope clears its variables and announces the change; the draw after this one
  // checks that the room comes back.
  drawOnPage(<Desk selected={3} hasBar={false} />)
  await expect.poll(() => ends.padding).toBe(0)
  drawOnPage(<Desk selected={3} />)
  await expect.poll(() => ends.padding).toBeCloseTo(height + 2 * gap, 0)
})

it('stays in sight while what lies around it scrolls sideways', async () => {
  drawOnPage(
    <div data-testid="column" style={{ width: 300, overflow: 'auto' }}>
      <Desk selected={3} />
    </div>,
  )
  const column = page.getByTestId('column').element()
  // How far the capsule sticks out of the column at the left and at the right. Zero or less means
  // that the end is inside, so the larger of the two must not exceed half a pixel.
  const overhang = () => [
    frame(column).left - frame(capsule()).left,
    frame(capsule()).right - frame(column).right,
  ]
  expect(Math.max(...overhang())).toBeLessThanOrEqual(0.5)
  column.scrollLeft = 90
  // Scroll events come later than the assignment, hence the polling.
  await expect.poll(() => Math.max(...overhang())).toBeLessThanOrEqual(0.5)
})
