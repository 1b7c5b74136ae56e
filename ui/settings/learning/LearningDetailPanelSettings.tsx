/*
 * Draws the group for the word details, where some rows are saved as learning fields and others
 * stay on this computer. Both kinds share the saved mark of useLearningFields, so they look the
 * same to the learner. The switch that allows hiding columns changes the very preference that the
 * visibility facts watch, so flipping it adds or removes the two column rows below it.
 */
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { LEARNING_DETAIL_SETTINGS_ENTRIES as entries } from '@/ui/settings/entries/learning-entries'
import { isSettingVisible } from '@/ui/settings/entries/settings-entry'
import { useSettingsVisibilityFacts } from '@/ui/settings/entries/use-visibility-facts'
import type { RowState } from '@/ui/settings/rows/row-state'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { SwitchRow } from '@/ui/settings/rows/SwitchRow'
import { setCanvasColumnHidingAllowed, setCanvasColumnShown } from '@/ui/word/canvas/canvas-columns'
import { SegmentedRow } from './SegmentedRow'
import { type LearningSettingsProps, useLearningFields } from './use-learning-fields'

const ROOT_SIDES = [
  { value: 'left', label: '左侧' },
  { value: 'right', label: '右侧' },
] as const

export function LearningDetailPanelSettings(props: LearningSettingsProps) {
  // `savedField` holds a name, and the row of that name shows the mark. The names passed to
  // `local` below must therefore differ from each other and from those passed to `field`.
  const { field, savedField, showSaved } = useLearningFields(props)
  const { expandWordMaterials, setExpandWordMaterials, canvasColumns } = useLocalPreferencesStore()
  const facts = useSettingsVisibilityFacts()

  /** Kept on this computer: saved as soon as it is set. */
  const local = (name: string, value: boolean, write: (next: boolean) => void): RowState<boolean> => ({
    value,
    saved: savedField === name,
    // The write comes first, so a write that throws leaves no mark behind.
    onChange(next) {
      write(next)
      showSaved(name)
    },
  })

  // The store keeps whether a column is hidden, but the switches say whether it is shown, hence
  // the negation: `rootHidden` true reads as off, and turning the switch on calls
  // setCanvasColumnShown with 'root' and true. The two column rows ask isSettingVisible, as the
  // search does, so that no result leads to a row that isn't there.
  return (
    <SettingsGroup title={entries.rootSide.group}>
      <SegmentedRow entry={entries.rootSide} options={ROOT_SIDES} {...field('learn_detail_root_side')} />
      <SwitchRow
        entry={entries.learnedRootHint}
        id="show-learned-root-hint"
        {...field('show_learned_root_hint')}
      />
      <SwitchRow entry={entries.recapCompactMode} id="recap-compact-mode" {...field('recap_compact_mode')} />
      <SwitchRow
        entry={entries.expandWordExampleAnalysis}
        id="expand-word-example-analysis"
        {...field('expand_word_example_analysis')}
      />
      <SwitchRow
        entry={entries.expandWordMaterials}
        id="expand-word-materials"
        {...local('expand_word_materials', expandWordMaterials, setExpandWordMaterials)}
      />
      <SwitchRow
        entry={entries.columnHiding}
        id="canvas-column-hiding"
        {...local('canvas_column_hiding', canvasColumns.hidingAllowed, setCanvasColumnHidingAllowed)}
      />
      {isSettingVisible(entries.rootColumn, facts) && (
        <SwitchRow
          entry={entries.rootColumn}
          id="canvas-root-column"
          {...local('canvas_root_column', !canvasColumns.rootHidden, (shown) =>
            setCanvasColumnShown('root', shown),
          )}
        />
      )}
      {isSettingVisible(entries.sentenceColumn, facts) && (
        <SwitchRow
          entry={entries.sentenceColumn}
          id="canvas-sentence-column"
          {...local('canvas_sentence_column', !canvasColumns.sentenceHidden, (shown) =>
            setCanvasColumnShown('sentence', shown),
          )}
        />
      )}
    </SettingsGroup>
  )
}
