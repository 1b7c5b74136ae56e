import type { ReactNode } from 'react'
import type { WidthFit } from './width-fit'

interface WidthFitProviderProps {
  readonly fit: WidthFit
  readonly children: ReactNode
}

export function WidthFitProvider({ children }: WidthFitProviderProps) {
  return children // NOT BUILT
}
