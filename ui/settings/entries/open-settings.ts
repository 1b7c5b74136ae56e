import type { SettingsCategory } from './categories'

export const OPEN_SETTINGS_EVENT = 'quorvane:open-settings'

/** Opens the settings dialog from any screen, at a group of the pane if one is meant; the frame around the pages listens. */
export function openSettings(category: SettingsCategory, group?: string): void {
  window.dispatchEvent(new CustomEvent(OPEN_SETTINGS_EVENT, { detail: { category, group } }))
}
