/*
 * Draws the two notebook switches: one is a learning field, the other a preference with a hook of
 * its own.
 */
import { useAutoAddVocabulary } from '@/ui/session/review-settings/local-flags'
import { VOCABULARY_SETTINGS_ENTRIES as entries } from '@/ui/settings/entries/learning-entries'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { SwitchRow } from '@/ui/settings/rows/SwitchRow'
import { type LearningSettingsProps, useLearningFields } from './use-learning-fields'
import { usePreferenceRow } from './use-preference-row'

export function VocabularySettings(props: LearningSettingsProps) {
  // What is left beside `field` carries the saved mark, and handing it to usePreferenceRow lets
  // both rows share one, told apart by name.
  const { field, ...badge } = useLearningFields(props)
  const autoAdd = usePreferenceRow(useAutoAddVocabulary(), 'auto_add_vocabulary', badge)
  return (
    <SettingsGroup title={entries.autoAdd.group}>
      <SwitchRow
        entry={entries.autoOpenDetail}
        id="vocabulary-auto-open-detail"
        {...field('vocabulary_auto_open_detail')}
      />
      <SwitchRow entry={entries.autoAdd} id="learning-auto-add-vocabulary" {...autoAdd} />
    </SettingsGroup>
  )
}
