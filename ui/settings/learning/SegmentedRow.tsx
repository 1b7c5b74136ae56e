/*
 * Shows a setting as a segmented control within an entry row. Value, change handler and `disabled`
 * go to the control; the rest of the row state passes through to EntryRow. Numbers are allowed as
 * values besides strings, which the speeds make use of.
 */
import type { ReactNode } from 'react'
import type { SegmentedOption } from '@/ui/kit/fields/SegmentedControl'
import type { SettingsEntry } from '@/ui/settings/entries/settings-entry'
import { EntryRow } from '@/ui/settings/rows/EntryRow'
import type { RowState } from '@/ui/settings/rows/row-state'
import { SettingsSegmentedControl } from '@/ui/settings/rows/SettingsSegmentedControl'

interface SegmentedRowProps<Value> extends RowState<Value> {
  readonly entry: SettingsEntry
  readonly options: readonly SegmentedOption<Value>[]
  /** Where the label alone doesn't say enough. */
  readonly ariaLabel?: string
  /**
   * Not named in the function below: it reaches EntryRow with the rest of the props.
   */
  readonly labelAccessory?: ReactNode
}

/**
 * The default of `ariaLabel` reads `entry`, so `entry` has to stand before it in the pattern.
 */
export function SegmentedRow<Value extends string | number>({
  entry,
  options,
  ariaLabel = entry.label,
  value,
  onChange,
  disabled,
  ...row
}: SegmentedRowProps<Value>) {
  return (
    <EntryRow entry={entry} {...row}>
      <SettingsSegmentedControl
        ariaLabel={ariaLabel}
        options={options}
        value={value}
        onValueChange={onChange}
        disabled={disabled}
        layout="equal-fit"
      />
    </EntryRow>
  )
}
