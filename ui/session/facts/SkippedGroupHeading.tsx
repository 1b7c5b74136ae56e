/*
 * Sets the title of a group as a third-level heading.
 */
import type { ReactNode } from 'react'

export function SkippedGroupHeading({ children }: { readonly children: ReactNode }) {
  return <h3 className="py-1 text-body font-medium">{children}</h3>
}
