/*
 * Draws a small select for a form row from a list of values and labels. The caller owns the value:
 * a pick only calls onValueChange, and the trigger shows the label found for the value passed in.
 */
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@/ui/kit/fields/select'

interface SessionFormSelectProps<Value extends string> {
  readonly ariaLabel: string
  readonly options: readonly { readonly value: Value; readonly label: string }[]
  readonly value: Value | null
  readonly disabled?: boolean
  readonly onValueChange: (value: Value) => void
}

export function SessionFormSelect<Value extends string>({
  ariaLabel,
  options,
  value,
  disabled = false,
  onValueChange,
}: SessionFormSelectProps<Value>) {
  const change = (next: Value | null) => {
    // The select's value may be null, so its change can be too; that is dropped here, and callers
    // receive only a real Value.
    if (next !== null) onValueChange(next)
  }
  return (
    <Select<Value> value={value} disabled={disabled} onValueChange={change}>
      <SelectTrigger size="sm" aria-label={ariaLabel} className="min-w-28">
        <SelectValue>{options.find((option) => option.value === value)?.label ?? ''}</SelectValue>
      </SelectTrigger>
      <SelectContent align="end">
        {options.map((option) => (
          <SelectItem key={option.value} value={option.value}>
            {option.label}
          </SelectItem>
        ))}
      </SelectContent>
    </Select>
  )
}
