import type { FocusEvent } from 'react'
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

/** The toasts hand the focus back to where it came from, so that Tab would never get past them. */
function letFocusPass({ currentTarget, relatedTarget }: FocusEvent) {
  if (relatedTarget instanceof HTMLElement && !currentTarget.contains(relatedTarget)) {
    relatedTarget.focus({ preventScroll: true })
  }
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
    // biome-ignore lint/a11y/noStaticElementInteractions: it only follows where the focus goes
    <div className="contents" onBlur={letFocusPass}>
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
