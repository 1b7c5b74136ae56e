/*
 * Shares one sidebar's state through context, while the open flag and the stored width stay with
 * the caller. During a drag the width lives in a local draft; it feeds `sidebarWidth`, which goes
 * to the wrapper's style and to the document element. Only a commit hands a width to the caller,
 * and every toggle ends in `onOpenChange`.
 */
import './sidebar.css'
import { type CSSProperties, type ReactNode, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { motionBaseDurationMs } from '@/ui/kit/motion/durations'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { SidebarContext, type SidebarResize, type SidebarSize, type SidebarState } from './sidebar-context'
import { clampSidebarWidth, resolveSidebarWidth } from './sidebar-width'

const RAIL_WIDTH = 'var(--sidebar-icon-rail-occupancy)'

interface SidebarWidthMemory {
  /** Null until the learner has changed it. */
  readonly width: number | null
  readonly onCommit: (width: number) => void
}

interface SidebarProviderProps {
  readonly size?: SidebarSize
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  /** Lets the learner change the width of a compact sidebar. */
  readonly widthMemory?: SidebarWidthMemory
  readonly className?: string
  readonly style?: CSSProperties
  readonly children: ReactNode
}

/** Around the sidebar and what stands beside it. Whether it is open, the caller keeps. */
export function SidebarProvider({
  size = 'default',
  open,
  onOpenChange,
  widthMemory,
  className,
  style,
  children,
}: SidebarProviderProps) {
  const { resize, isDrafting } = useSidebarResize(widthMemory)
  const isCompact = size === 'compact'
  // Only a compact sidebar follows the draft and the stored width; the default size stays at 16rem
  // even if a width memory is given.
  const sidebarWidth = isCompact ? `${resize.value}px` : '16rem'
  useRootWidths(sidebarWidth)
  useResizingMark(isDrafting)

  // A function receives the `open` of this render, so the caller is handed a plain boolean in
  // either case.
  const setOpen: SidebarState['setOpen'] = (next) =>
    onOpenChange(typeof next === 'function' ? next(open) : next)
  const toggleSidebar = () => setOpen(!open)
  useToggleKey(toggleSidebar)

  // `resize` is null unless the sidebar is compact and has a width memory; the handle draws
  // nothing then.
  const sidebar: SidebarState = {
    state: open ? 'expanded' : 'collapsed',
    open,
    setOpen,
    toggleSidebar,
    size,
    sidebarWidth,
    resize: isCompact && widthMemory ? resize : null,
  }
  // The caller's `style` is spread after these and can override them on the wrapper, but not on
  // the document element.
  const properties: Record<`--${string}`, string> = {
    '--sidebar-width': sidebarWidth,
    '--sidebar-width-icon': RAIL_WIDTH,
    '--sidebar-animation-duration': `${motionBaseDurationMs()}ms`,
    '--sidebar-easing': 'var(--motion-ease-out)',
  }

  return (
    <SidebarContext value={sidebar}>
      <div
        data-slot="sidebar-wrapper"
        data-sidebar-size={size}
        className={mergeClassNames('flex w-full', className)}
        style={{ ...properties, ...style }}
      >
        {children}
      </div>
    </SidebarContext>
  )
}

function useSidebarResize(memory: SidebarWidthMemory | undefined) {
  // Null means that no drag is going on, and the stored width counts again.
  const [draft, setDraft] = useState<number | null>(null)
  // The end of a drag can come before its last move was drawn.
  const latestDraft = useRef<number | null>(null)

  function keepDraft(width: number | null) {
    latestDraft.current = width
    setDraft(width)
  }

  const resize: SidebarResize = {
    value: draft === null ? resolveSidebarWidth(memory?.width ?? null) : clampSidebarWidth(draft),
    draft: keepDraft,
    // A call without a width takes the last draft from the ref, since the state may lag behind.
    // With neither, nothing is reported. The draft is cleared in every case, which also ends the
    // resizing mark.
    commit(width = latestDraft.current ?? undefined) {
      if (width !== undefined) memory?.onCommit(clampSidebarWidth(width))
      keepDraft(null)
    },
  }
  return { resize, isDrafting: draft !== null }
}

/** What lies outside the provider, such as the top bar, finds the sidebar's widths on the document. */
function useRootWidths(sidebarWidth: string) {
  // A layout effect, so that the new width is set before the browser paints. There is one document
  // element: with several providers mounted, the effect that ran last decides.
  useLayoutEffect(() => {
    const { style } = document.documentElement
    style.setProperty('--sidebar-width', sidebarWidth)
    style.setProperty('--sidebar-width-icon', RAIL_WIDTH)
    return () => {
      style.removeProperty('--sidebar-width')
      style.removeProperty('--sidebar-width-icon')
    }
  }, [sidebarWidth])
}

/** Under the mark nothing eases behind the pointer. */
function useResizingMark(isResizing: boolean) {
  useLayoutEffect(() => {
    if (!isResizing) return
    document.documentElement.dataset.sidebarResizing = ''
    // The cleanup also runs when the provider unmounts in the middle of a drag, so the mark
    // doesn't outlive it.
    return () => {
      delete document.documentElement.dataset.sidebarResizing
    }
  }, [isResizing])
}

function useToggleKey(toggle: () => void) {
  // The bindings are built once. Without the ref they would keep the first render's toggle, and
  // with it that render's `open`.
  const latestToggle = useRef(toggle)
  useLayoutEffect(() => {
    latestToggle.current = toggle
  })
  const bindings = useMemo(() => [bindingFromCatalog('global.sidebar', () => latestToggle.current())], [])
  useKeyBindings({ enabled: true, layer: 'global', bindings })
}
