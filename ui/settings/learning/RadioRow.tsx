/*
 * Shows a setting as radio buttons within an entry row. `saving` is taken out of the row state to
 * lock the buttons until the last choice is dealt with; what remains of the state goes on to
 * EntryRow.
 */
import { OptionLabel } from '@/ui/kit/fields/OptionLabel'
import { RadioGroup } from '@/ui/kit/fields/RadioGroup'
import { RadioGroupItem } from '@/ui/kit/fields/RadioGroupItem'
import type { SettingsEntry } from '@/ui/settings/entries/settings-entry'
import { EntryRow } from '@/ui/settings/rows/EntryRow'
import type { RowState } from '@/ui/settings/rows/row-state'

/**
 * The value may be null for no choice yet, but a learner can't go back to that, so `onChange` is
 * typed anew without null.
 */
interface RadioRowProps<Value> extends Omit<RowState<Value | null>, 'onChange'> {
  readonly entry: SettingsEntry
  readonly options: readonly { readonly value: Value; readonly label: string }[]
  readonly onChange: (next: Value) => void
}

/** One choice out of a few, or none yet. */
export function RadioRow<Value extends string>({
  entry,
  options,
  value,
  onChange,
  saving,
  ...row
}: RadioRowProps<Value>) {
  // The group reports a value of unknown type. Looking it up among the options gives it back as
  // `Value` without a cast, and one that is not among them is dropped.
  function choose(chosen: unknown): void {
    const option = options.find((known) => known.value === chosen)
    if (option) onChange(option.value)
  }
  return (
    <EntryRow entry={entry} {...row}>
      <RadioGroup
        aria-label={entry.label}
        value={value}
        onValueChange={choose}
        disabled={saving}
        className="flex flex-wrap gap-x-4"
      >
        {options.map((option) => (
          <OptionLabel key={option.value}>
            <RadioGroupItem value={option.value} />
            {option.label}
          </OptionLabel>
        ))}
      </RadioGroup>
    </EntryRow>
  )
}
