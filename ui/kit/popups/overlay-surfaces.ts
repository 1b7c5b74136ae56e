import type { CSSProperties } from 'react'

/** What floats may lie over the title bar: pressing it must not drag the window. */
export const overlayEdgeClass = 'border border-edge-overlay shadow-(--elevation-3) [app-region:no-drag]'

/** Tooltips, settings and near-fullscreen dialogs. */
export const overlaySurfaceClass = `${overlayEdgeClass} bg-popover text-popover-foreground [--sf-surface:var(--popover)]`

/** Dialogs, menus and popovers: the popover colour with a faint grain. */
export const overlayPopoverSurfaceClass = `${overlayEdgeClass} surface-popover text-popover-foreground`

export const overlayInverseSurfaceClass =
  'bg-foreground text-background shadow-(--elevation-3) [--sf-surface:var(--foreground)]'

/** The names by which the toaster takes its colours. */
export const toastSurfaceStyle: CSSProperties &
  Record<'--normal-bg' | '--normal-text' | '--normal-border', string> = {
  '--normal-bg': 'var(--popover)',
  '--normal-text': 'var(--popover-foreground)',
  '--normal-border': 'var(--edge-overlay)',
}

export const overlayElevationStyle: CSSProperties = { boxShadow: 'var(--elevation-3)' }
