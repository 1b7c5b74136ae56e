/*
 * Turns the phase of a side column into props for a group of resizable panels, its handles and its
 * container. The sizes that the group reports are kept as state, so that while the last panel is
 * collapsed its share can be handed to its neighbour through `flexGrow`. Dragging is tracked as
 * well and passed on to `containerProps`.
 */
import { type CSSProperties, useState } from 'react'
import type { AuxPresencePhase } from '@/ui/kit/motion/aux-presence'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { columnPushState, growthPushClass } from './column-push'
import { type PanelColumnSet, panelColumnSets, panelSizePresets } from './panel-sizes'

/** Slides the last panel of a group in and out; the one before it takes its room meanwhile. */
export function useColumnPushPanels(columnSet: PanelColumnSet, phase: AuxPresencePhase, prepared: boolean) {
  const [layout, setLayout] = useState<readonly number[]>([])
  const [isDragging, setIsDragging] = useState(false)
  const presets = panelColumnSets[columnSet]
  const auxIndex = presets.length - 1
  const { collapsed, widthTransitionClass, containerProps } = columnPushState(phase, prepared)

  function pushedStyle(index: number): CSSProperties | undefined {
    if (!collapsed || index < auxIndex - 1) return undefined
    if (index === auxIndex) return { flexGrow: 0 }
    // Until the group has reported a size for each panel, the presets stand in.
    const sizes =
      layout.length === presets.length
        ? layout
        : presets.map((preset): number => panelSizePresets[preset].defaultSize)
    // The two panels keep their sum, 65 + 35 = 100 by default, so the share of any column before
    // them stays the same.
    return { flexGrow: sizes.slice(auxIndex - 1).reduce((sum, size) => sum + size, 0) }
  }

  return {
    containerProps: containerProps(isDragging),
    groupProps: { onLayout: setLayout },
    columnProps: (index: number, className?: string) => ({
      sizePreset: presets[index],
      className: mergeClassNames(className, widthTransitionClass && growthPushClass),
      style: pushedStyle(index),
    }),
    handleProps: { onDragging: setIsDragging },
    auxHandleProps: (className?: string) => ({
      className: mergeClassNames(className, widthTransitionClass),
      onDragging: setIsDragging,
      disabled: collapsed,
      tabIndex: collapsed ? -1 : 0,
      'aria-hidden': collapsed || undefined,
      style: collapsed ? { width: 0 } : undefined,
    }),
  }
}
