/*
 * Draws the display pane, whose settings are kept in two places. Font size and sound belong to the
 * ui part of the preferences and are saved through onSaveField; the choice about sidebar icons
 * lives in the local preferences store and is set there directly.
 */
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { UserSettingsPatch } from '@/ui/core/preferences/settings-patch'
import { defaultUiSettings } from '@/ui/core/preferences/ui-settings'
import type { SettingsPreferences } from '@/ui/core/settings/use-settings'
import { LabelDescription } from '@/ui/kit/fields/LabelDescription'
import { UI_SETTINGS_ENTRIES } from '@/ui/settings/entries/other-entries'
import { SavedStatus } from '@/ui/settings/rows/SavedStatus'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { SettingsSegmentedControl } from '@/ui/settings/rows/SettingsSegmentedControl'
import { SwitchRow } from '@/ui/settings/rows/SwitchRow'
import { useRecordFields } from '@/ui/settings/rows/use-record-fields'

interface UiSettingsProps {
  readonly preferences: SettingsPreferences | undefined
  /**
   * Gets a patch with just the changed field, not the whole ui record.
   */
  readonly onSaveField: (patch: UserSettingsPatch['ui']) => Promise<unknown>
}

/**
 * `as const` keeps the values as the literals 'small', 'medium' and 'large', where plain strings
 * would lose the link to the setting's type.
 */
const fontSizes = [
  { value: 'small', label: '小' },
  { value: 'medium', label: '中' },
  { value: 'large', label: '大' },
] as const

export function UiSettings({ preferences, onSaveField }: UiSettingsProps) {
  // The defaults replace the record as a whole, when it is missing; they don't fill in single
  // fields of one that is there.
  const { field } = useRecordFields(preferences?.ui ?? defaultUiSettings, onSaveField)
  // The callback builds the patch from the new value: 'large' becomes { font_size: 'large' }. The
  // result has a name because two components share it: the status takes saved, the control takes
  // value and onChange.
  const fontSize = field('font_size', (font_size) => ({ font_size }))
  // Each selector picks one member, so changes to the rest of the store don't draw this pane
  // again.
  const keepsIcons = useLocalPreferencesStore((state) => state.keepCollapsedSidebarIcons)
  const setKeepsIcons = useLocalPreferencesStore((state) => state.setKeepCollapsedSidebarIcons)
  const { fontSize: fontSizeEntry, sound, keepSidebarIcons } = UI_SETTINGS_ENTRIES

  return (
    <>
      <SettingsGroup
        title={fontSizeEntry.label}
        action={
          <>
            <SavedStatus visible={fontSize.saved} />
            <SettingsSegmentedControl
              ariaLabel={fontSizeEntry.label}
              options={fontSizes}
              value={fontSize.value}
              onValueChange={fontSize.onChange}
            />
          </>
        }
      >
        <div className="flex flex-col gap-1 py-3">
          <LabelDescription>预览</LabelDescription>
          <p className="text-l2">岚帆</p>
          <p className="text-body">理解了再记住，在该复习的时候复习。</p>
        </div>
      </SettingsGroup>

      <SettingsGroup title={sound.group}>
        <SwitchRow
          entry={sound}
          id="ui-sound-enabled"
          {...field('sound_enabled', (sound_enabled) => ({ sound_enabled }))}
        />
      </SettingsGroup>

      <SettingsGroup title={keepSidebarIcons.group}>
        <SwitchRow
          entry={keepSidebarIcons}
          id="keep-collapsed-sidebar-icons"
          value={keepsIcons}
          onChange={setKeepsIcons}
        />
      </SettingsGroup>
    </>
  )
}
