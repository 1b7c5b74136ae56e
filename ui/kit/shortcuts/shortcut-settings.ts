/*
 * Turns the key catalogue into labelled groups of rows for one platform. A first pass files each
 * listed action under a group and merges it into the row with its label; a second puts the groups
 * in the order of `SHORTCUT_SETTINGS_GROUPS` and leaves out those without rows.
 */
import { type KeyAction, keyCatalog, lookupCatalogEntry } from '@/shared/contracts/keys/catalog'
import type { KeyChord, KeyPlatform } from '@/shared/contracts/keys/chord'
import {
  SHORTCUT_SCOPE_GROUPS,
  SHORTCUT_SETTINGS_GROUPS,
  type ShortcutScope,
  type ShortcutSettingsGroupId,
} from '@/shared/contracts/keys/scopes'

/** Actions of one group that share their label share their row. */
export interface ShortcutSettingsRow {
  readonly actions: readonly KeyAction[]
  readonly label: string
  readonly chords: readonly KeyChord[]
  readonly scopes: readonly ShortcutScope[]
}

export interface ShortcutSettingsGroup {
  readonly id: ShortcutSettingsGroupId
  readonly label: string
  readonly rows: readonly ShortcutSettingsRow[]
}

const actions = Object.keys(keyCatalog) as KeyAction[]

/** The whole catalogue as the shortcut settings list it. */
export function groupShortcutSettings(
  platform: KeyPlatform,
  { dev }: { readonly dev: boolean },
): ShortcutSettingsGroup[] {
  const rowsOf = new Map<ShortcutSettingsGroupId, Map<string, ShortcutSettingsRow>>()
  for (const action of actions) {
    const { spec, label, chords } = lookupCatalogEntry(action, undefined, platform)
    // Skips interceptors, developer shortcuts outside developer mode, and actions without a chord
    // on this platform.
    if (spec.level === 'intercept' || (spec.devOnly && !dev) || chords.length === 0) continue
    // The first scope alone decides the group, though the row lists all of them.
    const group = SHORTCUT_SCOPE_GROUPS[spec.scopes[0]]
    const rows = rowsOf.get(group) ?? new Map<string, ShortcutSettingsRow>()
    rowsOf.set(group, rows)
    const row = rows.get(label)
    // Setting an existing label keeps its place in the map, so a merged row stays where its first
    // action put it. Thus `note.view` with L and `note.edit` with ⌘L become one row with both
    // chords. Scopes pass through a set, as merged actions may share some.
    rows.set(label, {
      label,
      actions: [...(row?.actions ?? []), action],
      chords: [...(row?.chords ?? []), ...chords],
      scopes: [...new Set([...(row?.scopes ?? []), ...spec.scopes])],
    })
  }
  return SHORTCUT_SETTINGS_GROUPS.flatMap(({ id, label }) => {
    const rows = rowsOf.get(id)
    return rows ? [{ id, label, rows: [...rows.values()] }] : []
  })
}
