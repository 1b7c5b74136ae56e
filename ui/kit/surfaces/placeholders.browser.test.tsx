/*
 * Checks loading placeholders as the browser paints them: the highlights run in step, the fill
 * stands out from its ground in both themes, and the number of rows follows the visible space.
 * Positions, colours and counts are read from the drawn page, mostly by polling, because
 * animations and resize observers report only after a frame.
 */
import { useRef } from 'react'
import { expect, it } from 'vitest'
import { contrastRatio, layOver, paintedColor } from '@/ui/kit/theme/color-contrast.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { ScrollView } from './ScrollView'
import { Skeleton } from './Skeleton'
import { useFillRowCount } from './use-fill-row-count'

/** Where each highlight stands in the window, all read at one moment. */
function highlights(): number[] {
  return [...document.querySelectorAll('.loading-skeleton')].map((skeleton) => {
    const { transform } = getComputedStyle(skeleton, '::after')
    // The horizontal shift of the transform is added to the skeleton's own left edge. A skeleton
    // at 140 starts at `-100% - 140px`, so the sum is -100% of the highlight's width, just as for
    // one at 0.
    return Math.round(skeleton.getBoundingClientRect().left + new DOMMatrix(transform).e)
  })
}

it('sweeps one highlight over all skeletons, whenever and wherever they appeared', async () => {
  const draw = (lefts: readonly number[]) =>
    drawOnPage(
      lefts.map((left) => <Skeleton key={left} style={{ marginLeft: left, width: 80, height: 20 }} />),
    )
  draw([0])
  const [first] = document.getAnimations()
  await first?.ready
  const started = highlights()[0]
  await expect.poll(() => highlights()[0]).not.toBe(started)
  // The second skeleton joins while the first is already under way, so equal positions show a
  // shared start time and not merely a shared first frame.
  draw([0, 140])
  await expect.poll(() => new Set(highlights()).size).toBe(1)
})

it.each(['light', 'dark'])('can be seen on every surface (%s)', (theme) => {
  const surfaces = ['background', 'card', 'popover', 'surface-inset', 'surface-inset-accent', 'muted']
  drawOnPage(
    <div className={theme}>
      {surfaces.map((name) => (
        <div key={name} style={{ backgroundColor: `var(--${name})` }}>
          <Skeleton />
        </div>
      ))}
    </div>,
  )
  const contrasts = [...document.querySelectorAll('.loading-skeleton')].map((skeleton) => {
    const [fill, ground] = [skeleton, skeleton.parentElement ?? skeleton].map((element) =>
      paintedColor(getComputedStyle(element).backgroundColor),
    )
    // The fill may be translucent, so it is laid over its ground before comparing. Without a
    // readable colour the ratio counts as 1, no contrast at all, and the test fails.
    return fill && ground ? contrastRatio(layOver(fill, ground), ground) : 1
  })
  expect(Math.min(...contrasts)).toBeGreaterThan(1.2)
})

function Rows({ isGrid = false }: { readonly isGrid?: boolean }) {
  const listRef = useRef<HTMLDivElement>(null)
  const count = useFillRowCount(listRef, 3)
  return (
    <div
      ref={listRef}
      data-count={count}
      style={isGrid ? { display: 'grid', gridTemplateColumns: 'repeat(3, 1fr)' } : undefined}
    >
      {Array.from({ length: count }, (_, row) => `${row}`).map((row) => (
        <div key={row} style={{ height: 44 }} />
      ))}
    </div>
  )
}

/**
 * Without a list on the page this is NaN, which meets no expectation, so polling goes on.
 */
const rowCount = () => Number(document.querySelector<HTMLElement>('[data-count]')?.dataset.count)

it('counts the placeholder rows that can be seen', async () => {
  const inView = (rows: React.ReactNode) => (
    <ScrollView className="h-[320px]">
      <div style={{ height: 20 }} />
      {rows}
    </ScrollView>
  )
  drawOnPage(inView(<Rows />))
  // The spacer leaves 300 of the 320 pixels, and 300 / 44 is 6.8, rounded up to 7 rows. The grid
  // below needs 7 rows of 3 columns, 21 in all.
  await expect.poll(rowCount).toBe(7)
  drawOnPage(inView(<Rows key="grid" isGrid />))
  await expect.poll(rowCount).toBe(21)

  drawOnPage(<Rows key="page" />)
  const rowsInWindow = Math.ceil(document.documentElement.clientHeight / 44)
  await expect.poll(rowCount).toBeLessThanOrEqual(rowsInWindow)
  // Added rows make the list taller, which sets off another measurement; a frame later the count
  // must still be within the window.
  await new Promise(requestAnimationFrame)
  expect(rowCount()).toBeLessThanOrEqual(rowsInWindow)
})
