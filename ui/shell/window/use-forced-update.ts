/*
 * Drives an update from the page: it reads what the last install left behind, listens for pushed
 * statuses and, on request, probes the server before it looks for a new version and downloads it.
 * Pushed statuses and the results of the calls land in the same `status`, where the later one
 * wins. The reason for a manual install is derived from this state on each render.
 */
import { useEffect, useState } from 'react'
import type { InstallRecovery, UpdateStatus } from '@/shared/contracts/bridge/updates'
import { probeAppVersion } from '@/ui/core/api/app-version-probe'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'
import { manualInstallReason } from './manual-install'

const CHECK_FAILED = '检查更新失败，确认网络连接后重试。'
const NOTHING_TO_DOWNLOAD = '暂时没有可下载的新版本，稍后重试，或前往官方渠道获取最新版本。'
const DOWNLOAD_FAILED = '下载更新失败，确认网络连接后重试。'

/** Looks for an update and starts its download; what went wrong comes back as a message. */
async function fetchUpdate(onStatus: (status: UpdateStatus) => void): Promise<string | null> {
  const bridge = getDesktopBridge()
  // Null means that there is no failure to report, so a bridge lacking either method leaves no
  // message.
  if (typeof bridge?.checkForUpdates !== 'function' || typeof bridge.startDownload !== 'function') return null
  try {
    const found = await bridge.checkForUpdates()
    onStatus(found)
    if (found.status === 'error') return CHECK_FAILED
    if (found.status === 'not-available' || found.status === 'disabled') return NOTHING_TO_DOWNLOAD
    onStatus(await bridge.startDownload())
    return null
  } catch {
    return CHECK_FAILED
  }
}

/** How far the update has come without which the page can't go on. */
export function useForcedUpdate() {
  const [status, setStatus] = useState<UpdateStatus | null>(null)
  const [errorMessage, setErrorMessage] = useState<string | null>(null)
  const [isChecking, setIsChecking] = useState(false)
  const [recovery, setRecovery] = useState<InstallRecovery | null>(null)
  const [retriedAutoUpdate, setRetriedAutoUpdate] = useState(false)
  const bridge = getDesktopBridge()

  useEffect(() => {
    if (typeof bridge?.getUpdateInstallRecovery !== 'function') return
    // A read that fails leaves `recovery` null, so it yields neither a reason nor a download
    // address.
    bridge.getUpdateInstallRecovery().then(setRecovery, () => undefined)
  }, [bridge])

  useEffect(() => {
    if (typeof bridge?.onUpdateStatus !== 'function') return
    return bridge.onUpdateStatus((pushed) => {
      setStatus(pushed)
      setErrorMessage(pushed.status === 'error' ? DOWNLOAD_FAILED : null)
    })
  }, [bridge])

  /** The server may take this version again: then there is nothing to update for. */
  async function startUpdate(): Promise<void> {
    setIsChecking(true)
    setErrorMessage(null)
    // A probe that throws counts as not accepted, so the update is still tried.
    const isAccepted = await probeAppVersion().catch(() => false)
    if (!isAccepted) {
      const failure = await fetchUpdate(setStatus)
      if (failure !== null) setErrorMessage(failure)
    }
    setIsChecking(false)
  }

  // An error pushed in the middle of an attempt doesn't count until `isChecking` is false again;
  // before that, `retry-failed` can't come up.
  const hasFailed = errorMessage !== null && !isChecking
  return {
    hasBridge: bridge !== null,
    status,
    errorMessage,
    isChecking,
    downloadUrl: recovery?.downloadUrl ?? null,
    reason: bridge && manualInstallReason({ status, recovery, retriedAutoUpdate, hasFailed }),
    startUpdate,
    retryAutoUpdate() {
      setRetriedAutoUpdate(true)
      return startUpdate()
    },
  }
}
