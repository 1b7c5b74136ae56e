/*
 * Puts a boolean RowState on a switch inside an EntryRow; the one id goes to both htmlFor and the
 * switch, so that the row's label names it.
 */
import { Switch } from '@/ui/kit/fields/Switch'
import type { SettingsEntry } from '@/ui/settings/entries/settings-entry'
import { EntryRow } from './EntryRow'
import type { RowState } from './row-state'

interface SwitchRowProps extends RowState<boolean> {
  readonly entry: SettingsEntry
  readonly id: string
}

export function SwitchRow({ entry, id, value, onChange, saved, disabled }: SwitchRowProps) {
  return (
    <EntryRow entry={entry} htmlFor={id} saved={saved}>
      <Switch id={id} checked={value} onCheckedChange={onChange} disabled={disabled} />
    </EntryRow>
  )
}
