/*
 * Draws a component that holds `useThemeMode` and reads the outcome from the root element and a
 * stubbed desktop bridge. One test walks through a fixed theme, the system's, a change of the
 * system and a fixed theme again; each step builds on the mode left by the last.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { drawOnPage } from './drawn-page.fixture'
import { type ThemePreference, useThemeMode } from './theme-mode'

const page = document.documentElement

function Themed({ theme }: { readonly theme?: ThemePreference }) {
  useThemeMode(theme)
  return null
}

afterEach(() => {
  vi.unstubAllGlobals()
  for (const mark of ['class', 'data-mode', 'data-theme-switching']) page.removeAttribute(mark)
})

test('page and window take the theme, and only a real change is a switch', async () => {
  // The hook needs just `matches` and change events of a media query, so the test can play the
  // system.
  const system = Object.assign(new EventTarget(), { matches: false })
  const setWindowTheme = vi.fn(async () => {})
  vi.stubGlobal('matchMedia', () => system)
  vi.stubGlobal('desktop', { setWindowTheme })
  const marks = () => [
    page.dataset.mode,
    page.classList.contains('dark'),
    page.hasAttribute('data-theme-switching'),
  ]

  drawOnPage(<Themed theme="dark" />)
  // No mode was marked before, so this is no switch.
  expect(marks()).toEqual(['dark', true, false])
  drawOnPage(<Themed theme="auto" />)
  expect(marks()).toEqual(['light', false, true])
  // The switching mark goes in an animation frame.
  await expect.poll(marks).toEqual(['light', false, false])

  system.matches = true
  system.dispatchEvent(new Event('change'))
  expect(marks()).toEqual(['dark', true, true])
  drawOnPage(<Themed theme="light" />)
  // The fixed theme has dropped the listener; otherwise this event would add a fifth call below.
  system.dispatchEvent(new Event('change'))
  expect(marks().slice(0, 2)).toEqual(['light', false])
  expect(setWindowTheme.mock.calls.flat()).toEqual(['dark', 'light', 'dark', 'light'])
})
