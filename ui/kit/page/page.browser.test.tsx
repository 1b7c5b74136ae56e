/*
 * Checks text fitting, CSS lengths and page layout against real boxes in the browser. `Fitted`
 * runs the hook on a heading in a padded container, and the helpers read back the size the hook
 * wrote and the width the text takes. The expected numbers rest on a root font size of 16 px, so a
 * test that changes it relies on `afterEach` to restore it.
 */
import { useRef } from 'react'
import { afterEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { AppWorkspace } from './AppWorkspace'
import type { PageContentWidth } from './content-width'
import { parseCssLengthPx } from './css-length'
import { PageContentViewport } from './PageContentViewport'
import { type FitTextOptions, useFitText } from './use-fit-text'

afterEach(() => document.documentElement.removeAttribute('style'))

const nextFrame = () => new Promise(requestAnimationFrame)

interface FittedProps extends Partial<FitTextOptions> {
  readonly width: number
}

function Fitted({ width, text = 'counterrevolutionary', ...options }: FittedProps) {
  const containerRef = useRef<HTMLDivElement>(null)
  const { ref, ready, overflowAtMin } = useFitText({ text, containerRef, ...options })
  return (
    <div ref={containerRef} style={{ width, padding: '0 10px', boxSizing: 'border-box' }}>
      <h1
        ref={ref}
        data-ready={ready}
        data-overflows={overflowAtMin}
        className="text-(length:--fit-font-size) font-bold tracking-tight whitespace-nowrap [--fit-font-size-max:4rem] [--fit-font-size-min:1rem]"
      >
        {text}
      </h1>
    </div>
  )
}

const word = () => document.querySelector('h1') ?? document.body
/**
 * NaN as long as no size has been written on the heading.
 */
const fontSize = () => Number.parseFloat(word().style.getPropertyValue('--fit-font-size'))
const textWidth = () => {
  // The heading is a block as wide as its container, so a range measures the text itself.
  const range = document.createRange()
  range.selectNodeContents(word())
  return range.getBoundingClientRect().width
}

it('makes a text as large as its container and its limits allow', async () => {
  drawOnPage(<Fitted width={320} />)
  await expect.poll(() => word().dataset.ready).toBe('true')
  // 320 px less twice 10 of padding leaves 300, and more than 95% of that must be used.
  expect(textWidth()).toBeGreaterThan(300 * 0.95)
  expect(textWidth()).toBeLessThanOrEqual(300)

  drawOnPage(<Fitted width={320} reserve={60} stateKey="with a mark" />)
  // The reserve comes off the room: 300 - 60 = 240.
  expect(textWidth()).toBeLessThanOrEqual(240)
  drawOnPage(<Fitted width={60} />)
  // Here 40 px are left, too few even at the minimum of 1rem, which is 16 px.
  await expect.poll(fontSize).toBe(16)
  await expect.poll(() => word().dataset.overflows).toBe('true')

  document.documentElement.style.fontSize = '20px'
  // Limits in rem follow the root: 1rem is now 20 px, and the maximum of 4rem below becomes 80.
  await expect.poll(fontSize).toBe(20)
  drawOnPage(<Fitted width={2000} />)
  await expect.poll(fontSize).toBe(80)
  await expect.poll(() => word().dataset.overflows).toBe('false')
})

it('lets only a new state of the text animate its size', async () => {
  const isMeasuring = () => word().hasAttribute('data-fit-measuring')
  drawOnPage(<Fitted width={300} stateKey="hidden" />)
  expect(isMeasuring()).toBe(true)
  await expect.poll(() => word().dataset.ready).toBe('true')
  await expect.poll(isMeasuring).toBe(false)
  const before = fontSize()
  drawOnPage(<Fitted width={300} stateKey="revealed" reserve={50} />)
  expect(fontSize()).toBeLessThan(before)
  // A new `stateKey` leaves the measuring mark off, so the size may animate; a new text under the
  // same key sets it.
  expect(isMeasuring()).toBe(false)
  drawOnPage(<Fitted width={300} stateKey="revealed" text="counter" />)
  expect(isMeasuring()).toBe(true)
})

it('waits for a container without any width, and for nothing where there is nothing to fit', async () => {
  drawOnPage(<Fitted width={0} />)
  await nextFrame()
  // Padding fills the box, so there is no width to fit yet: no size is written and the text is not
  // ready.
  expect([fontSize(), word().dataset.ready]).toEqual([Number.NaN, 'false'])
  drawOnPage(<Fitted width={300} />)
  expect(fontSize()).toBeGreaterThan(16)
  for (const options of [{ disabled: true }, { text: '' }, { maxFontSizeVar: '--no-such-size' as const }]) {
    // The key gives a fresh component to each set of options, so no size from before is left.
    drawOnPage(<Fitted key={JSON.stringify(options)} width={300} {...options} />)
    expect([fontSize(), word().dataset.ready]).toEqual([Number.NaN, 'true'])
  }
})

it('reads lengths that have a unit', () => {
  document.body.style.fontSize = '10px'
  const lengths = [' 12px', '-.5rem', '2em', '0', '2', '1.5', 'calc(1px)', '']
  const read = lengths.map((length) => parseCssLengthPx(length, document.body))
  document.body.removeAttribute('style')
  // `-.5rem` is half of the root's 16 px and `2em` twice the body's 10. Zero needs no unit; other
  // bare numbers do.
  expect(read).toEqual([12, -8, 20, 0, Number.NaN, Number.NaN, Number.NaN, Number.NaN])
})

it.each<[PageContentWidth, boolean, number]>([
  ['reading', false, 28 * 16],
  ['reading', true, 28 * 16],
  ['medium', false, 56 * 16 - 48],
  ['medium', true, 56 * 16 - 48],
])('gives the content of a %s page (header: %s) %i px in the middle', (width, hasHeader, expected) => {
  drawOnPage(
    <div style={{ width: 1400, height: 300 }}>
      <PageContentViewport width={width} gutter="overlay" header={hasHeader && <h1>计划</h1>}>
        <main style={{ height: 900 }} />
      </PageContentViewport>
    </div>,
  )
  const content = document.querySelector('main')?.getBoundingClientRect()
  // `reading` keeps its full 448 px, as the padding lies outside; `medium` gives up 24 px on both
  // sides of its 896.
  expect(content?.width).toBe(expected)
  expect((content?.left ?? 0) + (content?.width ?? 0) / 2).toBeCloseTo(700, 0)
})

it("gives a page's own workspace all the room of the window's, which leaves the title bar free once", () => {
  drawOnPage(
    <div className="flex h-80 flex-col">
      <AppWorkspace>
        <AppWorkspace data-testid="recap" aria-label="回顾">
          <p>内容</p>
        </AppWorkspace>
      </AppWorkspace>
    </div>,
  )
  const own = page.getByTestId('recap').element()
  const { top, height } = own.getBoundingClientRect()
  expect(own.getAttribute('aria-label')).toBe('回顾')
  // Equal tops show that the inner workspace adds no title bar padding of its own.
  expect(page.getByText('内容').element().getBoundingClientRect().top).toBe(top)
  expect(top).toBeGreaterThan(0)
  expect(top + height).toBe(320)
})
