/*
 * Draws a card surface whose spacing hangs on one CSS variable, `--card-spacing`. `size` sets it,
 * the card takes its vertical padding and gap from it, and content placed inside can read it for
 * its own padding.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface CardProps extends ComponentPropsWithRef<'div'> {
  readonly size?: 'default' | 'sm'
}

export function Card({ size = 'default', className, ...rest }: CardProps) {
  return (
    <div
      data-slot="card"
      data-size={size}
      {...rest}
      className={mergeClassNames(
        'flex flex-col gap-(--card-spacing) overflow-hidden rounded-lg bg-card py-(--card-spacing) text-card-foreground text-control shadow-(--elevation-2) ring-1 ring-edge-surface [--sf-surface:var(--card)]',
        size === 'sm' ? '[--card-spacing:--spacing(3)]' : '[--card-spacing:--spacing(5)]',
        'has-[>img:first-child]:pt-0 [&>img:first-child]:rounded-t-lg [&>img:last-child]:rounded-b-lg',
        className,
      )}
    />
  )
}
