import { Autocomplete } from '@base-ui/react/autocomplete'
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export interface CommandProps extends ComponentPropsWithRef<'div'> {
  /** The text that is searched for; the caller decides which options match it. */
  readonly inputValue: string
  readonly onInputValueChange: (value: string) => void
  /** `embedded` takes the surface of the pane or dialog around it. */
  readonly variant?: 'default' | 'embedded'
}

/** A list of options under a search text. It is always open, and choosing an option leaves the text as it is. */
export function Command({
  inputValue,
  onInputValueChange,
  variant = 'default',
  className,
  ...rest
}: CommandProps) {
  const changeText: Autocomplete.Root.Props<string>['onValueChange'] = (text, details) => {
    if (details.reason === 'item-press') details.cancel()
    else onInputValueChange(text)
  }
  return (
    <Autocomplete.Root<string> inline open mode="none" value={inputValue} onValueChange={changeText}>
      <div
        data-slot="command"
        data-variant={variant}
        {...rest}
        className={mergeClassNames(
          'flex min-h-0 flex-col text-control',
          variant === 'default' &&
            'rounded-lg bg-popover p-1 text-popover-foreground [--sf-surface:var(--popover)]',
          className,
        )}
      />
    </Autocomplete.Root>
  )
}
