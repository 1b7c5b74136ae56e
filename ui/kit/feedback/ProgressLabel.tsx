/*
 * Styles the Base UI label of a progress bar. `data-slot` stands before the spread, so a caller
 * can replace it, whereas `className` is merged.
 */
import { Progress } from '@base-ui/react/progress'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

/** Names the bar, for assistive technology too. */
export function ProgressLabel({ className, ...rest }: PartProps<typeof Progress.Label>) {
  return (
    <Progress.Label
      data-slot="progress-label"
      {...rest}
      className={mergeClassNames('text-body font-medium', className)}
    />
  )
}
