/*
 * Builds the class names of toggles that aren't pills from a base, a variant and a size. The
 * pressed look is tied to `aria-pressed` and to `data-[state=on]`, so either mark on the element
 * is enough. As with buttons, icons without a `size-` class take one from the chosen size.
 */
import type { VariantProps } from 'class-variance-authority'
import { defineVariantClasses } from '@/ui/kit/theme/class-names'
import { focusRingClass, invalidRingClass } from '@/ui/kit/theme/control-states'
import { controlSurfaceClass, controlSurfaceHoverClass, controlSurfacePressedClass } from './control-surface'

/**
 * Shared by `outline` and `secondary`. The hover and pressed shades are variables that exist only
 * together with the surface class, so the parts can't be used apart.
 */
const raised = `${controlSurfaceClass} ${controlSurfaceHoverClass} ${controlSurfacePressedClass} data-[state=on]:bg-(--control-surface-pressed)`

export const toggleVariantClasses = defineVariantClasses(
  [
    'inline-flex select-none items-center justify-center gap-1 rounded-lg border border-transparent text-control font-medium whitespace-nowrap',
    'transition-[color,background-color,border-color,box-shadow] duration-(--motion-duration-fast) ease-(--motion-ease-out)',
    focusRingClass,
    'disabled:pointer-events-none disabled:opacity-50 data-disabled:pointer-events-none data-disabled:opacity-50',
    invalidRingClass,
    '[&_svg]:pointer-events-none [&_svg]:shrink-0',
  ],
  {
    variants: {
      variant: {
        default:
          'bg-transparent hover:bg-accent hover:text-accent-foreground aria-pressed:bg-accent data-[state=on]:bg-accent',
        outline: `${raised} hover:text-accent-foreground`,
        secondary: `${raised} text-secondary-foreground hover:text-secondary-foreground`,
      },
      size: {
        default:
          "h-control-md min-w-control-md px-control-inset-lg has-data-[icon=inline-end]:pe-control-inset-md has-data-[icon=inline-start]:ps-control-inset-md [&_svg:not([class*='size-'])]:size-icon-md",
        sm: "h-control-sm min-w-control-sm rounded-md px-control-inset-lg has-data-[icon=inline-end]:pe-control-inset-sm has-data-[icon=inline-start]:ps-control-inset-sm [&_svg:not([class*='size-'])]:size-icon-sm",
        lg: "h-control-lg min-w-control-lg px-control-inset-lg has-data-[icon=inline-end]:pe-control-inset-md has-data-[icon=inline-start]:ps-control-inset-md [&_svg:not([class*='size-'])]:size-icon-md",
      },
    },
    defaultVariants: { variant: 'default', size: 'default' },
  },
)

/**
 * Holds only what the table lists. `pill` is added to the type by hand and has no entry above, so
 * callers must branch off before calling `toggleVariantClasses`, as the toggle does.
 */
type Variants = VariantProps<typeof toggleVariantClasses>
/** A pill has one size. */
export type ToggleVariant = NonNullable<Variants['variant']> | 'pill'
export type ToggleSize = NonNullable<Variants['size']>
