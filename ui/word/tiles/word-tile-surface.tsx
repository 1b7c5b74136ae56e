import './word-tile-surface.css'
import type { ComponentPropsWithRef, MouseEvent } from 'react'
import { listRowSurfaceClass, listRowSurfaceHostClass } from '@/ui/kit/surfaces/list-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** Around controls and marks with a hint, which lie above the tile's own button. */
export const wordTileControlsClass = 'word-tile-controls'

/** What is no control of its own only tells more on hovering; a press on it is meant for the tile. */
function pressTile({ target, currentTarget }: MouseEvent<HTMLElement>) {
  if (!(target instanceof Element) || !currentTarget.contains(target)) return
  const pressed = target.closest('a, button, [data-base-ui-tooltip-trigger]')
  if (!pressed || pressed === currentTarget || pressed.matches('a, button')) return
  currentTarget.querySelector<HTMLElement>('.word-tile-primary')?.click()
}

interface WordTileShellProps extends ComponentPropsWithRef<'div'> {
  readonly highlighted?: boolean
}

/** The outer box of a tile, which gives a little under a press. */
export function WordTileShell({ highlighted, className, onClick, ...rest }: WordTileShellProps) {
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keyboard presses the button itself
    // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard presses the button itself
    <div
      {...rest}
      onClick={(event) => {
        onClick?.(event)
        pressTile(event)
      }}
      data-highlighted={highlighted || undefined}
      className={mergeClassNames('word-tile-shell', listRowSurfaceHostClass, className)}
    />
  )
}

/** The tile's surface, which holds a `WordTile`. */
export function WordTilePaper({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return <div {...rest} className={mergeClassNames(listRowSurfaceClass, 'h-full p-2.5', className)} />
}

/** Covers the whole tile and does what the tile is for; other controls lie above it. */
export function WordTilePrimaryButton({ className, ...rest }: ComponentPropsWithRef<'button'>) {
  return <button type="button" {...rest} className={mergeClassNames('word-tile-primary', className)} />
}
