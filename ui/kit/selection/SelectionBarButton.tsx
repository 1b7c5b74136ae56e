/*
 * Adds one look to the kit's Button: `type` and `variant` are only defaults that a caller's props
 * override, while the destructive tone tints just the icons inside it.
 */
import { Button, type ButtonProps } from '@/ui/kit/buttons/Button'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export interface SelectionBarButtonProps extends ButtonProps {
  readonly tone?: 'neutral' | 'destructive'
}

/** Does something with all that is selected. */
export function SelectionBarButton({ tone = 'neutral', className, ...rest }: SelectionBarButtonProps) {
  return (
    <Button
      type="button"
      variant="secondary"
      {...rest}
      className={mergeClassNames(tone === 'destructive' && '[&_svg]:text-destructive', className)}
    />
  )
}
