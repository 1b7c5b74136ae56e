/*
 * Carries the controlled selection from OverflowTabs down to its parts.
 */
import { createContext, useContext } from 'react'

interface Selection {
  readonly value: string
  readonly onValueChange: (value: string) => void
}

export const OverflowTabsContext = createContext<Selection | null>(null)

export function useOverflowTabs(component: string): Selection {
  const selection = useContext(OverflowTabsContext)
  // The context defaults to null, so a part outside OverflowTabs fails here by name.
  if (!selection) throw new Error(`${component} 必须放在 OverflowTabs 之内`)
  return selection
}
