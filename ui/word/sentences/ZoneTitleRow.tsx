/*
 * Lays out a row with controls at its start and a title at its end, and hides the title from sight
 * when it does not fit. useTrailingTitleFits gets refs to the row, the controls and an invisible
 * copy of the title, and its answer decides the heading's class and whether the hint can be
 * reached by Tab.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { AsideHeading } from '@/ui/word/asides/AsideHeading'
import { largeEdgeButtonClass } from '@/ui/word/asides/edge-buttons'
import { useTrailingTitleFits } from './use-trailing-title-fits'

interface ZoneTitleRowProps {
  readonly title: string
  readonly titleHint?: string
  readonly controls?: ReactNode
}

/** The title row of a zone: its controls, and at the end its title as long as there is room for it. */
export function ZoneTitleRow({ title, titleHint, controls }: ZoneTitleRowProps) {
  const rowRef = useRef<HTMLDivElement>(null)
  const leadingRef = useRef<HTMLDivElement>(null)
  // Points at the copy, not at the heading: the heading turns sr-only when there is no room, so
  // its own width would no longer tell what the title needs.
  const trailingMeasureRef = useRef<HTMLSpanElement>(null)
  const headingRef = useRef<HTMLHeadingElement>(null)
  const fits = useTrailingTitleFits({ rowRef, leadingRef, trailingMeasureRef })

  // A title that has just been hidden must not keep the focus, or the keyboard would rest on
  // something nobody can see.
  useLayoutEffect(() => {
    const focused = document.activeElement
    if (!fits && focused instanceof HTMLElement && headingRef.current?.contains(focused)) focused.blur()
  }, [fits])

  return (
    <div ref={rowRef} className="relative flex w-full min-w-0 items-center gap-2">
      <div
        ref={leadingRef}
        data-aside-edge="start"
        className={`flex shrink-0 items-center ${largeEdgeButtonClass}`}
      >
        {controls}
      </div>
      <AsideHeading ref={headingRef} className={fits ? 'ms-auto whitespace-nowrap' : 'sr-only'}>
        {titleHint === undefined ? (
          title
        ) : (
          <Tooltip>
            <TooltipTrigger render={<span />} tabIndex={fits ? 0 : -1} className="rounded-xs">
              {title}
            </TooltipTrigger>
            <TooltipContent className="max-w-sm text-start">{titleHint}</TooltipContent>
          </Tooltip>
        )}
      </AsideHeading>
      <span
        ref={trailingMeasureRef}
        aria-hidden="true"
        className="invisible absolute flex text-section whitespace-nowrap"
      >
        {title}
        <span className="w-(--overflow-tabs-end-reserve,0px) shrink-0" />
      </span>
    </div>
  )
}
