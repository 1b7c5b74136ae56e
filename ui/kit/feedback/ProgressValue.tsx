/*
 * Styles the Base UI value text and pushes it to the end of its row; `tabular-nums` keeps the
 * digits equally wide as they change.
 */
import { Progress } from '@base-ui/react/progress'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export function ProgressValue({ className, ...rest }: PartProps<typeof Progress.Value>) {
  return (
    <Progress.Value
      data-slot="progress-value"
      {...rest}
      className={mergeClassNames('ms-auto text-body text-muted-foreground tabular-nums', className)}
    />
  )
}
