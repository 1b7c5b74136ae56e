import type { FocusEvent, MouseEvent as ReactMouseEvent } from 'react'
import { type ToasterProps as LayerProps, Toaster as ToastLayer } from 'sonner'
import { buttonVariantClasses } from '@/ui/kit/buttons/button-variants'
import { CheckCircleIcon, CloseIcon, InfoIcon, WarningIcon, XCircleIcon } from '@/ui/kit/icons/icons'
import {
  overlayElevationStyle,
  overlayPopoverSurfaceClass,
  toastSurfaceStyle,
} from '@/ui/kit/popups/overlay-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { DismissAllToastsButton } from './DismissAllToastsButton'

export type ToasterProps = LayerProps

const icons: LayerProps['icons'] = {
  error: <XCircleIcon className="size-4 text-destructive" />,
  info: <InfoIcon className="size-4 text-info" />,
  success: <CheckCircleIcon className="size-4 text-success" />,
  warning: <WarningIcon className="size-4 text-warning" />,
  close: <CloseIcon />,
}

const hostStyle = { ...toastSurfaceStyle, '--border-radius': 'var(--radius-lg)' }

const partClasses = {
  toast: `toast group/toast ${overlayPopoverSurfaceClass}`,
  description: 'text-caption text-muted-foreground',
  actionButton: buttonVariantClasses({ size: 'sm' }),
  cancelButton: buttonVariantClasses({ variant: 'ghost-muted', size: 'sm', className: 'bg-muted' }),
  closeButton: buttonVariantClasses({
    variant: 'ghost-muted',
    size: 'icon-sm',
    className: [
      'order-1 -me-1 group-has-data-description/toast:-mt-px group-has-data-description/toast:self-start',
      // The library says of every toast whether it is disabled.
      'data-[disabled=false]:pointer-events-auto data-[disabled=false]:opacity-100',
    ],
  }),
}

/** The toasts spread out and stay while the mouse is over them; the keyboard's focus counts as the mouse. */
function spreadToasts({ currentTarget, target }: FocusEvent) {
  if (target.matches(':focus-visible')) moveMouse(currentTarget, 'mousemove')
}

/** The toasts hand the focus back to where it came from, so that Tab would never get past them. */
function letFocusPass({ currentTarget, relatedTarget }: FocusEvent) {
  if (relatedTarget instanceof Node && currentTarget.contains(relatedTarget)) return
  moveMouse(currentTarget, 'mouseout')
  if (relatedTarget instanceof HTMLElement) relatedTarget.focus({ preventScroll: true })
}

/** A toast that the keyboard closes hands the focus to its neighbour; the last one gives it back to the page. */
function handFocusOn({ target }: ReactMouseEvent) {
  if (!(target instanceof Element)) return
  const toast = target.closest<HTMLElement>('[data-sonner-toast]')
  const isByKeyboard = target.matches(':focus-visible')
  const neighbour = [toast?.nextElementSibling, toast?.previousElementSibling].find((element) =>
    element?.matches('[data-sonner-toast][data-removed=false]'),
  )
  requestAnimationFrame(() => {
    const focused = document.activeElement
    if (toast?.dataset.removed !== 'true' || !toast.contains(focused)) return
    if (isByKeyboard && neighbour instanceof HTMLElement) neighbour.focus({ preventScroll: true })
    // Only a focus that leaves the toasts goes back to where it came from, not one that vanishes with its toast.
    else if (focused instanceof HTMLElement) focused.blur()
  })
}

function moveMouse(layer: Element, type: 'mousemove' | 'mouseout') {
  const list = layer.querySelector('[data-sonner-toaster]')
  list?.dispatchEvent(new MouseEvent(type, { bubbles: true, relatedTarget: document.body }))
}

/** The one place where short messages appear; the page has a single one. */
export function Toaster({
  theme = 'system',
  visibleToasts = 3,
  className,
  style,
  toastOptions,
  ...rest
}: ToasterProps) {
  return (
    // biome-ignore lint/a11y: it only follows where the focus goes
    <div className="contents" onFocus={spreadToasts} onBlur={letFocusPass} onClick={handFocusOn}>
      <ToastLayer
        closeButton
        duration={5000}
        icons={icons}
        containerAriaLabel="通知"
        {...rest}
        theme={theme}
        visibleToasts={visibleToasts}
        // The page under dark toasts may be a light one.
        className={mergeClassNames('toaster', theme === 'dark' && 'dark', className)}
        style={{ ...hostStyle, ...style }}
        toastOptions={{
          closeButtonAriaLabel: '关闭',
          ...toastOptions,
          classNames: { ...partClasses, ...toastOptions?.classNames },
          style: { ...overlayElevationStyle, ...toastOptions?.style },
        }}
      />
      <DismissAllToastsButton visibleToasts={visibleToasts} />
    </div>
  )
}
