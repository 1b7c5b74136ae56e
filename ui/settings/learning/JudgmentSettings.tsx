/*
 * Draws the switch for judging in two grades, wired straight to the local preferences store.
 * Unlike the rows built on useLearningFields, it passes no `saved` state to its row.
 */
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { JUDGMENT_SETTINGS_ENTRIES as entries } from '@/ui/settings/entries/learning-entries'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { SwitchRow } from '@/ui/settings/rows/SwitchRow'

export function JudgmentSettings() {
  const { twoGradeJudgment, setTwoGradeJudgment } = useLocalPreferencesStore()
  return (
    <SettingsGroup title={entries.twoGradeJudgment.group}>
      <SwitchRow
        entry={entries.twoGradeJudgment}
        id="two-grade-judgment"
        value={twoGradeJudgment}
        onChange={setTwoGradeJudgment}
      />
    </SettingsGroup>
  )
}
