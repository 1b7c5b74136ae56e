import './word-tile-surface.css'
import type { ComponentPropsWithRef } from 'react'
import { listRowSurfaceClass, listRowSurfaceHostClass } from '@/ui/kit/surfaces/list-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface WordTileShellProps extends ComponentPropsWithRef<'div'> {
  readonly highlighted?: boolean
}

/** The outer box of a tile, which gives a little under a press. */
export function WordTileShell({ highlighted, className, ...rest }: WordTileShellProps) {
  return (
    <div
      {...rest}
      data-highlighted={highlighted || undefined}
      className={mergeClassNames('word-tile-shell', listRowSurfaceHostClass, className)}
    />
  )
}

/** The tile's surface, which holds a `WordTile`. */
export function WordTilePaper({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return <div {...rest} className={mergeClassNames(listRowSurfaceClass, 'h-full p-3', className)} />
}

/** Covers the whole tile and does what the tile is for; other controls lie above it. */
export function WordTilePrimaryButton({ className, ...rest }: ComponentPropsWithRef<'button'>) {
  return <button type="button" {...rest} className={mergeClassNames('word-tile-primary', className)} />
}
