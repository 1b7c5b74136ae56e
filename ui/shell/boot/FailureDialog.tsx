/*
 * Draws the dialog that covers the page for the failure it is given, and decides which ways out
 * the learner has. The code and detail of the failure become the blocked state on display. A
 * network failure also switches on the uncovering in useRecovery, which can dismiss the dialog
 * without a click, and it gets a retry button as long as an active read is blocked. Both ways
 * judge success by what the query cache still holds as blocked.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useMemo } from 'react'
import { isClientNetworkCode } from '@/shared/contracts/failures/client-failure-kinds'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { refillRetryBudget } from '@/ui/core/connectivity/network-status'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { BlockedStateDialog } from '@/ui/kit/blocked-states/BlockedStateDialog'
import {
  blockedStateForCode,
  blockedStateFromMessage,
  resumeAtFromDetail,
} from '@/ui/kit/blocked-states/blocked-states-by-code'
import { AfterPaint } from '@/ui/kit/surfaces/AfterPaint'
import { useExportDiagnostics } from '@/ui/settings/checks/use-export-diagnostics'
import { blockingFailures, refetchUnanswered } from './blocked-queries'
import { useRecovery } from './use-recovery'

interface FailureDialogProps {
  readonly failure: NormalizedError | null
  readonly onDismiss: () => void
}

/**
 * The code decides first; the message is consulted only when blockedStateForCode has nothing for
 * that code.
 */
function stateOf(failure: NormalizedError) {
  const { code, rawDetail } = failure
  const context = { detail: rawDetail ?? null, resumeAt: resumeAtFromDetail(rawDetail) }
  return blockedStateForCode(code, context) ?? blockedStateFromMessage(failure)
}

/** Covers the page with a failure that leaves it nothing to show. */
export function FailureDialog({ failure, onDismiss }: FailureDialogProps) {
  const client = useQueryClient()
  const exportDiagnostics = useExportDiagnostics()
  const isNetworkFailure = isClientNetworkCode(failure?.code)
  // What a learner did is not done again from here: the screen below still has it, with the button that sends it.
  const isOfRead = useMemo(() => failure !== null && blockingFailures(client).length > 0, [failure, client])
  // With any other failure, or none, the hook still runs for unanswered reads but does not call
  // onDismiss.
  useRecovery(isNetworkFailure, onDismiss)

  function selectBook() {
    onDismiss()
    useBookSelectionStore.getState().setStageOpen(true)
  }

  async function retry() {
    // The automatic attempts in useRecovery draw on the same budget, so a click gives them new
    // room as well.
    refillRetryBudget()
    await refetchUnanswered(client)
    const [stillBlocked] = blockingFailures(client)
    // refetchQueries resolves even when reads fail again, so the outcome has to be looked up in
    // the cache. Throwing skips onDismiss, which keeps the page covered, and tells the caller that
    // the retry was in vain.
    if (stillBlocked !== undefined) throw stillBlocked
    onDismiss()
  }

  return (
    <AfterPaint>
      <BlockedStateDialog
        open={failure !== null}
        onOpenChange={(open) => {
          if (!open) onDismiss()
        }}
        state={failure && stateOf(failure)}
        reportError={failure}
        exportDiagnostics={exportDiagnostics}
        onSelectBook={selectBook}
        onRetry={isNetworkFailure && isOfRead ? retry : undefined}
      />
    </AfterPaint>
  )
}
