import { type RefObject, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { motionBaseDurationMs } from '@/ui/kit/motion/durations'
import { naturalRowWidth, widestForm } from '@/ui/kit/page/row-width'
import { expandedToolbar, fitToolbar, type ToolbarCompaction } from './toolbar-compaction'

interface ToolbarCompactionInput {
  /** What the toolbar opens elsewhere on the page carries it as `data-overlay-owner`. */
  readonly overlayOwner: string
  /** Another one when the toolbar has to show wider or narrower content. */
  readonly contentKey: string
  /** Hears how wide the toolbar with all its controls is, in whole px. */
  readonly onComfortWidthChange: (width: number) => void
}

interface FittedToolbar {
  /** For the row that holds groups of controls. */
  readonly toolbarRef: RefObject<HTMLDivElement | null>
  readonly layout: ToolbarCompaction['layout']
}

/** Folds a toolbar whose controls don't fit. It is never painted too full, nor folded for a moment only. */
export function useToolbarCompaction({
  overlayOwner,
  contentKey,
  onComfortWidthChange,
}: ToolbarCompactionInput): FittedToolbar {
  const toolbarRef = useRef<HTMLDivElement>(null)
  const [compaction, setCompaction] = useState(expandedToolbar)

  const measure = useEffectEvent((toolbar: HTMLElement, isResizing: boolean) => {
    const neededPx = naturalRowWidth(toolbar, (group) => naturalRowWidth(group, widestForm))
    if (compaction.layout === 'expanded') onComfortWidthChange(Math.ceil(neededPx))
    const room = { availablePx: toolbar.clientWidth, neededPx, contentKey }
    const next = fitToolbar(compaction, room, { isResizing })
    if (next.layout !== compaction.layout) keepFocus(toolbar, overlayOwner)
    setCompaction(next)
  })

  // Each layout is measured in turn before anything is painted, until one holds.
  // biome-ignore lint/correctness/useExhaustiveDependencies: they are what there is to measure.
  useLayoutEffect(() => {
    if (toolbarRef.current) measure(toolbarRef.current, false)
  }, [compaction, contentKey])

  useLayoutEffect(() => {
    const toolbar = toolbarRef.current
    if (!toolbar) return
    let pause: ReturnType<typeof setTimeout> | undefined
    const sizes = new ResizeObserver(() => {
      flushSync(() => measure(toolbar, true))
      clearTimeout(pause)
      pause = setTimeout(() => flushSync(() => measure(toolbar, false)), motionBaseDurationMs())
    })
    // A control that changes its width changes that of its group.
    for (const element of [toolbar, ...toolbar.children]) sizes.observe(element)
    return () => {
      sizes.disconnect()
      clearTimeout(pause)
    }
  }, [])

  return { toolbarRef, layout: compaction.layout }
}

const firstControl = '[aria-checked=true], [role=combobox], [role=checkbox], button:not([role=radio])'

/** Where another layout takes away the control that has the focus, the first one takes it over. */
function keepFocus(toolbar: HTMLElement, overlayOwner: string) {
  const focused = document.activeElement
  if (!toolbar.contains(focused) && !focused?.closest(`[data-overlay-owner="${overlayOwner}"]`)) return
  requestAnimationFrame(() => {
    if (document.activeElement !== document.body) return
    toolbar.querySelector<HTMLElement>(firstControl)?.focus({ preventScroll: true })
  })
}
