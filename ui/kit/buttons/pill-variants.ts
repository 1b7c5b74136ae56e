/*
 * Builds the class names of the pill shape from a variant and a tone. `pillClasses` is the only
 * way in and supplies both defaults, so the table needs none of its own. Colours that hang on the
 * tone sit in compound entries: `soft` with `warning` gets `bg-warning/14`, `static` with
 * `warning` a tinted border. `outline` has no such entry and looks the same in either tone.
 */
import { defineVariantClasses } from '@/ui/kit/theme/class-names'
import { controlSurfaceClass } from './control-surface'

/**
 * Written by hand, not derived from the table, so a new name must be entered in both places.
 */
export type PillVariant = 'outline' | 'static' | 'soft'
export type PillTone = 'default' | 'warning'

/**
 * Used by `outline` and `soft`, the looks for things that can be focused; `static` is for labels
 * and goes without.
 */
const focusRing =
  'outline-none transition-colors duration-(--motion-duration-fast) ease-(--motion-ease-out) focus-visible:ring-3 focus-visible:ring-(--focus-ring)'

const variantClasses = defineVariantClasses(
  "inline-flex h-(--pill-height) flex-none items-center justify-center gap-1 rounded-full border px-control-inset-md py-0 text-control whitespace-nowrap tabular-nums [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-icon-sm",
  {
    variants: {
      variant: {
        outline: [
          controlSurfaceClass,
          focusRing,
          'font-normal text-muted-foreground hover:text-foreground',
          'hover:bg-(--control-surface-hover) aria-expanded:bg-(--control-surface-hover)',
          'data-active:bg-(--control-surface-pressed) data-active:font-semibold data-active:text-foreground dark:data-active:border-(--control-surface-pressed-edge)',
          'data-pressed:bg-(--control-surface-pressed) data-pressed:font-semibold data-pressed:text-foreground dark:data-pressed:border-(--control-surface-pressed-edge)',
        ],
        soft: [focusRing, 'cursor-pointer border-transparent font-normal text-foreground'],
        static: 'font-medium text-foreground',
      },
      tone: { default: '', warning: '' },
    },
    compoundVariants: [
      {
        variant: 'soft',
        tone: 'default',
        className: 'bg-fill-soft hover:bg-fill-soft-hover data-popup-open:bg-fill-soft-hover',
      },
      {
        variant: 'soft',
        tone: 'warning',
        className: 'bg-warning/14 hover:bg-warning/22 data-popup-open:bg-warning/22 [&_svg]:text-warning',
      },
      { variant: 'static', tone: 'default', className: 'border-input' },
      { variant: 'static', tone: 'warning', className: 'border-warning/45 [&_svg]:text-warning' },
    ],
  },
)

/** The pill shape: `outline` for tabs and toggles, `soft` for triggers, `static` for labels. */
export function pillClasses(variant: PillVariant = 'outline', tone: PillTone = 'default'): string {
  return variantClasses({ variant, tone })
}
