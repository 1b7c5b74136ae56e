/*
 * Builds alert dialogs on Base UI, with the surfaces, title row and scrolling column of ordinary
 * dialogs. The root takes an optional reason for being blocked, refuses to close while it has one,
 * and hands it down by context. The popup shows that reason as an attribute, and the ordinary
 * footer drops its cancel button because of it. The buttons in the footers don't close anything
 * themselves: their `Close` parts send a request that passes through the root's check.
 */
import { AlertDialog as AlertDialogPrimitive } from '@base-ui/react/alert-dialog'
import {
  type ComponentProps,
  type ComponentPropsWithRef,
  createContext,
  type ReactNode,
  type Ref,
  useContext,
} from 'react'
import { Button, type ButtonProps } from '@/ui/kit/buttons/Button'
import type { ButtonSize, ButtonVariant } from '@/ui/kit/buttons/button-variants'
import { ScrollView, type ScrollViewProps } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import {
  type DialogTitleProps,
  dialogDescriptionClass,
  dialogTitleClass,
  ScrollingColumn,
  TitleRow,
} from './dialog'
import { dialogBackdropClass, dialogSurfaceClasses, dialogSurfaceMotion } from './dialog-surfaces'
import { useFocusOrigin } from './focus-origin'

/** Why the alert dialog around can't be closed; none when it can. */
const BlockedContext = createContext<string | undefined>(undefined)

export interface AlertDialogProps extends ComponentProps<typeof AlertDialogPrimitive.Root> {
  /** With a reason to stay, the dialog refuses every request to close: only its caller closes it. */
  readonly blocked?: string
}

/**
 * Without `blocked` each change goes on to the caller as it came.
 */
export function AlertDialog({ blocked, onOpenChange, ...rest }: AlertDialogProps) {
  // Cancelling keeps Base UI from closing the dialog, and the caller's `onOpenChange` never hears
  // of the request. Requests to open pass even while blocked. The test is against `undefined`, so
  // `blocked=""` refuses too.
  const changeOpen: AlertDialogProps['onOpenChange'] = (open, details) => {
    if (!open && blocked !== undefined) details.cancel()
    else onOpenChange?.(open, details)
  }
  // Stands around the root so that the popup and footer can read it: React context reaches through
  // the portal.
  return (
    <BlockedContext value={blocked}>
      <AlertDialogPrimitive.Root {...rest} onOpenChange={changeOpen} />
    </BlockedContext>
  )
}

export function AlertDialogTrigger(props: ComponentProps<typeof AlertDialogPrimitive.Trigger>) {
  return <AlertDialogPrimitive.Trigger data-slot="alert-dialog-trigger" {...props} />
}

export interface AlertDialogContentProps extends PartProps<typeof AlertDialogPrimitive.Popup> {
  /**
   * Picks the surface classes and is written to `data-size` as well. With `sm` the popup is at
   * most `max-w-80` wide, and the footer's selector turns its row into two columns.
   */
  readonly size?: 'default' | 'sm' | 'md' | 'lg' | '2xl'
}

export function AlertDialogContent({
  size = 'default',
  className,
  children,
  ...rest
}: AlertDialogContentProps) {
  // The three parts belong together: the mark is drawn inside the popup, ahead of the scrolling
  // column, and the props go on the popup itself. The caller's props come after them and win,
  // while `finalFocus` falls back to the hook's when the caller gives none or `undefined`.
  const { mark, popupProps, finalFocus } = useFocusOrigin()
  return (
    <AlertDialogPrimitive.Portal data-slot="alert-dialog-portal">
      <AlertDialogPrimitive.Backdrop
        data-slot="alert-dialog-overlay"
        forceRender
        // A press beside it answers nothing. Without the focus, the next Escape would close all that lies below too.
        onMouseDown={(event) => event.preventDefault()}
        className={dialogBackdropClass}
      />
      <AlertDialogPrimitive.Popup
        data-slot="alert-dialog-content"
        data-size={size}
        data-blocked={useContext(BlockedContext)}
        data-scroll-view-layer-host=""
        {...popupProps}
        {...rest}
        finalFocus={rest.finalFocus ?? finalFocus}
        className={mergeClassNames(dialogSurfaceClasses({ size }), dialogSurfaceMotion, className)}
      >
        {mark}
        <ScrollingColumn>{children}</ScrollingColumn>
      </AlertDialogPrimitive.Popup>
    </AlertDialogPrimitive.Portal>
  )
}

/**
 * Keeps its height when the column gets short of room, because of `shrink-0`.
 */
export function AlertDialogHeader({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="alert-dialog-header"
      {...rest}
      className={mergeClassNames('flex shrink-0 flex-col gap-attach text-start', className)}
    />
  )
}

/**
 * The heading element itself is the flex row; `TitleRow` only adds the icon and text as its
 * children.
 */
