import type { ComponentPropsWithRef } from 'react'

interface SurfaceFadeProps extends ComponentPropsWithRef<'div'> {
  /** Where the content dissolves: `up` at a bottom edge, `down` at a top edge. */
  readonly edge: 'up' | 'down'
}

export function SurfaceFade({ edge, ...rest }: SurfaceFadeProps) {
  return <div {...rest} aria-hidden="true" data-surface-fade={edge} />
}
