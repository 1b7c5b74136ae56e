import { Select } from '@base-ui/react/select'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export function SelectValue({ className, ...rest }: PartProps<typeof Select.Value>) {
  return (
    <Select.Value
      data-slot="select-value"
      {...rest}
      className={mergeClassNames('line-clamp-1 flex items-center gap-1.5', className)}
    />
  )
}
