import { useEffect, useState } from 'react'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'
import { wasInstalledEarlier } from './earlier-install'
import { type LaunchKind, settleLaunchKind } from './launch-kind'

interface Launch {
  readonly version: string
  readonly kind: LaunchKind | undefined
}

/** The running version, and what there is to say about this start until the learner has closed the message. */
export function useLaunch() {
  const [launch, setLaunch] = useState<Launch>()

  useEffect(() => {
    const bridge = getDesktopBridge()
    if (typeof bridge?.getAppVersion !== 'function') return
    let isGone = false
    bridge.getAppVersion().then(
      (version) => {
        if (isGone || !version) return
        setLaunch({ version, kind: settleLaunchKind(version, wasInstalledEarlier()) })
      },
      () => undefined,
    )
    return () => {
      isGone = true
    }
  }, [])

  return { launch, closeMessage: () => setLaunch(undefined) }
}
