/*
 * Lays a transparent button over a picture and opens a larger one in a fullscreen dialog. The
 * children are drawn in either case, while `enabled` decides whether the button and the dialog
 * exist at all. The dialog draws its own image from `src`, so styles on the children don't reach
 * it and `imageClassName` has to carry them.
 */
import { type MouseEvent, type ReactNode, useState } from 'react'
import {
  Dialog,
  DialogClose,
  DialogContentCustomClose,
  DialogTitle,
  DialogTrigger,
} from '@/ui/kit/dialogs/dialog'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export interface ZoomableImageProps {
  readonly src: string
  /**
   * Describes the large image and also completes the label of the button and the title of the
   * dialog.
   */
  readonly alt: string
  /** The picture as it stands in its place. */
  readonly children: ReactNode
  readonly enabled?: boolean
  /**
   * Goes onto the wrapper, whose size and rounding the button over the picture takes on.
   */
  readonly className?: string
  readonly imageClassName?: string
}

/** A press on the content opens the picture as large as the window allows. */
export function ZoomableImage({
  src,
  alt,
  children,
  enabled = true,
  className,
  imageClassName,
}: ZoomableImageProps) {
  const [open, setOpen] = useState(false)
  // Receives every press inside the dialog content. One on the image, on a button or on an icon
  // within a button finds a match through `closest` and is left alone; one on the empty space
  // around closes the dialog.
  const closeBesideImage = ({ target }: MouseEvent) => {
    if (target instanceof Element && !target.closest('img, button')) setOpen(false)
  }
  return (
    <div data-slot="zoomable-image" className={mergeClassNames('relative', className)}>
      {children}
      {enabled && (
        <Dialog open={open} onOpenChange={setOpen}>
          <DialogTrigger
            aria-label={`放大查看${alt}`}
            className="absolute inset-0 cursor-zoom-in rounded-[inherit] outline-none focus-visible:ring-3 focus-visible:ring-(--focus-ring)"
          />
          <DialogContentCustomClose
            size="fullscreen"
            className="items-center justify-center bg-transparent bg-none shadow-none"
            onClick={closeBesideImage}
          >
            <DialogTitle className="sr-only">{`放大查看${alt}`}</DialogTitle>
            <img
              src={src}
              alt={alt}
              className={mergeClassNames('max-h-full min-h-0 max-w-full rounded-lg', imageClassName)}
            />
            <DialogClose
              label="关闭放大图"
              className="absolute end-5 top-[calc(var(--wco-height)+--spacing(5))] bg-popover"
            />
          </DialogContentCustomClose>
        </Dialog>
      )}
    </div>
  )
}
