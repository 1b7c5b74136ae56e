import type { ReactNode } from 'react'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { SidebarProvider } from './SidebarProvider'
import { useSidebarOpenState } from './use-sidebar-open-state'

/** The frame of the window: the sidebar is as wide, and as open, as this learner last left it. */
export function AppSidebarProvider({ children }: { readonly children: ReactNode }) {
  const width = useLocalPreferencesStore((state) => state.sidebarWidth)
  const onCommit = useLocalPreferencesStore((state) => state.setSidebarWidth)
  return (
    <SidebarProvider
      size="compact"
      widthMemory={{ width, onCommit }}
      {...useSidebarOpenState()}
      className="h-dvh"
    >
      {children}
    </SidebarProvider>
  )
}
