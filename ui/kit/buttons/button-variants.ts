/*
 * Builds the class names for buttons from a shared base plus one choice each of variant and size.
 * The base covers focus, press, disabled and invalid states, with the disabled look tied to both
 * `disabled` and `data-disabled`, so a button kept focusable while disabled looks the same. Sizes
 * give icons a dimension only where the icon has no `size-` class of its own. The `lg` size
 * cancels the one-pixel press shift and shrinks the button to 97% instead.
 */
import type { VariantProps } from 'class-variance-authority'
import { defineVariantClasses } from '@/ui/kit/theme/class-names'
import { focusRingClass, invalidRingClass } from '@/ui/kit/theme/control-states'
import { controlSurfaceClass, controlSurfaceHoverClass } from './control-surface'

/**
 * Shared by `secondary`, `outline` and `quiet`. The two parts belong together: the hover classes
 * read `--control-surface-hover`, a shade that exists only on an element carrying the surface
 * class.
 */
const raised = `${controlSurfaceClass} ${controlSurfaceHoverClass}`
/**
 * Shared by both destructive variants, so their focus border and ring change together.
 */
const destructiveRing = 'focus-visible:border-destructive/40 focus-visible:ring-(--focus-ring-destructive)'

/** The look of a button, also for links and other elements that aren't one. */
export const buttonVariantClasses = defineVariantClasses(
  [
    'inline-flex shrink-0 select-none items-center justify-center rounded-md border border-transparent text-control font-medium whitespace-nowrap',
    'transition-[color,background-color,border-color,box-shadow,translate,scale] duration-(--motion-duration-fast) ease-(--motion-ease-out)',
    focusRingClass,
    'motion-safe:not-aria-[haspopup]:active:translate-y-px',
    'disabled:pointer-events-none disabled:opacity-50 data-disabled:pointer-events-none data-disabled:opacity-50',
    invalidRingClass,
    '[&_svg]:pointer-events-none [&_svg]:shrink-0',
  ],
  {
    variants: {
      variant: {
        default: 'bg-primary text-primary-foreground hover:bg-primary-hover',
        secondary: `${raised} text-foreground`,
        outline: `${raised} text-foreground`,
        ghost: 'hover:bg-accent hover:text-foreground aria-expanded:bg-accent',
        'ghost-muted':
          'text-muted-foreground hover:bg-accent hover:text-foreground aria-expanded:bg-accent aria-pressed:text-foreground',
        quiet: `${raised} rounded-full text-muted-foreground hover:text-foreground aria-expanded:text-accent-foreground`,
        destructive: `bg-destructive/10 text-(--readable-destructive) hover:bg-destructive/20 dark:bg-destructive/20 dark:hover:bg-destructive/30 ${destructiveRing}`,
        warning: 'bg-warning text-warning-foreground hover:bg-warning-hover',
        'destructive-solid': `bg-destructive text-destructive-foreground hover:bg-destructive-hover ${destructiveRing}`,
        link: 'text-(--readable-link) underline-offset-4 hover:underline',
      },
      size: {
        default:
          "h-control-md gap-1.5 px-control-inset-lg has-data-[icon=inline-end]:pe-control-inset-md has-data-[icon=inline-start]:ps-control-inset-md [&_svg:not([class*='size-'])]:size-icon-md",
        sm: "h-control-sm gap-1 px-control-inset-lg has-data-[icon=inline-end]:pe-control-inset-sm has-data-[icon=inline-start]:ps-control-inset-sm [&_svg:not([class*='size-'])]:size-icon-sm",
        xs: "h-control-xs gap-1 px-control-inset-sm [&_svg:not([class*='size-'])]:size-icon-sm",
        pill: "h-(--pill-height) gap-1 rounded-full px-control-inset-md [&_svg:not([class*='size-'])]:size-icon-sm",
        md: "h-control-md gap-1.5 px-control-inset-md has-data-[icon=inline-end]:pe-control-inset-sm has-data-[icon=inline-start]:ps-control-inset-sm [&_svg:not([class*='size-'])]:size-icon-md",
        lg: "h-control-lg gap-1.5 rounded-2xl px-control-inset-lg has-data-[icon=inline-end]:pe-control-inset-md has-data-[icon=inline-start]:ps-control-inset-md motion-safe:not-aria-[haspopup]:active:translate-y-0 motion-safe:not-aria-[haspopup]:active:scale-97 [&_svg:not([class*='size-'])]:size-icon-md",
        content: "h-auto p-0 [&_svg:not([class*='size-'])]:size-icon-md",
        icon: "size-control-md [&_svg:not([class*='size-'])]:size-icon-md",
        'icon-sm': "size-control-sm [&_svg:not([class*='size-'])]:size-icon-sm",
        'icon-lg': "size-control-lg [&_svg:not([class*='size-'])]:size-icon-md",
      },
    },
    defaultVariants: { variant: 'default', size: 'default' },
  },
)

/**
 * Derived from the table above, so a new variant or size there widens the types by itself, and a
 * removed one turns its remaining uses into type errors.
 */
type Variants = VariantProps<typeof buttonVariantClasses>
/**
 * `VariantProps` also lets a key be null or undefined; stripping both leaves plain names that can
 * serve as list entries and React keys.
 */
export type ButtonVariant = NonNullable<Variants['variant']>
export type ButtonSize = NonNullable<Variants['size']>
