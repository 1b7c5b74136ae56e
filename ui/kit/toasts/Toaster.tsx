import type { FocusEvent } from 'react'
import { type ToasterProps as LayerProps, Toaster as ToastLayer } from 'sonner'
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
  error: <XCircleIcon className="size-4" />,
  info: <InfoIcon className="size-4" />,
  success: <CheckCircleIcon className="size-4" />,
  warning: <WarningIcon className="size-4" />,
  close: <CloseIcon className="size-4" />,
}

const hostStyle = { ...toastSurfaceStyle, '--border-radius': 'var(--radius-lg)' }

const partClasses = {
  toast: `toast group/toast ${overlayPopoverSurfaceClass}`,
  description: 'text-caption text-muted-foreground',
  actionButton: 'cursor-default bg-primary text-primary-foreground',
  cancelButton: 'cursor-default bg-muted text-muted-foreground',
  closeButton:
    'order-1 -me-1 flex size-control-xs shrink-0 cursor-default items-center justify-center rounded-sm group-has-data-description/toast:self-start text-muted-foreground outline-none hover:text-foreground focus-visible:ring-2 focus-visible:ring-ring',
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
