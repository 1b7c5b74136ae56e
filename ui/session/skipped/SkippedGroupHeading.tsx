/*
 * Renders the small muted heading of a skipped group.
 */
import type { ReactNode } from 'react'

export function SkippedGroupHeading({ children }: { readonly children: ReactNode }) {
  return <h3 className="pt-1 pb-0.5 text-caption text-muted-foreground">{children}</h3>
}
