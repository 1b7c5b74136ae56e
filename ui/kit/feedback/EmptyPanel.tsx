import type { ComponentType, ReactNode } from 'react'
import type { IconProps } from '@/ui/kit/icons/icon'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { leaveFocusInPlace } from '@/ui/kit/surfaces/hold-focus'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { TruncatedText } from '@/ui/kit/tooltips/TruncatedText'
import { useGlyphSpot } from './use-glyph-spot'

export type EmptyIcon = ComponentType<IconProps>

export interface EmptyPanelProps {
  readonly icon: EmptyIcon
  readonly title: string
  /** One line; the whole of a longer text shows in a tooltip. */
  readonly description?: string | undefined
  /** Gives the description as many lines as it needs, where there is room for them. */
  readonly wraps?: boolean
  readonly action?: ReactNode
  /** Takes the height of the region it stands in. */
  readonly fill?: boolean
  readonly tone?: 'empty' | 'error'
}

/** A large faint glyph, which lights up where the mouse passes over the panel, above what there is to say. */
export function EmptyPanel({
  icon: Icon,
  title,
  description,
  wraps = false,
  action,
  fill = false,
  tone = 'empty',
}: EmptyPanelProps) {
  const hasSpot = !usePrefersReducedMotion()
  const { spotRef, spotIconRef, panelProps } = useGlyphSpot(hasSpot)
  const isError = tone === 'error'
  return (
    <div
      ref={leaveFocusInPlace}
      data-slot="empty"
      data-variant="panel"
      role={isError ? 'alert' : 'status'}
      className={mergeClassNames(
        '@container flex w-full flex-col items-center justify-center gap-4 p-6 text-center text-balance',
        fill ? 'h-full' : 'flex-none',
      )}
      {...panelProps}
    >
      <div data-slot="empty-header" className="flex w-full max-w-96 flex-col items-center gap-2">
        <div data-slot="empty-icon" aria-hidden="true" className="empty-glyph">
          <Icon />
          {hasSpot && (
            <div ref={spotRef} className="empty-glyph-spot">
              <div ref={spotIconRef} className="empty-glyph-spot-icon">
                <Icon />
              </div>
            </div>
          )}
        </div>
        <div data-slot="empty-title" className="max-w-full text-l2 wrap-anywhere">
          {title}
        </div>
        {description && (
          <div
            data-slot="empty-description"
            className="w-full min-w-0 text-body leading-relaxed text-muted-foreground"
          >
            {wraps ? description : <TruncatedText triggerAs="text" text={description} />}
          </div>
        )}
      </div>
      {action && (
        <div
          data-slot="empty-content"
          className={mergeClassNames(
            'flex w-full max-w-96 items-center text-body text-balance',
            isError ? 'flex-wrap justify-center gap-2' : 'flex-col gap-2.5',
          )}
        >
          {action}
        </div>
      )}
    </div>
  )
}
