import type { ComponentProps, ReactNode } from 'react'
import {
  Dialog,
  DialogContentNoClose,
  DialogDescription,
  DialogHeader,
  type DialogSize,
  DialogTitle,
} from '@/ui/kit/dialogs/dialog'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export interface CommandPaletteDialogProps extends Omit<ComponentProps<typeof Dialog>, 'children'> {
  /** Title and description are for assistive technology alone. */
  readonly title?: string
  readonly description?: string
  readonly size?: DialogSize
  readonly className?: string
  readonly children?: ReactNode
}

/** A search over everything else. It hangs from the top, so that it stays put while its list grows and shrinks. */
export function CommandPaletteDialog({
  title = 'Command Palette',
  description = 'Search for a command to run...',
  size,
  className,
  children,
  ...rest
}: CommandPaletteDialogProps) {
  return (
    <Dialog {...rest}>
      <DialogContentNoClose
        data-command-palette=""
        size={size}
        flush
        scroll="content"
        // Whoever opens it wants to type, also after a press of the mouse.
        initialFocus
        className={mergeClassNames('top-24 bottom-auto my-0 max-h-[calc(100dvh-(--spacing(36)))]', className)}
      >
        <DialogHeader className="sr-only">
          <DialogTitle>{title}</DialogTitle>
          <DialogDescription>{description}</DialogDescription>
        </DialogHeader>
        {children}
      </DialogContentNoClose>
    </Dialog>
  )
}
