import { type RefObject, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { getConnectivitySnapshot, subscribeConnectivity } from '@/ui/core/connectivity/network-status'
import { isDialogOpen } from '@/ui/core/keys/overlays'
import { Button } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import {
  AlertDialog,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { useOpenAfterOthers } from '@/ui/kit/dialogs/use-open-after-others'
import { CopyButton } from '@/ui/kit/feedback/CopyButton'
import { errorReportCopy } from '@/ui/kit/feedback/error-report'
import { RotateCwIcon } from '@/ui/kit/icons/icons'
import { useReconnect } from './use-reconnect'

interface NetworkLostDialogProps {
  readonly open: boolean
  readonly onReconnect: () => Promise<unknown>
  readonly context: 'browse' | 'session'
  /** What is paused. */
  readonly pausedLabel: string
  readonly onExit?: (() => void) | undefined
  readonly finalFocusRef?: RefObject<HTMLElement | null> | undefined
}

/** What is loading may fail at once, and says so itself: the dialog would only flash at each try. */
const QUICK_FAILURE_MS = 2000

/**
 * Covers a session that can't go on without the server. Who is in another dialog is not in the session: it waits until
 * the learner comes back.
 */
export function NetworkLostDialog({
  open: isLost,
  onReconnect,
  context,
  pausedLabel,
  onExit,
  finalFocusRef,
}: NetworkLostDialogProps) {
  const isLasting = useLasting(isLost, QUICK_FAILURE_MS)
  const open = useOpenAfterOthers(context === 'browse' ? isLasting : isLost)
  const reconnectRef = useRef<HTMLButtonElement>(null)
  const { isReconnecting, hasFailed, reconnect } = useReconnect(open, onReconnect)

  /** True leaves it to the dialog, which would pass over a word for the first button in there. */
  function giveFocusBack(): boolean {
    if (isDialogOpen()) return false
    const element = finalFocusRef?.current
    element?.focus({ preventScroll: true })
    return document.activeElement !== element
  }

  return (
    <AlertDialog open={open} blocked="network-disconnected">
      <AlertDialogContent size="md" initialFocus={reconnectRef} finalFocus={finalFocusRef && giveFocusBack}>
        <AlertDialogHeader>
          <AlertDialogTitle>网络已断开</AlertDialogTitle>
          <AlertDialogDescription render={<div />} className="flex flex-col gap-1">
            <p>
              {pausedLabel}
              {context === 'browse'
                ? '需要联网加载，恢复网络后可以继续。'
                : '已暂停，已完成的判断已保存；恢复网络后可以继续。'}
            </p>
            <p>检查网络设置后重新连接。</p>
            {/* It has its place before it comes: the button must not move under the pointer. */}
            <div className="min-h-lh">
              {hasFailed && (
                <p role="alert" className="text-(--readable-destructive)">
                  仍然没有连上网络，确认网络恢复后再试一次。
                </p>
              )}
            </div>
          </AlertDialogDescription>
        </AlertDialogHeader>
        <AlertDialogFooter className="flex-wrap">
          {open && <FaultReportButton />}
          {onExit && (
            <Button variant="outline" onClick={onExit}>
              退出会话
            </Button>
          )}
          <LoadingButton ref={reconnectRef} pending={isReconnecting} onClick={reconnect}>
            <RotateCwIcon data-icon="inline-start" />
            重新连接
          </LoadingButton>
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  )
}

/** Whether it has been so for a while. */
function useLasting(isSo: boolean, forMs: number): boolean {
  const [isLasting, setIsLasting] = useState(false)
  if (!isSo && isLasting) setIsLasting(false)
  useEffect(() => {
    if (!isSo) return
    const timer = setTimeout(() => setIsLasting(true), forMs)
    return () => clearTimeout(timer)
  }, [isSo, forMs])
  return isSo && isLasting
}

function FaultReportButton() {
  const { failure } = useSyncExternalStore(subscribeConnectivity, getConnectivitySnapshot)
  const report = errorReportCopy(failure)
  return report && <CopyButton {...report} className="me-auto" />
}
