/*
 * Clips its children to a set height and offers a button for the rest when they are taller. The
 * inner div is measured before the first paint and again when it is resized, and that height
 * against the limit decides about the cut, the fade and the button. Whether it is open comes from
 * the caller's prop if there is one, else from local state, and toggle reports the change to the
 * caller either way.
 */
import { type CSSProperties, type ReactNode, useId, useLayoutEffect, useRef, useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { SurfaceFade } from '@/ui/kit/surfaces/SurfaceFade'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'

/**
 * In rem, so the limit grows with the root font size: at 16 px, sm comes to 64 px.
 */
const closedHeightsRem = { sm: 4, md: 6, lg: 10 } as const

interface ShowMoreProps {
  readonly children: ReactNode
  /** How much shows while it is closed. */
  readonly maxHeight?: keyof typeof closedHeightsRem
  /** When given, the caller keeps the state. */
  readonly open?: boolean | undefined
  readonly defaultOpen?: boolean
  readonly onOpenChange?: (open: boolean) => void
  readonly expandLabel?: string
  readonly collapseLabel?: string
  readonly expandAriaLabel?: string | undefined
  readonly collapseAriaLabel?: string | undefined
  /** The colour behind the content, into which it fades. */
  readonly surface?: string | undefined
  readonly disabled?: boolean
  readonly className?: string | undefined
}

/** Long content that shows its beginning, and the rest when asked. */
export function ShowMore({
  children,
  maxHeight = 'md',
  open: givenOpen,
  defaultOpen = false,
  onOpenChange,
  expandLabel = '展开更多',
  collapseLabel = '收起',
  expandAriaLabel = expandLabel,
  collapseAriaLabel = collapseLabel,
  surface,
  disabled = false,
  className,
}: ShowMoreProps) {
  const contentId = useId()
  const contentRef = useRef<HTMLDivElement>(null)
  const [contentHeight, setContentHeight] = useState(0)
  // The inner div isn't clipped itself, so this is the full height even while the outer one is
  // closed.
  const measure = () => setContentHeight(contentRef.current?.scrollHeight ?? 0)
  useLayoutEffect(measure, [])
  useElementResize(contentRef, measure)

  const [ownOpen, setOwnOpen] = useState(defaultOpen)
  // A given false counts as given and keeps the content closed; only undefined falls back to the
  // own state.
  const open = givenOpen ?? ownOpen
  const closedHeight = closedHeightsRem[maxHeight]
  // The spare pixel absorbs rounding, as scrollHeight is a whole number: with a limit of 64 px, 65
  // still fits and 66 overflows.
  const overflows = contentHeight > closedHeight * useRootFontSize() + 1
  const isCut = overflows && !open
  const toggle = () => {
    setOwnOpen(!open)
    onOpenChange?.(!open)
  }

  const style: CSSProperties & Record<'--sf-surface', string | undefined> = { '--sf-surface': surface }
  // The button stays while open even if the content has shrunk below the limit, so that it can
  // still be closed. The interpolate-size class lets the height move between a rem value and auto.
  return (
    <div
      data-slot="show-more"
      data-state={open ? 'open' : 'closed'}
      data-max-height={maxHeight}
      style={style}
      className={className}
    >
      <div
        style={{ height: isCut ? `${closedHeight}rem` : 'auto' }}
        className="relative overflow-y-clip transition-[height] duration-(--motion-duration-emphasis) ease-(--motion-ease-out) [interpolate-size:allow-keywords]"
      >
        <div ref={contentRef} id={contentId} className="flow-root">
          {children}
        </div>
        {isCut && (
          <SurfaceFade edge="up" data-slot="show-more-fade" className="absolute inset-x-0 bottom-0 h-12" />
        )}
      </div>
      {(overflows || open) && (
        <Button
          variant="ghost"
          size="sm"
          disabled={disabled}
          aria-expanded={open}
          aria-controls={contentId}
          aria-label={open ? collapseAriaLabel : expandAriaLabel}
          onClick={toggle}
          className="relative -ms-control-inset-lg mt-1 aria-expanded:not-hover:bg-transparent"
        >
          <FadePresence as="span" tier="fast" contentKey={open ? 'open' : 'closed'}>
            {open ? collapseLabel : expandLabel}
          </FadePresence>
        </Button>
      )}
    </div>
  )
}
