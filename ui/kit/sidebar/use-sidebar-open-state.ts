import { useDeferredValue, useLayoutEffect, useSyncExternalStore } from 'react'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { rememberOpenSidebarWidth, sidebarNarrowStore } from './sidebar-narrow'
import { resolveSidebarWidth } from './sidebar-width'

/** Open while there is room, until the learner has once decided it; from then on as they left it. */
export function useSidebarOpenState() {
  const chosen = useLocalPreferencesStore((state) => state.sidebarOpen)
  const width = useLocalPreferencesStore((state) => state.sidebarWidth)
  const onOpenChange = useLocalPreferencesStore((state) => state.setSidebarOpen)
  useLayoutEffect(() => rememberOpenSidebarWidth(resolveSidebarWidth(width)), [width])
  const isNarrow = useDeferredValue(
    useSyncExternalStore(sidebarNarrowStore.subscribe, sidebarNarrowStore.getSnapshot),
  )
  return { open: chosen ?? !isNarrow, onOpenChange }
}
