import type { ReactNode } from 'react'

interface CountdownRingProps {
  readonly seconds: number
  /** Another one starts the count anew. */
  readonly resetKey: string
  readonly onTimedOut?: (() => void) | undefined
}

export function CountdownRing(_: CountdownRingProps): ReactNode {
  return 'NOT BUILT'
}
