import { type ComponentType, useEffect, useState } from 'react'
import { isDesktopRuntime } from '@/ui/core/desktop/desktop-runtime'

/** News of updates, for which the first screen does not wait. */
export function LazyUpdateCard() {
  const [Card, setCard] = useState<ComponentType>()

  useEffect(() => {
    if (!isDesktopRuntime()) return
    let isGone = false
    import('@/ui/settings/update-card/DesktopUpdateLiveActivity').then(
      ({ DesktopUpdateLiveActivity }) => {
        if (!isGone) setCard(() => DesktopUpdateLiveActivity)
      },
      (failure: unknown) => console.warn('[update] 更新提示没有加载出来', failure),
    )
    return () => {
      isGone = true
    }
  }, [])

  return Card ? <Card /> : null
}
