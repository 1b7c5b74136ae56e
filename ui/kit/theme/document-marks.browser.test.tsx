/*
 * Runs the bootstrap script against stubbed system themes, and follows a font size mark from the
 * root element to subscribers and a React component. The tests work on the page's real root
 * element, so the marks are taken off after each. The style sheet is needed here, as it turns
 * `data-font-size` into a computed size.
 */
import './theme.css'
import { createRoot } from 'react-dom/client'
import { afterEach, expect, it, vi } from 'vitest'
import bootstrapTheme from '@/ui/public/bootstrap-theme.js?raw'
import { subscribeRootFontSize, useRootFontSize } from './root-font-size'

const page = document.documentElement
const RootFontSize = () => useRootFontSize()

afterEach(() => {
  vi.unstubAllGlobals()
  for (const mark of ['class', 'data-mode', 'data-font-size']) page.removeAttribute(mark)
})

it.each([
  [(query: string) => ({ matches: query === '(prefers-color-scheme: dark)' }), 'dark', true],
  [() => ({ matches: false }), 'light', false],
  [undefined, 'light', false],
])('marks the document with the theme of the system (%#)', (matchMedia, mode, dark) => {
  // Starts from the opposite class, so the script has to add or remove it itself.
  page.classList.toggle('dark', !dark)
  vi.stubGlobal('matchMedia', matchMedia)
  // The script comes as text; run this way it sees the stubbed global `matchMedia`.
  new Function(bootstrapTheme)()
  expect([page.dataset.mode, page.classList.contains('dark')]).toEqual([mode, dark])
})

it('tells every listener when the root font size changes, and only then', async () => {
  const [first, second] = [vi.fn(), vi.fn()]
  const [stopFirst, stopSecond] = [subscribeRootFontSize(first), subscribeRootFontSize(second)]
  const mark = async (name: string, value: string) => {
    page.setAttribute(name, value)
    // Mutation observers report in a microtask, which was queued before this one and so has run
    // when the await ends.
    await Promise.resolve()
  }
  // The observer hears of this attribute too, but the computed size stays the same.
  await mark('data-mode', 'dark')
  expect(first).not.toHaveBeenCalled()
  await mark('data-font-size', 'large')
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 1])
  stopFirst()
  // Only the second listener is left to hear this; the change to medium then reaches neither.
  await mark('data-font-size', 'small')
  stopSecond()
  await mark('data-font-size', 'medium')
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 2])
})

it('draws anew with the new size', async () => {
  const holder = document.createElement('div')
  const root = createRoot(holder)
  root.render(<RootFontSize />)
  const rootSize = () => getComputedStyle(page).fontSize
  const medium = rootSize()
  await expect.poll(() => `${holder.textContent}px`).toBe(medium)
  page.setAttribute('data-font-size', 'large')
  expect(rootSize()).not.toBe(medium)
  await expect.poll(() => `${holder.textContent}px`).toBe(rootSize())
  root.unmount()
})
