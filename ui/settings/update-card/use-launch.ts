import { useEffect, useState } from 'react'
import { useAppVersion } from '@/ui/core/desktop/use-app-version'
import { wasInstalledEarlier } from './earlier-install'
import { type LaunchKind, settleLaunchKind } from './launch-kind'

/** The running version, and what there is to say about this start until the learner has closed the message. */
export function useLaunch() {
  const version = useAppVersion()
  const [kind, setKind] = useState<LaunchKind>()

  useEffect(() => {
    if (version === null) return
    const settled = settleLaunchKind(version, wasInstalledEarlier())
    // Asked again, it finds the version remembered and has nothing to say.
    setKind((known) => settled ?? known)
  }, [version])

  return { version, kind, closeMessage: () => setKind(undefined) }
}
