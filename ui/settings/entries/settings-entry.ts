import type { KeyPlatform } from '@/shared/contracts/keys/chord'
import type { SettingsCategory } from './categories'

/** What decides which settings there are to see. */
export interface SettingsVisibilityFacts {
  readonly canvasColumnHidingAllowed: boolean
  readonly desktopRuntime: boolean
  readonly keyPlatform: KeyPlatform
}

/** One setting, as its row names it and as the search finds it. */
export interface SettingsEntry {
  readonly category: SettingsCategory
  readonly label: string
  readonly description: string
  /** The title of the group that its row stands in. */
  readonly group?: string
  /** Further words that lead to it. */
  readonly searchKeywords?: string
  readonly visibleWhen?: (facts: SettingsVisibilityFacts) => boolean
}

export function isSettingVisible(entry: SettingsEntry, facts: SettingsVisibilityFacts): boolean {
  return entry.visibleWhen?.(facts) ?? true
}

type EntryTexts = Partial<Omit<SettingsEntry, 'category'>> & Pick<SettingsEntry, 'label'>

/** Entries of one pane under the names by which its rows find them; `shared` holds for all of them. */
export function settingsEntries<Name extends string>(
  shared: Pick<SettingsEntry, 'category' | 'group'>,
  entries: Readonly<Record<Name, EntryTexts>>,
): Readonly<Record<Name, SettingsEntry>> {
  const filled = Object.entries<EntryTexts>(entries).map(([name, entry]) => [
    name,
    { description: '', ...shared, ...entry },
  ])
  return Object.fromEntries(filled)
}
