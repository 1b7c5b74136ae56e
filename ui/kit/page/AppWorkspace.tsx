import type { ReactNode } from 'react'

/** What the sidebar leaves of the window. The sidebar measures its content to find out when it is in the way. */
export function AppWorkspace({ children }: { readonly children: ReactNode }) {
  return (
    <div data-slot="app-workspace" className="app-workspace min-h-0 min-w-0 flex-1 overflow-hidden">
      <div data-slot="app-workspace-content" className="size-full overflow-hidden">
        {children}
      </div>
    </div>
  )
}
