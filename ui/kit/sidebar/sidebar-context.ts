import { createContext, useContext } from 'react'

export type SidebarSize = 'default' | 'compact'

/** Changes the width of a sidebar that can be resized, in px. */
export interface SidebarResize {
  readonly value: number
  /** The width under the pointer while a drag lasts, also beyond the limits. */
  readonly draft: (width: number) => void
  /** Without a width, keeps the drafted one. */
  readonly commit: (width?: number) => void
}

export interface SidebarState {
  readonly state: 'expanded' | 'collapsed'
  readonly open: boolean
  readonly setOpen: (open: boolean | ((open: boolean) => boolean)) => void
  readonly toggleSidebar: () => void
  readonly size: SidebarSize
  /** As the style sheet takes it. */
  readonly sidebarWidth: string
  readonly resize: SidebarResize | null
}

export const SidebarContext = createContext<SidebarState | null>(null)

export function useSidebar(): SidebarState {
  const sidebar = useContext(SidebarContext)
  if (!sidebar) throw new Error('useSidebar must be used within a SidebarProvider')
  return sidebar
}
