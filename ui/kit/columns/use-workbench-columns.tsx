/*
 * Sizes the columns of a workbench from measured lengths, remembered percentages and the phase of
 * the side column. The workspace and two hidden boxes are measured first; their widths feed
 * `useTriptychLayout`, whose result becomes styles and handle props for the caller. A finished
 * resize is written to the preferences store, from which the widths are read back. The caller must
 * draw `probes`, or the default centre and the gap stay 0.
 */
import { type RefObject, useCallback, useLayoutEffect, useRef, useState } from 'react'
import type { WorkbenchWingId } from '@/ui/core/preferences/local-preferences'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { AuxPresencePhase } from '@/ui/kit/motion/aux-presence'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { columnPushState } from './column-push'
import { useTriptychLayout } from './use-triptych-layout'
import { workbenchAuxRange, workbenchListRange } from './workbench-ranges'

export interface WorkbenchColumnsOptions {
  /** The widths are remembered under this name. */
  readonly workbench: WorkbenchWingId
  readonly workspaceRef: RefObject<HTMLElement | null>
  /** Of the side column, from `useAuxPresence`. */
  readonly phase: AuxPresencePhase
  readonly prepared: boolean
  readonly handleLabels?: { readonly list?: string | undefined; readonly aux?: string | undefined }
  /** False for skeletons, whose columns stand still. */
  readonly interactive?: boolean
}

/**
 * The side column counts as shown even while it is collapsed. Only the styles returned below set
 * its width to 0, so the list keeps its width and the computed width is there to return to.
 */
const bothShown = { left: true, right: true }

/** The widths of a workbench: a list, the detail in the centre, and a side column that slides in and out. */
export function useWorkbenchColumns({
  workbench,
  workspaceRef,
  phase,
  prepared,
  handleLabels,
  interactive = true,
}: WorkbenchColumnsOptions) {
  const { probes, ...measured } = useWorkbenchMeasures(workspaceRef)
  const rootFontSize = useRootFontSize()
  const wingPercents = useLocalPreferencesStore((state) => state.workbenchWingPercents[workbench])
  const setWingPercents = useLocalPreferencesStore((state) => state.setWorkbenchWingPercents)
  const { collapsed, widthTransitionClass, containerProps } = columnPushState(phase, prepared)

  // The type is spelled out because `focusWhenDisabled` reads `resize` inside the very call that
  // creates it, which inference can't resolve.
  const { layout, resize, resizing }: ReturnType<typeof useTriptychLayout> = useTriptychLayout({
    input: {
      ...measured,
      wingRange: {
        left: workbenchListRange(measured.canvasWidth),
        right: workbenchAuxRange(measured.canvasWidth, rootFontSize),
      },
      shown: bothShown,
      memory: { wingPercents: wingPercents ?? null, singlePercent: null },
      revealed: true,
    },
    canvasRef: workspaceRef,
    onCommit(patch) {
      // With both wings shown a patch carries `wingPercents`; the check is there for the type,
      // which also allows a single wing.
      if (patch.wingPercents) setWingPercents(workbench, patch.wingPercents)
    },
    handlesEnabled: { left: interactive, right: interactive && !collapsed },
    focusWhenDisabled: { right: () => resize.left.ref.current },
  })

  // No width is returned for the centre, so the caller's own styles have to let it fill what the
  // wings and gaps leave.
  return {
    probes,
    containerProps: { className: 'relative flex', ...containerProps(resizing) },
    listColumnStyle: { width: layout.wingWidth.left },
    listHandleProps: {
      'aria-label': handleLabels?.list,
      'aria-orientation': 'vertical',
      ...resize.left,
    },
    auxHandleProps: {
      'aria-label': handleLabels?.aux,
      'aria-orientation': 'vertical',
      ...resize.right,
      className: widthTransitionClass,
      style: collapsed ? { width: 0 } : undefined,
    },
    auxColumnProps: {
      className: mergeClassNames('h-full shrink-0 overflow-hidden', widthTransitionClass),
      style: { width: collapsed ? 0 : layout.wingWidth.right },
    },
  } as const
}

/** Lengths that only the style sheet knows are read off two unseen boxes, which the caller draws in the workspace. */
function useWorkbenchMeasures(workspaceRef: RefObject<HTMLElement | null>) {
  const centerRef = useRef<HTMLDivElement>(null)
  const gutterRef = useRef<HTMLDivElement>(null)
  const [measures, setMeasures] = useState({ canvasWidth: 0, centerDefaultPx: 0, gapPx: 0 })

  const measure = useCallback(() => {
    const canvasWidth = workspaceRef.current?.clientWidth ?? 0
    // `offsetWidth` counts padding and borders, so the default centre is the `w-lg` content plus
    // both.
    const centerDefaultPx = centerRef.current?.offsetWidth ?? 0
    const gapPx = gutterRef.current?.offsetWidth ?? 0
    // Giving back the old object lets React skip the update when no length has changed.
    setMeasures((before) =>
      before.canvasWidth === canvasWidth &&
      before.centerDefaultPx === centerDefaultPx &&
      before.gapPx === gapPx
        ? before
        : { canvasWidth, centerDefaultPx, gapPx },
    )
  }, [workspaceRef])
  // Until this first measurement the canvas is 0 and both wings are 0 px wide; a layout effect
  // corrects that before the browser paints.
  useLayoutEffect(measure, [measure])
  useElementResize(workspaceRef, measure)
  useElementResize(centerRef, measure)
  useElementResize(gutterRef, measure)

  // `invisible` hides the boxes but leaves them their widths; with `display: none` they would
  // measure 0.
  const probes = (
    <div aria-hidden="true" className="pointer-events-none invisible absolute h-0 overflow-hidden">
      <div ref={centerRef} className="box-content w-lg border-x px-inset-page" />
      <div ref={gutterRef} className="w-(--app-workspace-gutter)" />
    </div>
  )
  return { ...measures, probes }
}
