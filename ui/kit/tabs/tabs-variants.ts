/*
 * Turns a variant and a size into the class names of a tab list and of its tabs, and holds the
 * context that carries both values from a list to the tabs below it. The list and the tabs each
 * have their own table of classes, except that a pill tab borrows the look of the pill button. The
 * variant and size types are derived from the list's table, so a variant added there needs a look
 * for tabs as well.
 */
import type { VariantProps } from 'class-variance-authority'
import { createContext } from 'react'
import { pillClasses } from '@/ui/kit/buttons/pill-variants'
import { defineVariantClasses, mergeClassNames } from '@/ui/kit/theme/class-names'
import { focusRingClass } from '@/ui/kit/theme/control-states'

/**
 * Height depends on variant and size together, so it is set in the compound rules. A horizontal
 * default list of size sm gets h-control-sm, while rail and pill set their own height at either
 * size.
 */
export const tabsListVariantClasses = defineVariantClasses(
  'inline-flex w-fit items-center justify-center rounded-md text-muted-foreground data-[orientation=vertical]:h-fit data-[orientation=vertical]:flex-col',
  {
    variants: {
      variant: {
        default: 'sliding-thumb-track',
        line: 'relative gap-4 rounded-none bg-transparent p-0',
        rail: 'w-full items-stretch justify-start gap-1 rounded-none bg-transparent px-control-inset-sm py-2 data-[orientation=horizontal]:h-auto',
        pill: 'gap-1 rounded-none bg-transparent p-0 data-[orientation=horizontal]:h-(--pill-height)',
      },
      size: { default: '', sm: '' },
    },
    compoundVariants: [
      {
        variant: ['default', 'line'],
        size: 'default',
        className: 'data-[orientation=horizontal]:h-control-md',
      },
      { variant: ['default', 'line'], size: 'sm', className: 'data-[orientation=horizontal]:h-control-sm' },
    ],
    defaultVariants: { variant: 'default', size: 'default' },
  },
)

type Variants = VariantProps<typeof tabsListVariantClasses>
/**
 * VariantProps lets a value be null or undefined; stripping that means a look in the context
 * always names a real variant.
 */
export type TabsVariant = NonNullable<Variants['variant']>
export type TabsSize = NonNullable<Variants['size']>

/**
 * Knows neither pill nor any default, so the caller must sort pills out first and pass both
 * values.
 */
const triggerVariantClasses = defineVariantClasses(
  [
    'motion-fade inline-flex flex-1 select-none items-center justify-center gap-1.5 rounded-sm border border-transparent font-medium whitespace-nowrap transition-colors',
    'text-muted-foreground hover:text-foreground data-active:text-foreground',
    'data-[orientation=vertical]:w-full data-[orientation=vertical]:justify-start',
    focusRingClass,
    'focus-visible:outline-1 focus-visible:outline-offset-0 focus-visible:outline-ring focus-visible:outline-solid',
    'data-disabled:pointer-events-none data-disabled:opacity-50',
    "has-data-[icon=inline-end]:pe-control-inset-xs has-data-[icon=inline-start]:ps-control-inset-xs [&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-icon-md",
  ],
  {
    variants: {
      variant: {
        default: 'px-control-inset-lg',
        line: 'min-w-control-sm flex-none bg-transparent px-0',
        rail: 'min-h-control-lg rounded-md px-control-inset-md data-active:bg-card data-active:shadow-xs dark:data-active:bg-surface-raised',
      },
      size: { default: 'py-0.5 text-control', sm: 'py-1 text-control-sm' },
    },
  },
)

/**
 * Pill tabs skip the trigger table, so the disabled rules are repeated here.
 */
const pillTabClass = `${pillClasses()} flex-1 data-disabled:pointer-events-none data-disabled:opacity-50`

/** The look of a tab; a pill has one size. */
export function tabsTriggerClasses(variant: TabsVariant, size: TabsSize): string {
  // The test also narrows the type to the three variants that the table accepts.
  const look = variant === 'pill' ? pillTabClass : triggerVariantClasses({ variant, size })
  return mergeClassNames('sliding-thumb-item', look)
}

export interface TabsLook {
  readonly variant: TabsVariant
  readonly size: TabsSize
}

/** What the list hands to its tabs. */
export const TabsLookContext = createContext<TabsLook>({ variant: 'default', size: 'default' })