export function AlertDialogTitle({ icon, className, children, ...rest }: DialogTitleProps) {
  return (
    <AlertDialogPrimitive.Title
      data-slot="alert-dialog-title"
      {...rest}
      className={mergeClassNames(dialogTitleClass, className)}
    >
      <TitleRow icon={icon}>{children}</TitleRow>
    </AlertDialogPrimitive.Title>
  )
}

/**
 * Base UI links this text to the popup, so screen readers read it as the dialog's description.
 */
export function AlertDialogDescription({
  className,
  ...rest
}: PartProps<typeof AlertDialogPrimitive.Description>) {
  return (
    <AlertDialogPrimitive.Description
      data-slot="alert-dialog-description"
      {...rest}
      className={mergeClassNames(dialogDescriptionClass, className)}
    />
  )
}

/**
 * For a part that scrolls by itself; the popup's content already stands in a scrolling column. The
 * caller's props come last and override the presets.
 */
export function AlertDialogBody(props: ScrollViewProps) {
  return <ScrollView data-slot="alert-dialog-body" height="panel" gutter="overlay" {...props} />
}

export interface AlertDialogCancel {
  readonly label?: string
  /** Keeping things as they are is what most learners want here. */
  readonly primary?: boolean
  /**
   * Only disables the button; other requests to close, such as Escape, are held back by `blocked`.
   */
  readonly disabled?: boolean
  readonly onClick?: ButtonProps['onClick']
  readonly ref?: Ref<HTMLButtonElement>
}

export interface AlertDialogFooterProps extends ComponentPropsWithRef<'div'> {
  readonly cancel?: AlertDialogCancel
}

/**
 * Looks for `data-slot` and `data-size` on the popup around it, so those attributes and this
 * selector have to change together.
 */
const alertDialogFooterClass =
  'flex shrink-0 items-center justify-end gap-2 [[data-slot=alert-dialog-content][data-size=sm]_&]:grid [[data-slot=alert-dialog-content][data-size=sm]_&]:grid-cols-2'

/**
 * Makes the cancel button the default: a footer without `cancel` still gets one, with the label
 * and look that `CancelButton` falls back to.
 */
const noCancel: AlertDialogCancel = {}

export function AlertDialogFooter({
  cancel = noCancel,
  className,
  children,
  ...rest
}: AlertDialogFooterProps) {
  // Has to match the root's test: an empty reason counts as blocked in both.
  const isBlocked = useContext(BlockedContext) !== undefined
  // Drawn once, on one side of the children. With `primary` it comes last and looks filled,
  // otherwise first and outlined; while blocked this is `false`, which React draws as nothing.
  const cancelButton = !isBlocked && <CancelButton {...cancel} />
  return (
    <div
      data-slot="alert-dialog-footer"
      {...rest}
      className={mergeClassNames(alertDialogFooterClass, className)}
    >
      {!cancel.primary && cancelButton}
      {children}
      {cancel.primary && cancelButton}
    </div>
  )
}

/**
 * `Close` keeps the behaviour and the kit's button gives the look, so `onClick` runs as well as
 * the request to close.
 */
function CancelButton({ label = '取消', primary = false, disabled, onClick, ref }: AlertDialogCancel) {
  return (
    <AlertDialogPrimitive.Close
      data-slot="alert-dialog-cancel"
      ref={ref}
      disabled={disabled}
      onClick={onClick}
      render={<Button variant={primary ? 'default' : 'outline'} />}
    >
      {label}
    </AlertDialogPrimitive.Close>
  )
}

export interface AlertDialogAcknowledgeFooterProps {
  readonly acknowledge: {
    readonly label: ReactNode
    readonly onClick?: ButtonProps['onClick']
    readonly ref?: Ref<HTMLButtonElement>
  }
  readonly leading?: ReactNode
  readonly className?: string
}

/** For news that leave nothing to choose. */
export function AlertDialogAcknowledgeFooter({
  acknowledge: { label, onClick, ref },
  leading,
  className,
}: AlertDialogAcknowledgeFooterProps) {
  // Doesn't ask whether the dialog is blocked: the button stays, and a press then still runs
  // `onClick`, but the root refuses to close.
  return (
    <div data-slot="alert-dialog-footer" className={mergeClassNames(alertDialogFooterClass, className)}>
      {leading}
      <AlertDialogPrimitive.Close
        data-slot="alert-dialog-acknowledge"
        ref={ref}
        onClick={onClick}
        render={<Button />}
      >
        {label}
      </AlertDialogPrimitive.Close>
    </div>
  )
}

export interface AlertDialogActionProps extends PartProps<typeof AlertDialogPrimitive.Close> {
  readonly variant?: ButtonVariant
  readonly size?: ButtonSize
}

/** Does what the dialog asks about, and closes it. */
export function AlertDialogAction({ variant, size, render, ...rest }: AlertDialogActionProps) {
  // A caller's `render` replaces the whole button, and `variant` and `size` then have no effect.
  // The remaining props, `onClick` among them, go to `Close` either way.
  return (
    <AlertDialogPrimitive.Close
      data-slot="alert-dialog-action"
      render={render ?? <Button variant={variant} size={size} />}
      {...rest}
    />
  )
}
