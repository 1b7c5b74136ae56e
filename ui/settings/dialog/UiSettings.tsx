import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { UserSettingsPatch } from '@/ui/core/preferences/settings-patch'
import type { SettingsPreferences } from '@/ui/core/settings/use-settings'
import { LabelDescription } from '@/ui/kit/fields/LabelDescription'
import { UI_SETTINGS_ENTRIES } from '@/ui/settings/entries/other-entries'
import { SavedStatus } from '@/ui/settings/rows/SavedStatus'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { SettingsSegmentedControl } from '@/ui/settings/rows/SettingsSegmentedControl'
import { SwitchRow } from '@/ui/settings/rows/SwitchRow'
import { useOptimisticFieldSave } from '@/ui/settings/rows/use-optimistic-field-save'
import { useRecordValue } from '@/ui/settings/rows/use-record-value'

interface UiSettingsProps {
  readonly preferences: SettingsPreferences | undefined
  readonly onSaveField: (patch: UserSettingsPatch['ui']) => Promise<unknown>
}

const fontSizes = [
  { value: 'small', label: '小' },
  { value: 'medium', label: '中' },
  { value: 'large', label: '大' },
] as const

export function UiSettings({ preferences, onSaveField }: UiSettingsProps) {
  const ui = preferences?.ui
  const { savedField, saveField } = useOptimisticFieldSave(onSaveField)
  const [fontSize, setFontSize] = useRecordValue(ui, ui?.font_size ?? 'medium')
  const [hasSound, setHasSound] = useRecordValue(ui, ui?.sound_enabled ?? true)
  const keepsIcons = useLocalPreferencesStore((state) => state.keepCollapsedSidebarIcons)
  const setKeepsIcons = useLocalPreferencesStore((state) => state.setKeepCollapsedSidebarIcons)
  const { fontSize: fontSizeEntry, sound, keepSidebarIcons } = UI_SETTINGS_ENTRIES

  return (
    <>
      <SettingsGroup
        title={fontSizeEntry.label}
        action={
          <>
            <SavedStatus visible={savedField === 'font_size'} />
            <SettingsSegmentedControl
              ariaLabel={fontSizeEntry.label}
              options={fontSizes}
              value={fontSize}
              onValueChange={(next) =>
                saveField({
                  data: { font_size: next },
                  field: 'font_size',
                  next,
                  previous: fontSize,
                  setValue: setFontSize,
                })
              }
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
          value={hasSound}
          saved={savedField === 'sound_enabled'}
          onChange={(next) =>
            saveField({
              data: { sound_enabled: next },
              field: 'sound_enabled',
              next,
              previous: hasSound,
              setValue: setHasSound,
            })
          }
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
