import { Dialog } from '@base-ui/react/dialog'
import { type ReactNode, useImperativeHandle, useRef } from 'react'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { DialogClose } from './DialogClose'
import { DialogOverlay } from './DialogOverlay'
import { boundedSizes, dialogColumnClass, dialogSurfaceClasses, dialogSurfaceMotion } from './dialog-surfaces'

type BoundedSize = Exclude<keyof typeof boundedSizes, 'sm'>
export type DialogSize = BoundedSize | 'settings' | 'near-fullscreen' | 'near-fullscreen-snug' | 'fullscreen'

export interface DialogContentProps extends PartProps<typeof Dialog.Popup> {
  readonly size?: DialogSize
  /** `panel` scrolls the whole content; with `content` the caller places the part that scrolls. */
  readonly scroll?: 'panel' | 'content'
  /** Parts reach the edges of the dialog. */
  readonly flush?: boolean
  readonly disableSurfaceMotion?: boolean
  readonly overlayClassName?: string
}

interface DialogSurfaceProps extends DialogContentProps {
  readonly closeMode: 'corner' | 'custom' | 'none'
}

/** What the contents of dialogs share, however they are closed. */
export function DialogSurface({
  ref,
  size = 'default',
  scroll = 'panel',
  flush = false,
  disableSurfaceMotion = false,
  overlayClassName,
  closeMode,
  initialFocus,
  className,
  children,
  ...rest
}: DialogSurfaceProps) {
  const popupRef = useRef<HTMLDivElement>(null)
  useImperativeHandle<HTMLDivElement | null, HTMLDivElement | null>(ref, () => popupRef.current, [])
  const isBounded = size in boundedSizes
  const scrollsItself = isBounded && scroll === 'panel'
  const hasCorner = closeMode === 'corner'
  const columnClass = mergeClassNames(
    dialogColumnClass,
    flush && 'gap-0 p-0',
    // A long title wraps before it reaches the close button.
    hasCorner && '[&_[data-slot=dialog-header]]:pe-8',
  )
  const content = (
    <>
      {hasCorner && (
        <CloseCorner place={!isBounded ? 'window' : scrollsItself ? 'scrolled' : 'column'} flush={flush} />
      )}
      {children}
    </>
  )

  return (
    <Dialog.Portal data-slot="dialog-portal">
      <DialogOverlay className={overlayClassName} />
      <Dialog.Popup
        ref={popupRef}
        tabIndex={-1}
        data-slot="dialog-content"
        data-size={size}
        data-scroll-contract={isBounded ? scroll : undefined}
        data-scroll-view-layer-host={isBounded ? '' : undefined}
        initialFocus={initialFocus ?? ((openedBy) => isFromKeyboard(openedBy) || popupRef.current)}
        {...rest}
        className={mergeClassNames(
          dialogSurfaceClasses({ size }),
          isBounded && !scrollsItself && columnClass,
          !disableSurfaceMotion && dialogSurfaceMotion,
          className,
        )}
      >
        {scrollsItself ? <ScrollingColumn className={columnClass}>{content}</ScrollingColumn> : content}
      </Dialog.Popup>
    </Dialog.Portal>
  )
}

/**
 * After a press of the mouse the dialog itself takes the focus, so that no control shows a ring; the keyboard goes on
 * from the first control. A dialog that code has opened follows the focus it found.
 */
function isFromKeyboard(openedBy: string): boolean {
  return (
    openedBy === 'keyboard' || (openedBy === '' && document.activeElement?.matches(':focus-visible') === true)
  )
}

interface ScrollingColumnProps {
  readonly className?: string
  readonly children: ReactNode
}

export function ScrollingColumn({ className, children }: ScrollingColumnProps) {
  return (
    <ScrollView
      height="panel"
      gutter="overlay"
      contentClassName={mergeClassNames(dialogColumnClass, className)}
    >
      {children}
    </ScrollView>
  )
}

interface CloseCornerProps {
  readonly place: 'window' | 'scrolled' | 'column'
  readonly flush: boolean
}

/** Takes no room, and stays in its corner while the content scrolls under it. */
function CloseCorner({ place, flush }: CloseCornerProps) {
  if (place === 'window') {
    return (
      <DialogClose
        size="icon-sm"
        className="absolute end-2 top-2 z-2 in-data-[size=fullscreen]:top-[calc(var(--wco-height)+--spacing(2))]"
      />
    )
  }
  return (
    <div
      className={mergeClassNames(
        'pointer-events-none sticky z-(--sf-sticky-layer) -me-1 -mb-4 flex h-0 shrink-0 justify-end',
        // Where the column itself scrolls, its padding scrolls away.
        place === 'scrolled' ? 'top-5' : 'top-0',
        flush && 'top-2 me-2 mb-0 translate-y-2',
      )}
    >
      <DialogClose size="icon-sm" className="pointer-events-auto bg-popover" />
    </div>
  )
}
