/*
 * Shows the chosen value on one line and cuts it with an ellipsis; an icon directly inside is set
 * inline, so that it flows with the text.
 */
import { Select } from '@base-ui/react/select'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export function SelectValue({ className, ...rest }: PartProps<typeof Select.Value>) {
  return (
    <Select.Value
      data-slot="select-value"
      {...rest}
      className={mergeClassNames(
        'min-w-0 truncate [&>svg]:me-1.5 [&>svg]:inline [&>svg]:align-text-bottom',
        className,
      )}
    />
  )
}
