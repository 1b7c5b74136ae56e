import type { ComponentPropsWithRef } from 'react'

interface WordTileShellProps extends ComponentPropsWithRef<'div'> {
  readonly highlighted?: boolean
}

/** The outer box of a tile, which gives a little under a press. */
export function WordTileShell(_props: WordTileShellProps) {
  return null // NOT BUILT
}

/** The tile's surface. */
export function WordTilePaper(_props: ComponentPropsWithRef<'div'>) {
  return null // NOT BUILT
}

/** Covers the whole tile and does what the tile is for; other controls lie above it. */
export function WordTilePrimaryButton(_props: ComponentPropsWithRef<'button'>) {
  return null // NOT BUILT
}
