/*
 * Draws the circle by CSS alone: it holds no state and follows `data-checked` on the surrounding
 * `group/radio-card`, so without such a group it stays empty.
 */
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { RadioDot } from './RadioDot'

/** The circle inside a radio card; the card itself is what is announced. */
export function RadioCardIndicator({ className }: { readonly className?: string }) {
  // The dot is rendered from the start and merely hidden, so checking a card mounts nothing.
  return (
    <span
      data-slot="radio-card-indicator"
      aria-hidden="true"
      className={mergeClassNames(
        'relative inline-flex size-icon-sm shrink-0 rounded-full border border-muted-foreground transition-colors',
        'group-data-checked/radio-card:border-foreground group-data-checked/radio-card:bg-foreground',
        className,
      )}
    >
      <span className="absolute -inset-px hidden group-data-checked/radio-card:block">
        <RadioDot />
      </span>
    </span>
  )
}
