/*
 * Searches one flat list of the entries of all categories for a piece of text. The list is built
 * once at load, and visibility is decided anew in each search from the facts passed in. Results
 * keep the order of the list; nothing ranks them by how well they match.
 */
import { LEARNING_SETTINGS_ENTRIES } from './learning-entries'
import {
  ABOUT_SETTINGS_ENTRIES,
  ACCOUNT_SETTINGS_ENTRIES,
  MESSAGES_NOTIFICATIONS_ENTRY,
  UI_SETTINGS_ENTRIES,
} from './other-entries'
import { isSettingVisible, type SettingsEntry, type SettingsVisibilityFacts } from './settings-entry'
import { SHORTCUT_SETTINGS_ENTRIES } from './shortcut-entries'

/**
 * In the order of SETTINGS_CATEGORIES, so that results follow the rail.
 */
const allEntries: readonly SettingsEntry[] = [
  ...LEARNING_SETTINGS_ENTRIES,
  ...Object.values(UI_SETTINGS_ENTRIES),
  ...SHORTCUT_SETTINGS_ENTRIES,
  MESSAGES_NOTIFICATIONS_ENTRY,
  ...Object.values(ACCOUNT_SETTINGS_ENTRIES),
  ...Object.values(ABOUT_SETTINGS_ENTRIES),
]

/** The visible settings that have the text in their name, their description, their group or their keywords. */
export function searchSettings(query: string, facts: SettingsVisibilityFacts): SettingsEntry[] {
  // Nothing left after trimming must end here, since every string includes the empty one and all
  // visible settings would be found.
  const wanted = query.trim().toLowerCase()
  if (!wanted) return []
  return allEntries.filter(
    (entry) =>
      isSettingVisible(entry, facts) &&
      [entry.label, entry.description, entry.group, entry.searchKeywords].some((text) =>
        text?.toLowerCase().includes(wanted),
      ),
  )
}
