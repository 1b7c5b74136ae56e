/**
 * Names the window actions and themes as fixed lists, derives a type from each, and has guards
 * that check unknown values against the same lists.
 */
const WINDOW_CONTROL_ACTIONS = ['minimize', 'toggle-maximize', 'close'] as const
export type WindowControlAction = (typeof WINDOW_CONTROL_ACTIONS)[number]

const WINDOW_THEMES = ['light', 'dark'] as const
export type WindowTheme = (typeof WINDOW_THEMES)[number]

export function isWindowControlAction(value: unknown): value is WindowControlAction {
  // Strict equality without conversion, so null, numbers and 'Close' are refused.
  return WINDOW_CONTROL_ACTIONS.some((action) => action === value)
}

export function isWindowTheme(value: unknown): value is WindowTheme {
  return WINDOW_THEMES.some((theme) => theme === value)
}
