import type { ReactNode } from 'react'

/** What sidebar and title bar leave of the window. The sidebar measures its content to find out if it is in the way. */
export function AppWorkspace({ children }: { readonly children: ReactNode }) {
  return (
    <div
      data-slot="app-workspace"
      className="app-workspace min-h-0 min-w-0 flex-1 overflow-hidden pt-(--window-chrome-height)"
    >
      <div data-slot="app-workspace-content" className="size-full overflow-hidden">
        {children}
      </div>
    </div>
  )
}
