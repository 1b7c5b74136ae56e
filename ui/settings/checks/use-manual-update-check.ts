/*
 * Asks the desktop bridge for an update on demand, and keeps the last outcome with the version it
 * named. A check reports in two ways: through state, from which the message is worked out at each
 * render, and through its promise, which rejects on failure. Without a bridge that can check, it
 * returns at once and the message says why.
 */
import { useState } from 'react'
import type { UpdateStatus, UpdateStatusKind } from '@/shared/contracts/bridge/updates'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'

type CheckOutcome = 'not-available' | 'available' | 'disabled' | 'error'

export interface ManualUpdateCheck {
  readonly canCheck: boolean
  /** Fails when the check did, so that its button says so. */
  readonly check: () => Promise<void>
  readonly outcome: CheckOutcome | undefined
  readonly latestVersion: string
  readonly message: string
}

export const MANUAL_UPDATE_CHECK_TEXT = {
  notAvailable: '已是最新版本',
  available: (version: string) => `发现新版本 v${version}，右下角提示条可开始下载`,
  disabled: '开发版本不检查更新',
  error: '检查失败，可稍后重试',
  desktopOnly: '仅桌面端可用',
  action: '检查更新',
}

/** Lets the learner look for an update now, and tells in words what came of it. */
export function useManualUpdateCheck(): ManualUpdateCheck {
  const [outcome, setOutcome] = useState<CheckOutcome>()
  const [latestVersion, setLatestVersion] = useState('')
  const bridge = getDesktopBridge()
  const canCheck = typeof bridge?.checkForUpdates === 'function'

  async function check(): Promise<void> {
    if (!canCheck) return
    // The old words go while the new check runs, so the same outcome twice in a row still passes
    // through the empty text.
    setOutcome(undefined)
    let found: UpdateStatus
    try {
      found = await bridge.checkForUpdates()
    } catch (failure) {
      setOutcome('error')
      // Thrown on after the state is set: the message and the rejected promise both tell of the
      // failure.
      throw failure
    }
    // 'downloading' becomes undefined here and so an empty message, yet the promise still
    // resolves.
    setOutcome(outcomeOf(found.status))
    setLatestVersion(found.version)
    // An answer of 'error' ends like a call that rejects, with the same message and a rejected
    // promise.
    if (found.status === 'error') throw new Error(MANUAL_UPDATE_CHECK_TEXT.error)
  }

  return {
    canCheck,
    check,
    outcome,
    latestVersion,
    message: canCheck ? outcomeText(outcome, latestVersion) : MANUAL_UPDATE_CHECK_TEXT.desktopOnly,
  }
}

/** The card in the corner tells of an update that is on its way already. */
function outcomeOf(kind: UpdateStatusKind): CheckOutcome | undefined {
  return kind === 'checking' || kind === 'downloading' || kind === 'downloaded' ? undefined : kind
}

function outcomeText(outcome: CheckOutcome | undefined, version: string): string {
  switch (outcome) {
    case 'not-available':
      return MANUAL_UPDATE_CHECK_TEXT.notAvailable
    case 'available':
      return MANUAL_UPDATE_CHECK_TEXT.available(version)
    case 'disabled':
    case 'error':
      return MANUAL_UPDATE_CHECK_TEXT[outcome]
    case undefined:
      return ''
  }
}
