/*
 * Draws a small label whose look comes from a table of variants and sizes. Badge fills in the
 * defaults, builds the class string from the table and hands it to useRender, which draws a span
 * unless the caller passes another element through `render`. A badge drawn as a link thereby gains
 * the hover colours that the table reserves for anchors.
 */
import { useRender } from '@base-ui/react/use-render'
import type { VariantProps } from 'class-variance-authority'
import { defineVariantClasses } from '@/ui/kit/theme/class-names'
import { focusRingClass, invalidRingClass } from '@/ui/kit/theme/control-states'

/**
 * `[a&]:hover` applies only when the badge itself is an anchor, so a plain label doesn't react to
 * the pointer; ghost and link do so on any element. The `has-data-[icon=…]` classes narrow the
 * padding on the side that holds an icon. In `count` and `corner` the minimum width uses the same
 * size step as the height, so a single digit sits in a circle and longer numbers widen it to a
 * pill.
 */
const badgeClasses = defineVariantClasses(
  [
    'inline-flex w-fit shrink-0 items-center justify-center gap-1 overflow-hidden rounded-xs border border-transparent text-control-sm font-medium whitespace-nowrap',
    'transition-[color,background-color,border-color,box-shadow] duration-(--motion-duration-fast) ease-(--motion-ease-out)',
    focusRingClass,
    invalidRingClass,
    '[&>svg]:pointer-events-none',
  ],
  {
    variants: {
      variant: {
        default: 'bg-primary text-primary-foreground [a&]:hover:bg-primary-hover',
        soft: 'bg-fill-soft text-foreground [a&]:hover:bg-fill-soft-hover',
        secondary: 'bg-fill-soft text-foreground [a&]:hover:bg-fill-soft-hover',
        destructive:
          'bg-destructive/10 text-(--readable-destructive) focus-visible:ring-(--focus-ring-destructive) dark:bg-destructive/20 [a&]:hover:bg-destructive/20',
        outline: 'border-input text-foreground [a&]:hover:bg-accent',
        ghost: 'hover:bg-accent',
        link: 'text-(--readable-link) underline-offset-4 hover:underline',
        success: 'border-success bg-card text-success focus-visible:ring-success/40 [a&]:hover:bg-accent',
        warning: 'border-warning bg-card text-warning focus-visible:ring-warning/40 [a&]:hover:bg-accent',
        'warning-soft':
          'bg-warning/14 text-(--readable-warning) focus-visible:ring-warning/40 [a&]:hover:bg-warning/22',
        info: 'border-info bg-card text-info focus-visible:ring-info/40 [a&]:hover:bg-accent',
        danger:
          'border-destructive bg-card text-destructive focus-visible:ring-destructive/40 [a&]:hover:bg-accent',
        neutral: 'border-input bg-card text-muted-foreground [a&]:hover:bg-accent',
        inverse: 'bg-foreground text-background',
      },
      size: {
        sm: 'h-control-xs px-control-inset-sm font-normal has-data-[icon=inline-end]:pe-control-inset-xs has-data-[icon=inline-start]:ps-control-inset-xs [&>svg]:size-icon-sm',
        default:
          'h-control-xs px-control-inset-md has-data-[icon=inline-end]:pe-control-inset-sm has-data-[icon=inline-start]:ps-control-inset-sm [&>svg]:size-icon-sm',
        md: 'h-control-sm gap-1.5 px-control-inset-lg text-control has-data-[icon=inline-end]:pe-control-inset-md has-data-[icon=inline-start]:ps-control-inset-md [&>svg]:size-icon-sm',
        count:
          'h-control-xs min-w-control-xs rounded-full px-control-inset-md tabular-nums [&>svg]:size-icon-sm',
        corner: 'h-icon-md min-w-icon-md rounded-full px-control-inset-xs leading-none tabular-nums',
      },
    },
    defaultVariants: { variant: 'default', size: 'default' },
  },
)

/**
 * Taken from the table, so a variant added there is accepted by the props without a second list.
 */
type Variants = VariantProps<typeof badgeClasses>

export interface BadgeProps extends Omit<useRender.ComponentProps<'span'>, 'className'> {
  /**
   * VariantProps also admits null; NonNullable shuts it out, so the default covers each case
   * without a value.
   */
  readonly variant?: NonNullable<Variants['variant']>
  readonly size?: NonNullable<Variants['size']>
  readonly className?: string
}

/**
 * The defaults repeat those of the table because `variant` and `size` are also read here, outside
 * badgeClasses.
 */
export function Badge({ variant = 'default', size = 'default', className, render, ...rest }: BadgeProps) {
  // Must name the same sizes that carry `rounded-full` in the table; a new round size has to be
  // added in both places.
  const isRound = size === 'count' || size === 'corner'
  // useRender turns `state` into data attributes, here data-slot and data-variant. `rest` comes
  // after `data-corner-shape`, so a caller can override that attribute, while the class string
  // comes last. An undefined corner shape leaves the attribute out.
  return useRender({
    defaultTagName: 'span',
    render,
    state: { slot: 'badge', variant },
    props: {
      'data-corner-shape': isRound ? 'round' : undefined,
      ...rest,
      className: badgeClasses({ variant, size, className }),
    },
  })
}
