/*
 * Draws the top row of a panel: a flexible column for the title, then the buttons to collapse and
 * close. The column holds the caller's own title content, or a row that the panel's content puts
 * into the host, or else the plain heading. Nothing is stored here: the parent owns the host,
 * tells whether it is occupied, and keeps the open flag.
 */
import type { ReactNode } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { ChevronDownIcon } from '@/ui/kit/icons/icons'
import { PanelTopRow } from '@/ui/kit/page/PanelTopRow'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { AsideHeading } from './AsideHeading'
import { edgeButtonsClass } from './edge-buttons'
import { SlotPlace } from './SlotPlace'

/**
 * Controlled by the caller, who has to store the value given to onOpenChange and pass it back as
 * open.
 */
export interface AsideCollapse {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
}

interface AsideTitleRowProps {
  readonly title: string
  /**
   * Replaces the plain heading. Host should be null along with it, since the column would
   * otherwise hold both.
   */
  readonly titleContent?: ReactNode
  /** Holds the title row of the content; none while there is nothing to hold. */
  readonly host: HTMLElement | null
  /**
   * While false the plain heading shows, so the row isn't blank before the content claims it or
   * after it lets go.
   */
  readonly isHostOccupied: boolean
  readonly isCompact: boolean
  readonly collapse?: AsideCollapse | undefined
  readonly onClose?: (() => void) | undefined
  /**
   * Stays in the tree at zero opacity, so the keyboard can reach it, and focus inside the row then
   * reveals it. While hidden it takes no pointer events.
   */
  readonly hoverAction?: ReactNode
}

/** The title makes room for the action; tabs keep that room free all the time, so that none of them ever moves. */
const hoverActionRowClass = [
  '[--overflow-tabs-end-reserve:var(--spacing-control-md)]',
  '[&_[data-aside-title-trailing]]:transition-[translate] [&_[data-aside-title-trailing]]:motion-fade',
  'hover:[&_[data-aside-title-trailing]]:-translate-x-(--spacing-control-md)',
  'focus-within:[&_[data-aside-title-trailing]]:-translate-x-(--spacing-control-md)',
].join(' ')

/**
 * Only the last button is marked as the end edge: the close button if there is one, otherwise the
 * collapse button. Button labels are built from title even when other content stands in the
 * heading's place, so title has to name the panel in any case.
 */
export function AsideTitleRow({
  title,
  titleContent,
  host,
  isHostOccupied,
  isCompact,
  collapse,
  onClose,
  hoverAction,
}: AsideTitleRowProps) {
  // The group has a name so that the hover and focus classes inside answer to this row, not to
  // some other group around it.
  return (
    <PanelTopRow
      size={isCompact ? 'compact' : 'default'}
      className={mergeClassNames(
        'group/aside-title gap-1',
        edgeButtonsClass,
        hoverAction && hoverActionRowClass,
      )}
    >
      <div data-slot="content-aside-title-column" className="relative flex min-w-0 flex-1 items-center">
        {titleContent}
        {host && <SlotPlace host={host} isOccupied={isHostOccupied} />}
        {!titleContent && !isHostOccupied && (
          <AsideHeading className="ms-auto min-w-0 truncate">{title}</AsideHeading>
        )}
        {hoverAction && (
          <div
            data-slot="content-aside-title-hover-action"
            className="pointer-events-none absolute end-0 flex items-center opacity-0 transition-opacity motion-fade group-focus-within/aside-title:pointer-events-auto group-focus-within/aside-title:opacity-100 group-hover/aside-title:pointer-events-auto group-hover/aside-title:opacity-100"
          >
            {hoverAction}
          </div>
        )}
      </div>
      {collapse && (
        <Button
          type="button"
          variant="ghost-muted"
          size="icon-sm"
          aria-label={collapse.open ? `收起${title}` : `展开${title}`}
          aria-expanded={collapse.open}
          data-aside-edge={onClose ? undefined : 'end'}
          className="aria-expanded:not-hover:bg-transparent"
          onClick={() => collapse.onOpenChange(!collapse.open)}
        >
          <ChevronDownIcon
            className={mergeClassNames('transition-[rotate] motion-fade', !collapse.open && '-rotate-90')}
          />
        </Button>
      )}
      {onClose && <CloseButton label={`关闭${title}`} data-aside-edge="end" onClick={onClose} />}
    </PanelTopRow>
  )
}
