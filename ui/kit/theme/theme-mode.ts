import { useEffect } from 'react'
import type { WindowTheme } from '@/shared/contracts/bridge/window'
import { applyWindowTheme } from '@/ui/core/desktop/window'

/** What the learner has chosen; `auto` follows the system, and so does a learner who has not chosen. */
export type ThemePreference = 'light' | 'dark' | 'auto'

export function resolveThemeMode(theme: ThemePreference | undefined, prefersDark: boolean): WindowTheme {
  if (theme === 'light' || theme === 'dark') return theme
  return prefersDark ? 'dark' : 'light'
}

/** Marks the element light or dark. While it changes from one to the other, no colour fades behind the others. */
export function applyThemeMode(element: HTMLElement, mode: WindowTheme): void {
  const isSwitch = element.dataset.mode !== undefined && element.dataset.mode !== mode
  if (isSwitch) element.dataset.themeSwitching = ''
  element.classList.toggle('dark', mode === 'dark')
  element.dataset.mode = mode
  if (!isSwitch) return
  // The new colours have to be worked out while transitions are off.
  void getComputedStyle(element).color
  requestAnimationFrame(() => {
    delete element.dataset.themeSwitching
  })
}

/** Keeps page and window in the theme. */
export function useThemeMode(theme: ThemePreference | undefined): void {
  useEffect(() => {
    const system = globalThis.matchMedia?.('(prefers-color-scheme: dark)')
    const apply = () => {
      const mode = resolveThemeMode(theme, system?.matches ?? false)
      applyThemeMode(document.documentElement, mode)
      applyWindowTheme(mode)
    }
    apply()
    if (theme === 'light' || theme === 'dark') return
    system?.addEventListener('change', apply)
    return () => system?.removeEventListener('change', apply)
  }, [theme])
}
