/*
 * Draws the popup of an alert dialog in a portal, above its backdrop, with the children in one
 * scrolling column. The size picks the surface classes and is also written to the element, where
 * the footer's classes look for it. The reason for being blocked comes from context and lands in
 * an attribute, which React leaves out while there is none.
 */
import { AlertDialog } from '@base-ui/react/alert-dialog'
import { useContext } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { BlockedContext } from './blocked-context'
import { ScrollingColumn } from './DialogSurface'
import { dialogBackdropClass, dialogSurfaceClasses, dialogSurfaceMotion } from './dialog-surfaces'

export interface AlertDialogContentProps extends PartProps<typeof AlertDialog.Popup> {
  /**
   * With `sm` the popup is at most `max-w-80` wide, and the footer inside becomes a grid of two
   * columns.
   */
  readonly size?: 'default' | 'sm' | 'md' | 'lg' | '2xl'
}

export function AlertDialogContent({
  size = 'default',
  className,
  children,
  ...rest
}: AlertDialogContentProps) {
  return (
    <AlertDialog.Portal data-slot="alert-dialog-portal">
      <AlertDialog.Backdrop data-slot="alert-dialog-overlay" forceRender className={dialogBackdropClass} />
      <AlertDialog.Popup
        data-slot="alert-dialog-content"
        data-size={size}
        data-blocked={useContext(BlockedContext)}
        data-scroll-view-layer-host=""
        {...rest}
        className={mergeClassNames(dialogSurfaceClasses({ size }), dialogSurfaceMotion, className)}
      >
        <ScrollingColumn>{children}</ScrollingColumn>
      </AlertDialog.Popup>
    </AlertDialog.Portal>
  )
}
