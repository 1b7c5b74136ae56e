/*
 * Draws the strip for columns whose sizes are held outside it. Dragging is left to the handlers
 * passed in; the component adds the look, the hint and, while `active`, the resize cursor. It sets
 * `data-panel-group-direction` itself, because `gapHandleClass` and `moveGapHint` read it.
 */
import { type ComponentPropsWithRef, useEffect } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { GapHint, gapHandleClass, moveGapHint } from './GapHint'
import { holdResizeCursor, type ResizeAxis, type ResizeDirection } from './resize-cursors'

export interface ResizableControlledHandleProps extends ComponentPropsWithRef<'div'> {
  readonly active: boolean
  readonly axis?: ResizeAxis
  readonly allowedDirection?: ResizeDirection
}

/** The strip between two columns whose sizes `useControlledResize` changes. */
export function ResizableControlledHandle({
  active,
  axis = 'x',
  allowedDirection = 'both',
  className,
  onPointerMove,
  role = 'separator',
  tabIndex = 0,
  ...rest
}: ResizableControlledHandleProps) {
  useEffect(() => {
    // What `holdResizeCursor` returns becomes the effect's cleanup, which React runs when `active`
    // falls, when the axis or the allowed direction changes, and on unmount.
    if (active) return holdResizeCursor(axis, allowedDirection)
  }, [active, axis, allowedDirection])

  return (
    <div
      data-slot="resizable-controlled-handle"
      {...rest}
      role={role}
      tabIndex={tabIndex}
      data-resize-handle-active={active ? '' : undefined}
      data-panel-group-direction={axis === 'y' ? 'vertical' : 'horizontal'}
      onPointerMove={(event) => {
        onPointerMove?.(event)
        moveGapHint(event)
      }}
      className={mergeClassNames(
        gapHandleClass,
        // A little wider for the pointer than it looks.
        'touch-none before:absolute',
        axis === 'y'
          ? 'cursor-row-resize before:inset-x-0 before:-inset-y-1'
          : 'cursor-col-resize before:-inset-x-1 before:inset-y-0',
        className,
      )}
    >
      <GapHint />
    </div>
  )
}
