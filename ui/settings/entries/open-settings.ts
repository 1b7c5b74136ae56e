import type { SettingsCategory } from './categories'

export const OPEN_SETTINGS_EVENT = 'quorvane:open-settings'

/** Opens the settings dialog from any screen; the frame around the pages listens. */
export function openSettings(category: SettingsCategory): void {
  window.dispatchEvent(new CustomEvent(OPEN_SETTINGS_EVENT, { detail: { category } }))
}
