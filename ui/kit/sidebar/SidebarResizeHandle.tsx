/*
 * Draws the separator that changes the sidebar's width by drawing on the context's `resize`. The
 * shared resize hook turns pointer and keys into drafts and commits, which go back to the
 * provider.
 */
import { ResizableControlledHandle } from '@/ui/kit/columns/ResizableControlledHandle'
import { useControlledResize } from '@/ui/kit/columns/use-controlled-resize'
import { type SidebarResize, useSidebar } from './sidebar-context'
import { defaultSidebarWidth, maxSidebarWidth, minSidebarWidth, sidebarWidthStep } from './sidebar-width'

/** Lies in the gap between the sidebar and the page. */
export function SidebarResizeHandle() {
  const { resize, open } = useSidebar()
  // Without `resize` there is no handle. The hook sits in a component of its own because it can't
  // be called conditionally.
  return resize && <Handle resize={resize} enabled={open} />
}

function Handle({ resize, enabled }: { readonly resize: SidebarResize; readonly enabled: boolean }) {
  const { value, draft, commit } = resize
  const handleProps = useControlledResize<{ readonly width: number; readonly x: number }>({
    value,
    min: minSidebarWidth,
    max: maxSidebarWidth,
    step: sidebarWidthStep,
    grows: 'positive',
    enabled,
    // Moves are measured from the start, not from the last move: width 240 grabbed at x 250 and
    // pulled to 300 gives 240 + 300 - 250 = 290.
    measure: (x) => ({ width: value, x }),
    valueAt: (x, start) => start.width + x - start.x,
    onDraft: draft,
    onCommit: commit,
    defaultValue: defaultSidebarWidth,
  })
  return (
    <ResizableControlledHandle
      {...handleProps}
      data-slot="sidebar-resize-handle"
      aria-label="调整侧栏宽度"
      aria-orientation="vertical"
      className="absolute inset-y-0 start-full group-data-[state=collapsed]/sidebar:hidden"
    />
  )
}
