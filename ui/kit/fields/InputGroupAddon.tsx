import type { ComponentPropsWithRef } from 'react'
import { defineVariantClasses } from '@/ui/kit/theme/class-names'

type Align = 'inline-start' | 'inline-end' | 'block-start' | 'block-end'

export interface InputGroupAddonProps extends ComponentPropsWithRef<'div'> {
  readonly align?: Align
}

const addonClasses = defineVariantClasses(
  "flex shrink-0 cursor-text select-none items-center gap-1.5 text-control text-muted-foreground [&_svg:not([class*='size-'])]:size-icon-md",
  {
    variants: {
      align: {
        'inline-start': 'order-first ps-control-inset-md',
        'inline-end': 'order-last pe-control-inset-md',
        'block-start': 'order-first w-full px-control-inset-lg pt-1.5',
        'block-end': 'order-last w-full px-control-inset-lg pb-1.5',
      },
    },
  },
)

/** An icon, a text or buttons inside the frame of an input. A press on it is meant for the input. */
export function InputGroupAddon({
  align = 'inline-start',
  onMouseDown,
  className,
  ...rest
}: InputGroupAddonProps) {
  const focusInput: InputGroupAddonProps['onMouseDown'] = (event) => {
    onMouseDown?.(event)
    if (event.defaultPrevented) return
    if (event.target instanceof Element && event.target.closest('button')) return
    // The press itself would take the focus away again.
    event.preventDefault()
    event.currentTarget.closest('[data-slot=input-group]')?.querySelector('input')?.focus()
  }
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset would say that this is a part of a form
    <div
      role="group"
      data-slot="input-group-addon"
      data-align={align}
      {...rest}
      onMouseDown={focusInput}
      className={addonClasses({ align, className })}
    />
  )
}
