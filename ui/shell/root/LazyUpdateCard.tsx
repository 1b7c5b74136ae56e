/*
 * Loads the update card only in the desktop runtime and only once the screen is at rest; until
 * then, or if the import fails, it renders nothing.
 */
import { type ComponentType, useEffect, useState } from 'react'
import { isDesktopRuntime } from '@/ui/core/desktop/desktop-runtime'
import { whenAtRest } from '@/ui/kit/surfaces/when-at-rest'

/** News of updates, for which the first screen does not wait. */
export function LazyUpdateCard() {
  const [Card, setCard] = useState<ComponentType>()

  useEffect(() => {
    if (!isDesktopRuntime()) return
    return whenAtRest(() => {
      // The setter gets a function that returns the component: React would call a bare component
      // as an updater.
      import('@/ui/settings/update-card/DesktopUpdateLiveActivity').then(
        ({ DesktopUpdateLiveActivity }) => setCard(() => DesktopUpdateLiveActivity),
        (failure: unknown) => console.warn('[update] 更新提示没有加载出来', failure),
      )
    })
  }, [])

  return Card ? <Card /> : null
}
