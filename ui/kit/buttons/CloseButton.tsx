/*
 * Draws an icon button; `label` is required and is set after the spread, as it names the button.
 */
import { CloseIcon } from '@/ui/kit/icons/icons'
import { Button, type ButtonProps } from './Button'

export interface CloseButtonProps extends Omit<ButtonProps, 'children' | 'aria-label'> {
  readonly label: string
}

export function CloseButton({ label, ...rest }: CloseButtonProps) {
  return (
    <Button type="button" variant="ghost-muted" size="icon-sm" {...rest} aria-label={label}>
      <CloseIcon />
    </Button>
  )
}
