/*
 * Draws a rail of buttons, one tick per item, and a card for the item being previewed. Pointer and
 * keyboard focus each keep an id, and the two are boiled down to one index that drives the open
 * state and the card. The ticks follow that index too, or the active item while nothing is
 * previewed. The rail doesn't keep the selection: it reports a click through onSelect and shows
 * whatever activeId it is given.
 */
import { motion } from 'motion/react'
import { useState, type WheelEvent } from 'react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { springSnap } from '@/ui/kit/motion/transitions'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { PreviewRailCard } from './PreviewRailCard'
import { previewRailTickScale } from './preview-rail-scale'
import type { TocItem } from './toc-item'

interface PreviewRailProps {
  readonly items: readonly TocItem[]
  readonly activeId: string | undefined
  readonly onSelect: (itemId: string) => void
  readonly label?: string
  readonly onWheel?: (event: WheelEvent) => void
  readonly className?: string
}

/** A tick for each item. The one under the pointer, or with the keyboard on it, says beside the rail what it is. */
export function PreviewRail({
  items,
  activeId,
  onSelect,
  label = '目录',
  onWheel,
  className,
}: PreviewRailProps) {
  const reducedMotion = usePrefersReducedMotion()
  // Kept as an id and not an index, so a changed list can't move the preview to another item. If
  // the item is gone, the lookup gives -1 and the preview closes.
  const [pointedId, setPointedId] = useState<string | null>(null)
  // Set only for visible focus. A mouse click focuses the button too, and would otherwise hold the
  // card open after the pointer has left.
  const [focusedId, setFocusedId] = useState<string | null>(null)
  const indexOf = (id: string | null | undefined) => items.findIndex((item) => item.id === id)
  // The pointer goes before the keyboard while both are on the rail.
  const previewed = indexOf(pointedId ?? focusedId)
  // With items a, b and c, a active and the pointer on c, both numbers are 2. When the pointer
  // leaves and no focus is kept, previewed is -1 and highlighted goes back to 0; the card then
  // gets items[-1], which is undefined.
  const highlighted = previewed < 0 ? indexOf(activeId) : previewed
  return (
    <nav
      aria-label={label}
      data-open={previewed < 0 ? undefined : ''}
      className={mergeClassNames(
        // Never over the text, whose smallest inset it takes.
        'pointer-events-auto relative flex min-h-0 w-inset-panel flex-col',
        className,
      )}
      onWheel={onWheel}
      onPointerLeave={() => setPointedId(null)}
      onBlur={() => setFocusedId(null)}
    >
      {items.map(({ id, title }, index) => (
        <button
          key={id}
          type="button"
          data-slot="preview-rail-item"
          data-item-id={id}
          aria-label={title}
          aria-current={id === activeId ? 'location' : undefined}
          className="flex h-3.5 min-h-0 items-center rounded-xs ps-0.5 focus-visible:outline-offset-0"
          onPointerEnter={() => setPointedId(id)}
          onFocus={({ currentTarget }) => setFocusedId(currentTarget.matches(':focus-visible') ? id : null)}
          onClick={() => onSelect(id)}
        >
          <motion.span
            data-slot="preview-rail-tick"
            initial={false}
            animate={{ scaleX: previewRailTickScale(index, highlighted) }}
            transition={reducedMotion ? { duration: 0 } : springSnap}
            className={mergeClassNames(
              'h-0.5 w-3 origin-left rounded-full transition-[background-color] motion-fade',
              index === highlighted ? 'bg-foreground' : 'bg-muted-foreground/40',
            )}
          />
        </button>
      ))}
      <PreviewRailCard item={items[previewed]} index={previewed} rowCount={items.length} />
    </nav>
  )
}
