/*
 * Builds a dialog footer from descriptions of its actions instead of ready buttons. The optional
 * secondary action comes before the primary one, and both are loading buttons.
 */
import type { ReactNode } from 'react'
import { LoadingButton, type LoadingButtonProps } from '@/ui/kit/buttons/LoadingButton'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { DialogFooter } from './DialogFooter'

/**
 * Has a `label` in place of `children`, since the footer wraps the primary one in an element that
 * truncates it.
 */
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
  // What remains goes on the button after `type="button"`, so an action may pass `type: 'submit'`
  // to send a form.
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
