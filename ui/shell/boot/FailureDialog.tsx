import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useRef } from 'react'
import { isClientNetworkCode } from '@/shared/contracts/failures/client-failure-kinds'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import {
  consumeRetryBudget,
  refillRetryBudget,
  reprobeConnectivity,
  useNetworkStatus,
} from '@/ui/core/connectivity/network-status'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { BlockedStateDialog } from '@/ui/kit/blocked-states/BlockedStateDialog'
import {
  blockedStateForCode,
  blockedStateFromMessage,
  resumeAtFromDetail,
} from '@/ui/kit/blocked-states/blocked-states-by-code'
import { useExportDiagnostics } from '@/ui/settings/checks/use-export-diagnostics'
import { refetchBlockedQueries } from './blocked-queries'

interface FailureDialogProps {
  readonly failure: NormalizedError | null
  readonly onDismiss: () => void
}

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
  useRecovery(isNetworkFailure, onDismiss)

  function selectBook() {
    onDismiss()
    useBookSelectionStore.getState().setStageOpen(true)
  }

  async function retry() {
    refillRetryBudget()
    const [stillBlocked] = await refetchBlockedQueries(client)
    if (stillBlocked !== undefined) throw stillBlocked
    onDismiss()
  }

  return (
    <BlockedStateDialog
      open={failure !== null}
      onOpenChange={(open) => {
        if (!open) onDismiss()
      }}
      state={failure && stateOf(failure)}
      reportError={failure}
      exportDiagnostics={exportDiagnostics}
      onSelectBook={selectBook}
      onRetry={isNetworkFailure ? retry : undefined}
    />
  )
}

/** Reads again by itself once the connection is back, and uncovers the page when that helped. */
function useRecovery(isNetworkFailure: boolean, onRecovered: () => void): void {
  const client = useQueryClient()
  const { reachableEpoch } = useNetworkStatus({ enabled: isNetworkFailure })
  const knownEpoch = useRef<number | null>(null)

  useEffect(() => {
    if (!isNetworkFailure) {
      knownEpoch.current = null
      return
    }
    const before = knownEpoch.current
    knownEpoch.current = reachableEpoch
    if (before === null) reprobeConnectivity()
    if (before === null || before === reachableEpoch || !consumeRetryBudget()) return
    let isCurrent = true
    void refetchBlockedQueries(client).then((stillBlocked) => {
      if (isCurrent && stillBlocked.length === 0) onRecovered()
    })
    return () => {
      isCurrent = false
    }
  }, [isNetworkFailure, reachableEpoch, client, onRecovered])
}
