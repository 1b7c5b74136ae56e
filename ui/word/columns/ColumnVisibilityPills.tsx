import type { ColumnPreferences } from './use-column-preferences'

export function ColumnVisibilityPills(_props: { readonly columns: ColumnPreferences }) {
  return null // NOT BUILT
}
