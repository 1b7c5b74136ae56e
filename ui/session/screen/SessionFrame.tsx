import type { ComponentProps, ReactNode } from 'react'

interface SessionFrameProps extends ComponentProps<'div'> {
  readonly topBar: ReactNode
  readonly panel: 'canvas' | 'single'
}

/** A row for the top bar over the body of a session screen. */
export function SessionFrame(_: SessionFrameProps): ReactNode {
  return 'NOT BUILT'
}
