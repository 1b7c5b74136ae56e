import { Dialog as DialogPrimitive } from '@base-ui/react/dialog'
import { type ComponentProps, type ComponentPropsWithRef, type ReactNode, useCallback, useRef } from 'react'
import { CloseButton, type CloseButtonProps } from '@/ui/kit/buttons/CloseButton'
import { LoadingButton, type LoadingButtonProps } from '@/ui/kit/buttons/LoadingButton'
import { ScrollView, type ScrollViewProps } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import {
  boundedSizes,
  dialogBackdropClass,
  dialogColumnClass,
  dialogSurfaceClasses,
  dialogSurfaceMotion,
} from './dialog-surfaces'
import { useFocusOrigin } from './focus-origin'

type DialogProps = ComponentProps<typeof DialogPrimitive.Root>

/**
 * The second half of a double click on what opened the dialog falls outside it, as does a press that slips off
 * something above the dialog: the browser gives that one to the whole page.
 */
const isStray = ({ detail, target }: UIEvent) => detail > 1 || target === document.body

export function Dialog({ onOpenChange, ...rest }: DialogProps) {
  const changeOpen: DialogProps['onOpenChange'] = (open, details) => {
    if (details.reason === 'outside-press' && isStray(details.event)) details.cancel()
    else onOpenChange?.(open, details)
  }
  return <DialogPrimitive.Root {...rest} onOpenChange={changeOpen} />
}

export function DialogTrigger(props: ComponentProps<typeof DialogPrimitive.Trigger>) {
  return <DialogPrimitive.Trigger data-slot="dialog-trigger" {...props} />
}

type BoundedSize = Exclude<keyof typeof boundedSizes, 'sm'>
export type DialogSize = BoundedSize | 'settings' | 'near-fullscreen' | 'near-fullscreen-snug' | 'fullscreen'

export interface DialogContentProps extends PartProps<typeof DialogPrimitive.Popup> {
  readonly size?: DialogSize
  /** `panel` scrolls the whole content; with `content` the caller places the part that scrolls. */
  readonly scroll?: 'panel' | 'content'
  /** Parts reach the edges of the dialog. */
  readonly flush?: boolean
  readonly disableSurfaceMotion?: boolean
  readonly overlayClassName?: string
}

/** With a close button in its corner. */
export function DialogContent(props: DialogContentProps) {
  return <DialogSurface {...props} closeMode="corner" />
}

/** The caller draws the control that closes it. */
export function DialogContentCustomClose(props: DialogContentProps) {
  return <DialogSurface {...props} closeMode="custom" />
}

/** Closed by its buttons, by Escape or by a press outside. */
export function DialogContentNoClose(props: DialogContentProps) {
  return <DialogSurface {...props} closeMode="none" />
}

interface DialogSurfaceProps extends DialogContentProps {
  readonly closeMode: 'corner' | 'custom' | 'none'
}

/** What the contents of dialogs share, however they are closed. */
function DialogSurface({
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
  // The popup is drawn later than this component, so its caller can't be handed the element from here.
  const keepPopup = useCallback(
    (popup: HTMLDivElement | null) => {
      popupRef.current = popup
      if (typeof ref === 'function') return ref(popup)
      if (ref) ref.current = popup
    },
    [ref],
  )
  const { mark, popupProps, finalFocus } = useFocusOrigin()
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
    <DialogPrimitive.Portal data-slot="dialog-portal">
      <DialogOverlay className={overlayClassName} />
      <DialogPrimitive.Popup
        ref={keepPopup}
        tabIndex={-1}
        data-slot="dialog-content"
        data-size={size}
        data-scroll-contract={isBounded ? scroll : undefined}
        data-scroll-view-layer-host={isBounded ? '' : undefined}
        initialFocus={initialFocus ?? ((openedBy) => isFromKeyboard(openedBy) || popupRef.current)}
        {...popupProps}
        {...rest}
        finalFocus={rest.finalFocus ?? finalFocus}
        className={mergeClassNames(
          dialogSurfaceClasses({ size }),
          isBounded && !scrollsItself && columnClass,
          !disableSurfaceMotion && dialogSurfaceMotion,
          className,
        )}
      >
        {mark}
        {scrollsItself ? <ScrollingColumn className={columnClass}>{content}</ScrollingColumn> : content}
      </DialogPrimitive.Popup>
    </DialogPrimitive.Portal>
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

/**
 * Takes no room, and stays in its corner while the content scrolls under it. Reaching it by keyboard scrolls nothing.
 */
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
      <DialogClose size="icon-sm" className="pointer-events-auto -scroll-mt-2 bg-popover" />
    </div>
  )
}

