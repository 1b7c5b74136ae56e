import { Button as ButtonPrimitive } from '@base-ui/react/button'
import { type ComponentPropsWithRef, isValidElement, type KeyboardEvent } from 'react'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { type ButtonSize, type ButtonVariant, buttonVariantClasses } from './button-variants'

export interface ButtonProps extends PartProps<typeof ButtonPrimitive> {
  readonly variant?: ButtonVariant
  readonly size?: ButtonSize
}

export function Button({ variant = 'default', size = 'default', className, render, ...rest }: ButtonProps) {
  const isIdle = rest.disabled && rest.focusableWhenDisabled
  return (
    <ButtonPrimitive
      data-slot="button"
      data-variant={variant}
      data-size={size}
      nativeButton={!drawsAnotherTag(render)}
      render={render ?? (isIdle ? drawIdle : undefined)}
      {...rest}
      className={buttonVariantClasses({ variant, size, className })}
    />
  )
}

/** A component may still draw a button: whoever passes one that doesn't says so with `nativeButton`. */
function drawsAnotherTag(render: ButtonPrimitive.Props['render']): boolean {
  return isValidElement(render) && typeof render.type === 'string' && render.type !== 'button'
}

/** By itself, a button that keeps the focus while it can't be pressed would take every key from the page. */
const drawIdle = (props: ComponentPropsWithRef<'button'>) => <button {...props} onKeyDown={takePress} />

function takePress(event: KeyboardEvent): void {
  if (event.key === 'Enter' || event.key === ' ') event.preventDefault()
}
