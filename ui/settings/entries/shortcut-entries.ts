/*
 * Turns the grouped shortcuts into entries for the search, for both keyboards at once when the
 * module loads. The chords of a row are written as its keyboard shows them and become keywords, so
 * a key such as Shift or ⌘ finds the shortcuts that use it.
 */
import { scopeLabels } from '@/shared/contracts/keys/catalog'
import type { KeyPlatform } from '@/shared/contracts/keys/chord'
import { formatChord } from '@/ui/core/keys/chord-text'
import { groupShortcutSettings } from '@/ui/kit/shortcuts/shortcut-settings'
import type { SettingsEntry } from './settings-entry'

const platforms: readonly KeyPlatform[] = ['mac', 'windows']

/** Every row of the shortcuts stands here once for each keyboard; a computer shows one of the two. */
export const SHORTCUT_SETTINGS_ENTRIES: readonly SettingsEntry[] = platforms.flatMap((platform) =>
  groupShortcutSettings(platform, { dev: false }).flatMap(({ id, label: group, rows }) =>
    rows.map(
      ({ label, scopes, chords }): SettingsEntry => ({
        category: 'shortcuts',
        label,
        description: scopeLabels(scopes),
        group,
        searchKeywords: chords.map((chord) => formatChord(chord, platform)).join(' '),
        // With `windows` the mac entries are hidden, so ⌘ finds nothing. Outside the desktop
        // runtime the `window` group drops out too, and 退出 with it.
        visibleWhen: ({ keyPlatform, desktopRuntime }) =>
          keyPlatform === platform && (desktopRuntime || id !== 'window'),
      }),
    ),
  ),
)
