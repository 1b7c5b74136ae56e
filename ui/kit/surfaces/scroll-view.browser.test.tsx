/*
 * Drives scroll views with the wheel, the keyboard and direct scrolling, and reads back what the
 * browser made of it. One view nested in another serves the tests of the fading edges and of the
 * wheel; the others draw views of their own. Results that follow a scroll are polled, since they
 * may arrive some frames later.
 */
import type { ReactNode } from 'react'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { ScrollView } from './ScrollView'
import { ScrollViewCorner } from './ScrollViewCorner'

const inner = () => page.getByLabelText('内层').element()
/**
 * The label sits on the element that scrolls, while the fades are pseudo-elements of its parent:
 * first the top edge, then the bottom one.
 */
const fades = () => {
  const view = inner().parentElement ?? document.body
  return ['::before', '::after'].map((layer) => getComputedStyle(view, layer).opacity)
}

function drawNested(innerContent: ReactNode) {
  drawOnPage(
    <ScrollView height="fixed" aria-label="外层">
      <ScrollView height="max" aria-label="内层">
        {innerContent}
      </ScrollView>
      <div style={{ height: 900 }} />
    </ScrollView>,
  )
}

it('fades the edges behind which content continues', async () => {
  drawNested(<div style={{ height: 600 }} />)
  await expect.poll(fades).toEqual(['0', '1'])
  inner().scrollTop = 100
  await expect.poll(fades).toEqual(['1', '1'])
  // More than can be scrolled; the browser stops at the end, where only the top edge still hides
  // content.
  inner().scrollTop = 600
  await expect.poll(fades).toEqual(['1', '0'])

  drawNested(<div style={{ height: 20 }} />)
  await expect.poll(fades).toEqual(['0', '0'])
})

it('leaves the wheel to the area outside when its own content fits', async () => {
  drawNested(<p>短内容</p>)
  const outer = page.getByLabelText('外层').element()
  // The inner view has nothing to scroll, so the wheel must reach the outer one, which the tall
  // block makes scrollable.
  await userEvent.wheel(page.getByText('短内容'), { delta: { y: 120 } })
  await expect.poll(() => outer.scrollTop).toBeGreaterThan(0)
})

it('is a stop of the Tab key with a name, or where the keyboard could not scroll it otherwise', async () => {
  const text = <p style={{ height: 900 }}>长文</p>
  drawOnPage(
    <>
      <ScrollView height="fixed">
        <button type="button">按钮</button>
        {text}
      </ScrollView>
      <ScrollView height="fixed">{text}</ScrollView>
      <ScrollView height="fixed" aria-label="单词">
        <button type="button">按钮</button>
        {text}
      </ScrollView>
    </>,
  )
  // The first view has no name and holds a button, so Tab passes over the view itself and lands on
  // the button.
  await userEvent.tab()
  expect(document.activeElement?.tagName).toBe('BUTTON')
  await userEvent.tab()
  // The second view has neither a name nor a control, so it takes the focus itself; otherwise the
  // arrow key could not scroll it.
  expect(document.activeElement?.textContent).toBe('长文')
  await userEvent.keyboard('{ArrowDown}')
  await expect.poll(() => document.activeElement?.scrollTop).toBeGreaterThan(0)
  await userEvent.tab()
  // A name makes the third view a stop of its own, ahead of the button in it.
  expect(document.activeElement?.getAttribute('aria-label')).toBe('单词')
})

it('keeps a corner action in sight and the last line clear of it', async () => {
  drawOnPage(
    <ScrollView height="fixed" aria-label="内层">
      <div style={{ height: 900 }} />
      <p>最后一行</p>
      <ScrollViewCorner>
        <button type="button">回到顶部</button>
      </ScrollViewCorner>
    </ScrollView>,
  )
  const action = page.getByText('回到顶部').element()
  // Read before scrolling, as the fixed mark: at the end the last line must finish above it, and
  // the action must not have moved.
  const { top } = action.getBoundingClientRect()
  expect(top).toBeLessThan(inner().getBoundingClientRect().bottom)
  inner().scrollTop = 2000
  await expect
    .poll(() => page.getByText('最后一行').element().getBoundingClientRect().bottom)
    .toBeLessThan(top)
  expect(action.getBoundingClientRect().top).toBe(top)
})
