/*
 * Turns the grouped shortcuts into rows that can be read but not changed. The visibility facts,
 * which the settings search uses too, settle the platform and whether the 'window' group appears.
 */
import { scopeLabels } from '@/shared/contracts/keys/catalog'
import { formatChordRun, groupDigitRuns } from '@/ui/core/keys/chord-text'
import { Kbd } from '@/ui/kit/shortcuts/Kbd'
import { groupShortcutSettings } from '@/ui/kit/shortcuts/shortcut-settings'
import { useSettingsVisibilityFacts } from '@/ui/settings/entries/use-visibility-facts'
import { SettingRow } from '@/ui/settings/rows/SettingRow'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'

/** Every key of the application, to look up. */
export function ShortcutSettings() {
  const { keyPlatform, desktopRuntime } = useSettingsVisibilityFacts()
  // Outside the desktop application the 'window' group is dropped and the rest keep their order.
  // Labels serve as React keys, so a label may come only once in a group; each run of chords is
  // keyed by its written form.
  return groupShortcutSettings(keyPlatform, { dev: false })
    .filter(({ id }) => desktopRuntime || id !== 'window')
    .map(({ id, label: title, rows }) => (
      <SettingsGroup key={id} title={title}>
        {rows.map(({ label, scopes, chords }) => (
          <SettingRow key={label} label={label} description={scopeLabels(scopes)}>
            {groupDigitRuns(chords).map((run) => (
              <Kbd
                key={formatChordRun(run, keyPlatform)}
                run={run}
                platform={keyPlatform}
                decorative={false}
              />
            ))}
          </SettingRow>
        ))}
      </SettingsGroup>
    ))
}
