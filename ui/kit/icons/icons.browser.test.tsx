/*
 * Measures drawn icons in a real browser: their size, colour, accessible name and the swap between
 * two faces. The theme is imported because the expected pixels and colours come from its classes.
 * Each test draws into a fresh React root, and `flushSync` puts the result into the DOM before the
 * next line measures it.
 */
import '../theme/theme.css'
import type { ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { IconWeightSwap } from './IconWeightSwap'
import { BookmarkIcon, SearchIcon, TrendUpIcon } from './icons'

let root: Root

beforeEach(() => {
  root = createRoot(document.body.appendChild(document.createElement('div')))
})
// Unmounts first, while React's nodes are still in the body, then empties the body for the next
// test.
afterEach(() => {
  flushSync(() => root.unmount())
  document.body.replaceChildren()
})

const draw = (content: ReactNode) => flushSync(() => root.render(content))

function face(selector: string) {
  const element = document.querySelector(selector)
  if (!element) throw new Error(`${selector} is not drawn`)
  const { width, height } = element.getBoundingClientRect()
  return { size: [width, height], color: getComputedStyle(element).color }
}

// One icon from Remix and one drawn in this kit, since both must obey the same rules.
it.each([SearchIcon, TrendUpIcon])(
  'takes size and colour from the text around, unless a class says more',
  (Icon) => {
    draw(
      <p style={{ fontSize: 20, color: 'rgb(1, 2, 3)' }}>
        <Icon id="plain" />
        <Icon id="own" className="size-icon-sm text-primary-foreground" />
      </p>,
    )
    // The default size of 1em at a font size of 20px gives 20 by 20.
    expect(face('#plain')).toEqual({ size: [20, 20], color: 'rgb(1, 2, 3)' })
    expect(face('#own')).toEqual({ size: [14, 14], color: 'rgb(255, 255, 255)' })
  },
)

// The first icon has neither title nor label, so it is hidden and has no `img` role; two names
// remain.
it('has a name only where it is given one', () => {
  draw([
    <SearchIcon key="1" />,
    <SearchIcon key="2" title="搜索" />,
    <TrendUpIcon key="3" aria-label="上升" />,
  ])
  const names = page
    .getByRole('img')
    .elements()
    .map((element) => element.ariaLabel)
  expect(names).toEqual(['搜索', '上升'])
})

it('swaps the faces in one place', async () => {
  const swap = (active: boolean) =>
    draw(
      <IconWeightSwap icon={BookmarkIcon} active={active} className="size-icon-lg text-primary-foreground" />,
    )
  const colors = () => [face('[data-face=regular]').color, face('[data-face=fill]').color]
  const [shown, hidden] = ['rgb(255, 255, 255)', 'rgba(0, 0, 0, 0)']
  swap(false)
  const box = face('[data-slot=icon-weight-swap]').size
  // On the first drawing there is no earlier colour to fade from, so this can be read at once;
  // after the swap the colours are polled.
  expect(colors()).toEqual([shown, hidden])
  swap(true)
  await expect.poll(colors).toEqual([hidden, shown])
  // The filled face lies absolutely over the regular one, so the box must keep its size.
  expect([box, face('[data-slot=icon-weight-swap]').size]).toEqual([
    [20, 20],
    [20, 20],
  ])
})
