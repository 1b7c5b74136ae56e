/*
 * A dropdown menu behind an icon button that also has a tooltip and a badge with the number of
 * active filters. The caller supplies the menu's content and may control whether it is open.
 */
import { AnimatePresence } from 'motion/react'
import type { ReactNode } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Badge } from '@/ui/kit/buttons/Badge'
import { Button } from '@/ui/kit/buttons/Button'
import { FilterIcon } from '@/ui/kit/icons/icons'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { DropdownMenu, DropdownMenuContent, DropdownMenuTrigger } from '@/ui/kit/popups/dropdown-menu'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'

export interface ListFilterMenuProps {
  readonly activeCount?: number
  readonly triggerLabel?: string
  readonly triggerIcon?: ReactNode
  /** The toolbar that counts focus inside the menu as its own, although the menu lies elsewhere. */
  readonly overlayOwner?: string
  /**
   * Left undefined, the menu keeps its own open state.
   */
  readonly open?: boolean
  readonly onOpenChange?: (open: boolean) => void
  readonly className?: string
  readonly children?: ReactNode
}

export function ListFilterMenu({
  activeCount = 0,
  triggerLabel = '筛选',
  triggerIcon = <FilterIcon className="size-4" />,
  overlayOwner,
  open,
  onOpenChange,
  className,
  children,
}: ListFilterMenuProps) {
  const isActive = activeCount > 0
  // One button serves as the trigger of both menu and tooltip, through the nested `render` props
  // below. The badge is hidden from assistive technology, so the label carries the count: two
  // active filters give “筛选（2）”.
  const trigger = (
    <Button
      variant="ghost"
      size="icon"
      data-slot="list-filter-trigger"
      data-overlay-owner={overlayOwner}
      aria-label={isActive ? `${triggerLabel}（${activeCount}）` : triggerLabel}
      className={mergeClassNames('relative shrink-0 self-center', className)}
    />
  )
  // `AnimatePresence` keeps the badge mounted while it fades out, still with its last count and
  // not 0. With `initial={false}` a badge that is there from the start does not fade in. The owner
  // mark goes on both the trigger and the content.
  return (
    <DropdownMenu open={open} onOpenChange={(next) => onOpenChange?.(next)}>
      <Tooltip>
        <TooltipTrigger render={<DropdownMenuTrigger render={trigger} />}>
          {triggerIcon}
          <AnimatePresence initial={false}>
            {isActive && (
              <FadePresence
                key="count"
                as="span"
                tier="fast"
                aria-hidden="true"
                className="absolute -end-2 -top-2 flex"
              >
                <Badge size="corner" variant="inverse" className="ring-1 ring-background">
                  {formatCount(activeCount)}
                </Badge>
              </FadePresence>
            )}
          </AnimatePresence>
        </TooltipTrigger>
        <TooltipContent>{triggerLabel}</TooltipContent>
      </Tooltip>
      <DropdownMenuContent align="end" data-overlay-owner={overlayOwner}>
        {children}
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
