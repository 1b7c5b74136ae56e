/*
 * Draws a labelled row whose menu reports the chosen value to its parent, which keeps the setting.
 * A value that matches none of the options is shown as it is, so the trigger doesn't go blank.
 */
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@/ui/kit/fields/select'

interface DisplaySelectRowProps {
  readonly label: string
  readonly value: string
  readonly options: readonly { readonly value: string; readonly label: string }[]
  readonly onValueChange: (value: string) => void
  readonly disabled?: boolean
  /**
   * Put on both the trigger and the menu, so that the two carry the same owner mark.
   */
  readonly overlayOwner?: string
  /**
   * Names the trigger for assistive technology; the visible label serves if this is absent.
   */
  readonly 'aria-label'?: string
}

/** One setting of a list, with its choices in a menu. */
export function DisplaySelectRow({
  label,
  value,
  options,
  onValueChange,
  disabled = false,
  overlayOwner,
  'aria-label': name = label,
}: DisplaySelectRowProps) {
  // `false` becomes undefined because React would write a data attribute with the text "false",
  // and the style for `data-disabled` would then match an enabled row.
  return (
    <div
      data-disabled={disabled || undefined}
      className="flex items-center justify-between gap-3 data-disabled:text-muted-foreground"
    >
      <span className="shrink-0 text-control">{label}</span>
      <Select
        value={value}
        disabled={disabled}
        onValueChange={(next) => {
          // The select may report null for no choice, but the parent is promised a string.
          if (next !== null) onValueChange(next)
        }}
      >
        <SelectTrigger size="sm" aria-label={name} data-overlay-owner={overlayOwner} className="max-w-48">
          <SelectValue>{options.find((option) => option.value === value)?.label ?? value}</SelectValue>
        </SelectTrigger>
        <SelectContent align="end" data-overlay-owner={overlayOwner}>
          {options.map((option) => (
            <SelectItem key={option.value} value={option.value}>
              {option.label}
            </SelectItem>
          ))}
        </SelectContent>
      </Select>
    </div>
  )
}
