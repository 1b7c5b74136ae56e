/*
 * Shows a blocked state in a dialog and keeps its content steady while the dialog closes. The
 * outer component decides whether the dialog is open, and the inner one copies its props whenever
 * they change during that time and draws only from the copy. The title goes into the dialog
 * header, the rest into `BlockedStateBlock`.
 */
import { type ComponentProps, useRef, useState } from 'react'
import { Dialog, DialogContent, DialogHeader, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { BlockedStateBlock, type BlockedStateBlockProps } from './BlockedStateBlock'
import type { BlockedState } from './blocked-state'
import { offeredActions } from './blocked-state-handlers'

type DialogState = Pick<ComponentProps<typeof Dialog>, 'onOpenChange' | 'onOpenChangeComplete'>
type BlockProps = Pick<
  BlockedStateBlockProps,
  'onSelectBook' | 'onRetry' | 'onGoLogin' | 'exportDiagnostics' | 'reportError'
>

export interface BlockedStateDialogProps extends DialogState, BlockProps {
  readonly state: BlockedState | null | undefined
  readonly open: boolean
}

export function BlockedStateDialog({
  open,
  onOpenChange,
  onOpenChangeComplete,
  ...content
}: BlockedStateDialogProps) {
  // Without a state there is nothing to say, so the dialog stays closed even if `open` is true.
  const isOpen = open && Boolean(content.state)
  return (
    <Dialog open={isOpen} onOpenChange={onOpenChange} onOpenChangeComplete={onOpenChangeComplete}>
      <BlockedStateDialogContent isOpen={isOpen} {...content} />
    </Dialog>
  )
}

interface ContentProps extends BlockProps {
  readonly isOpen: boolean
  readonly state: BlockedState | null | undefined
}

function BlockedStateDialogContent(current: ContentProps) {
  const primaryActionRef = useRef<HTMLButtonElement>(null)
  // While the dialog fades out, it says what it said when it was open.
  const [shown, setShown] = useState(current)
  // Setting state while rendering makes React render again at once with the same props object.
  // `shown` then equals `current`, which ends the loop; without that comparison it would go on
  // forever.
  if (current.isOpen && shown !== current) setShown(current)
  // `isOpen` is taken out so that it doesn't slip in among the handlers of the block.
  const { isOpen: _, state, ...blockProps } = shown
  if (!state) return null
  // Asks the same function as the block, so the ref is used for the focus only when a primary
  // button will be there to hold it. Otherwise the dialog chooses the focus itself.
  const hasActions = offeredActions(state, blockProps).length > 0
  return (
    <DialogContent initialFocus={hasActions ? primaryActionRef : undefined}>
      <DialogHeader>
        <DialogTitle>{state.title}</DialogTitle>
      </DialogHeader>
      <BlockedStateBlock
        {...blockProps}
        state={state}
        showTitle={false}
        surface="dialog"
        primaryActionRef={primaryActionRef}
      />
    </DialogContent>
  )
}
