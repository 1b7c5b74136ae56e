import type { ReactNode } from 'react'

/** Holds the rows of settings that belong together. */
export function SettingsGroupCard({ children }: { readonly children: ReactNode }) {
  return (
    <div data-slot="settings-group-card" className="rounded-xl border bg-surface-inset px-4">
      {children}
    </div>
  )
}
