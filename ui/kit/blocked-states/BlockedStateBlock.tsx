/*
 * Draws a blocked state from top to bottom: title and description, support contact, export
 * message, then a row of buttons. The handlers arrive as the remaining props and go with the state
 * into `offeredActions`, whose list decides which action buttons exist and in what order.
 * `ActionButton` then picks the kind of button for each action. The block keeps no state of its
 * own, so the progress and message of an export come from the caller through `exportDiagnostics`.
 */
import type { ReactNode, Ref } from 'react'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { Button, type ButtonProps } from '@/ui/kit/buttons/Button'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { CopyButton } from '@/ui/kit/feedback/CopyButton'
import { errorReportCopy } from '@/ui/kit/feedback/error-report'
import { leaveFocusInPlace } from '@/ui/kit/surfaces/hold-focus'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { type BlockedState, blockedStateActionLabels } from './blocked-state'
import { type BlockedStateHandlers, type OfferedAction, offeredActions } from './blocked-state-handlers'
import { CopyableFieldButton } from './CopyableFieldButton'
import { SupportContactBlock } from './SupportContactBlock'

export interface BlockedStateBlockProps extends BlockedStateHandlers {
  readonly state: BlockedState
  /**
   * Turned off where the title already stands elsewhere, as in the header of the dialog.
   */
  readonly showTitle?: boolean
  /** The failure behind the state; the learner can copy its report when it is a fault. */
  readonly reportError?: NormalizedError | null | undefined
  /**
   * Goes onto the outer element as it is; without it the block has no role.
   */
  readonly role?: string
  /** Adds a close button. */
  readonly onDismiss?: (() => void) | undefined
  /** `panel` for one under the glyph and the title of an empty panel. */
  readonly surface?: 'inline' | 'dialog' | 'panel'
  /** Stands in place of the support contact. */
  readonly supportContactSlot?: ReactNode
  /**
   * Filled only on the `dialog` surface and only when at least one action is offered. On the other
   * surfaces it is attached to nothing.
   */
  readonly primaryActionRef?: Ref<HTMLButtonElement>
}

/**
 * Both tables need an entry for each `surface`. `panel` also centres the children of the column,
 * not just their text.
 */
const textClasses = { inline: 'text-start', dialog: 'text-start', panel: 'items-center text-center' }
const actionsClasses = { inline: '', dialog: 'justify-end', panel: 'justify-center' }

/** Explains, in place of the content, why there is none. */
export function BlockedStateBlock({
  state,
  showTitle = true,
  reportError,
  role,
  onDismiss,
  surface = 'inline',
  supportContactSlot,
  primaryActionRef,
  ...handlers
}: BlockedStateBlockProps) {
  const isDialog = surface === 'dialog'
  // The order matters twice: the buttons are drawn in it, and in a dialog the last one becomes the
  // primary action.
  const actions = offeredActions(state, handlers)
  const report = errorReportCopy(reportError)
  const copyableFields = state.copyableFields ?? []
  // Read from `handlers` here, not in the parameter list, because `offeredActions` needs it among
  // the other handlers.
  const { exportDiagnostics } = handlers
  // Decides whether the live region below is mounted. It is there before any message exists, so
  // that assistive technology can notice the text when it arrives; while empty it is `sr-only`,
  // which takes it out of the flow and leaves no gap in the column.
  const offersExport = actions.some(({ action }) => action === 'export-diagnostics')
  return (
    <div
      ref={leaveFocusInPlace}
      data-slot="blocked-state"
      role={role}
      className={mergeClassNames('flex flex-col gap-4 text-body', textClasses[surface])}
    >
      <div className="flex items-start justify-between gap-2">
        <div className="flex min-w-0 flex-col gap-1">
          {showTitle && <div className="text-l3">{state.title}</div>}
          {state.description && (
            <p className="text-pretty text-muted-foreground wrap-anywhere">{state.description}</p>
          )}
        </div>
        {onDismiss && <CloseButton label="关闭" onClick={onDismiss} />}
      </div>
      {state.showSupportContact && (supportContactSlot ?? <SupportContactBlock />)}
      {offersExport && (
        <p
          aria-live="polite"
          className={mergeClassNames(
            'empty:sr-only',
            exportDiagnostics?.failed ? 'text-destructive' : 'text-muted-foreground',
          )}
        >
          {exportDiagnostics?.message}
        </p>
      )}
      {(copyableFields.length > 0 || report || actions.length > 0) && (
        <div className={mergeClassNames('flex flex-wrap items-center gap-2', actionsClasses[surface])}>
          {copyableFields.map((field) => (
            <CopyableFieldButton key={field.label} field={field} />
          ))}
          {report && <CopyButton {...report} />}
          {actions.map((offered, index) => {
            // With three actions in a dialog, index 2 gets the filled look and the ref. Inline and
            // in a panel no button is primary, so all are outlined.
            const isPrimary = isDialog && index === actions.length - 1
            return (
              <ActionButton
                key={offered.action}
                {...offered}
                isExporting={exportDiagnostics?.pending}
                variant={isPrimary ? 'default' : 'outline'}
                ref={isPrimary ? primaryActionRef : undefined}
              />
            )
          })}
        </div>
      )}
    </div>
  )
}

interface ActionButtonProps extends OfferedAction, Pick<ButtonProps, 'variant' | 'ref'> {
  /**
   * Handed to every action button, but only the export one uses it.
   */
  readonly isExporting: boolean | undefined
}

/**
 * `look` carries the variant and the ref, and each branch must spread it: a branch without it
 * would lose the outline and could not take the first focus of a dialog.
 */
function ActionButton({ action, run, isExporting, ...look }: ActionButtonProps) {
  const label = blockedStateActionLabels[action]
  // Passes `run` itself, so that `LoadingButton` can get at what it returns, such as the promise
  // of a retry.
  if (action === 'retry') {
    return (
      <LoadingButton type="button" onAction={run} {...look}>
        {label}
      </LoadingButton>
    )
  }
  // The pending state comes from the caller here, which also supplies the message about the
  // export. `run` is wrapped so that it doesn't receive the click event as an argument.
  if (action === 'export-diagnostics') {
    return (
      <LoadingButton type="button" pending={isExporting} onClick={() => run()} {...look}>
        {label}
      </LoadingButton>
    )
  }
  // Every other action gets a plain button without a pending state.
  return (
    <Button type="button" onClick={() => run()} {...look}>
      {label}
    </Button>
  )
}
