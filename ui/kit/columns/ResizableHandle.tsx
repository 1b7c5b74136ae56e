/*
 * Wraps `PanelResizeHandle` in one of two looks: a thin line, with a grip if asked for, or a wide
 * gap with the hint that follows the pointer. The library does the dragging and sets
 * `data-panel-group-direction`, which the classes of both looks read. `withHandle` has no effect
 * on a gap.
 */
import type { ComponentProps } from 'react'
import { PanelResizeHandle } from 'react-resizable-panels'
import { DragHandleIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { GapHint, gapHandleClass, moveGapHint } from './GapHint'

export interface ResizableHandleProps extends Omit<ComponentProps<typeof PanelResizeHandle>, 'children'> {
  /** `gap` for panels that stand apart. */
  readonly appearance?: 'line' | 'gap'
  /** Shows a grip on the line. */
  readonly withHandle?: boolean
}

/**
 * The `after` box is wider than the one-pixel line and centred on it. In a vertical group width
 * and height change places and the grip turns by 90 degrees; that last class picks a direct `div`
 * child, so the grip must stay one.
 */
const lineClass = [
  'relative flex w-px shrink-0 items-center justify-center bg-border outline-none focus-visible:ring-1 focus-visible:ring-ring',
  'after:absolute after:inset-y-0 after:left-1/2 after:w-1 after:-translate-x-1/2',
  'data-[panel-group-direction=vertical]:h-px data-[panel-group-direction=vertical]:w-full',
  'data-[panel-group-direction=vertical]:after:inset-x-0 data-[panel-group-direction=vertical]:after:inset-y-auto data-[panel-group-direction=vertical]:after:h-1 data-[panel-group-direction=vertical]:after:w-full data-[panel-group-direction=vertical]:after:translate-x-0',
  '[&[data-panel-group-direction=vertical]>div]:rotate-90',
].join(' ')

/** Stands between two panels of a `ResizablePanelGroup`. */
export function ResizableHandle({
  appearance = 'line',
  withHandle = false,
  className,
  onPointerMove,
  ...rest
}: ResizableHandleProps) {
  const isGap = appearance === 'gap'
  return (
    <PanelResizeHandle
      data-slot="resizable-handle"
      {...rest}
      onPointerMove={(event) => {
        // The handler was taken out of `rest`, so without this call the caller's own would be
        // lost.
        onPointerMove?.(event)
        if (isGap) moveGapHint(event)
      }}
      className={mergeClassNames(isGap ? gapHandleClass : lineClass, className)}
    >
      {isGap && <GapHint />}
      {!isGap && withHandle && (
        <div className="z-1 flex h-4 w-3 shrink-0 items-center justify-center rounded-xs border bg-border">
          <DragHandleIcon className="size-2.5" />
        </div>
      )}
    </PanelResizeHandle>
  )
}
