/*
 * Draws the choice of the order in which words of the notebook come up. The `vocabulary` field is
 * an object, so the row can't take its state by a spread as other rows do.
 */
import { LEARNING_WORD_ORDER_SETTINGS_ENTRIES as entries } from '@/ui/settings/entries/learning-entries'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { SegmentedRow } from './SegmentedRow'
import { type LearningSettingsProps, useLearningFields } from './use-learning-fields'

const NOTEBOOK_ORDERS = [
  { value: 'current_order', label: '收藏顺序' },
  { value: 'random', label: '随机' },
  { value: 'day_order', label: '按 Day 顺序' },
] as const

export function LearningWordOrderSettings(props: LearningSettingsProps) {
  // `word_order` is read out of the object, and a change hands back an object with that key alone.
  const { value, onChange, saved } = useLearningFields(props).field('vocabulary')
  // The visible label is only 生词本, so `ariaLabel` adds what is being chosen.
  return (
    <SettingsGroup title={entries.wordOrder.label}>
      <SegmentedRow
        entry={entries.notebook}
        ariaLabel="生词本取词顺序"
        options={NOTEBOOK_ORDERS}
        value={value.word_order}
        onChange={(word_order) => onChange({ word_order })}
        saved={saved}
      />
    </SettingsGroup>
  )
}
