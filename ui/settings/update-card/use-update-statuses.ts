import { useEffect, useState } from 'react'
import type { UpdateStatus } from '@/shared/contracts/bridge/updates'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'

interface HeardStatuses {
  readonly latest?: UpdateStatus
  /** The last one that was told by itself and gives the learner something to do or to wait for. */
  readonly actionable?: UpdateStatus | undefined
}

function hearPush(heard: HeardStatuses, status: UpdateStatus): HeardStatuses {
  const { actionable } = heard
  switch (status.status) {
    case 'checking':
      return { latest: status, actionable }
    case 'not-available':
    case 'disabled':
      return { latest: status }
    default:
      return { latest: status, actionable: status }
  }
}

/** How the update stands. A check that is under way leaves on screen what was known before. */
export function useUpdateStatuses() {
  const [heard, setHeard] = useState<HeardStatuses>({})
  const { latest, actionable } = heard

  useEffect(() => {
    const bridge = getDesktopBridge()
    if (typeof bridge?.onUpdateStatus !== 'function') return
    const stop = bridge.onUpdateStatus((status) => setHeard((earlier) => hearPush(earlier, status)))
    // The first check may have ended before anybody listened. Asked for another, the host repeats what it has found.
    if (typeof bridge.requestBackgroundUpdateCheck === 'function') {
      bridge.requestBackgroundUpdateCheck().catch(() => undefined)
    }
    return stop
  }, [])

  return {
    latest,
    status: latest?.status === 'checking' ? actionable : latest,
    /** Takes the answer to a call, which counts like any news. */
    takeAnswer: (status: UpdateStatus) => setHeard((earlier) => ({ ...earlier, latest: status })),
  }
}