/** Dims all that lies under a dialog, another dialog too. */
export function DialogOverlay({ className, ...rest }: PartProps<typeof DialogPrimitive.Backdrop>) {
  return (
    <DialogPrimitive.Backdrop
      data-slot="dialog-overlay"
      forceRender
      {...rest}
      className={mergeClassNames(dialogBackdropClass, className)}
    />
  )
}

export interface DialogCloseProps extends Omit<CloseButtonProps, 'label'> {
  readonly label?: string
}

export function DialogClose({ label = '关闭', ...rest }: DialogCloseProps) {
  return <DialogPrimitive.Close data-slot="dialog-close" render={<CloseButton label={label} {...rest} />} />
}

export function DialogHeader({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="dialog-header"
      {...rest}
      className={mergeClassNames('flex flex-col gap-attach', className)}
    />
  )
}

export const dialogTitleClass = 'flex items-center gap-2 text-l2 wrap-anywhere'

export interface DialogTitleProps extends PartProps<typeof DialogPrimitive.Title> {
  readonly icon?: ReactNode
}

export function DialogTitle({ icon, className, children, ...rest }: DialogTitleProps) {
  return (
    <DialogPrimitive.Title
      data-slot="dialog-title"
      {...rest}
      className={mergeClassNames(dialogTitleClass, className)}
    >
      <TitleRow icon={icon}>{children}</TitleRow>
    </DialogPrimitive.Title>
  )
}

interface TitleRowProps {
  readonly icon: ReactNode
  readonly children: ReactNode
}

/** A dialog's title behind its icon. */
export function TitleRow({ icon, children }: TitleRowProps) {
  return (
    <>
      {icon && (
        <span
          aria-hidden="true"
          className="flex h-lh shrink-0 items-center self-start text-muted-foreground [&_svg:not([class*='size-'])]:size-icon-md"
        >
          {icon}
        </span>
      )}
      {children}
    </>
  )
}

export interface DialogDescriptionProps extends PartProps<typeof DialogPrimitive.Description> {
  readonly size?: 'default' | 'sm'
}

export const dialogDescriptionClass =
  'wrap-anywhere text-pretty text-body text-muted-foreground [&_a]:underline [&_a]:underline-offset-3 [&_a:hover]:text-foreground'

export function DialogDescription({ size = 'default', className, ...rest }: DialogDescriptionProps) {
  return (
    <DialogPrimitive.Description
      data-slot="dialog-description"
      data-size={size}
      {...rest}
      className={mergeClassNames(dialogDescriptionClass, size === 'sm' && 'text-caption', className)}
    />
  )
}

/** The part of a dialog that scrolls between its header and its footer. */
export function DialogBody(props: ScrollViewProps) {
  return <ScrollView data-slot="dialog-body" height="panel" gutter="overlay" {...props} />
}

export function DialogFooter({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="dialog-footer"
      {...rest}
      className={mergeClassNames('flex items-center justify-end gap-2', className)}
    />
  )
}

export interface DialogAction extends Omit<LoadingButtonProps, 'children'> {
  readonly label: ReactNode
}

export interface DialogActionFooterProps {
  readonly primary: DialogAction
  readonly secondary?: DialogAction
  /** Stands at the start, away from the actions. */
  readonly leading?: ReactNode
  readonly className?: string
}

export function DialogActionFooter({ primary, secondary, leading, className }: DialogActionFooterProps) {
  const { label: primaryLabel, ...primaryRest } = primary
  const { label: secondaryLabel, ...secondaryRest } = secondary ?? { label: null }
  return (
    <DialogFooter className={mergeClassNames('min-w-0', className)}>
      {leading}
      <div className="flex min-w-0 items-center gap-2">
        {secondary && (
          <LoadingButton type="button" variant="outline" {...secondaryRest}>
            {secondaryLabel}
          </LoadingButton>
        )}
        <LoadingButton
          type="button"
          {...primaryRest}
          className={mergeClassNames('min-w-0 shrink', primaryRest.className)}
        >
          <span className="truncate">{primaryLabel}</span>
        </LoadingButton>
      </div>
    </DialogFooter>
  )
}
