import { type RouterHistory, useRouter } from '@tanstack/react-router'
import { useEffect, useState, useSyncExternalStore } from 'react'
import { hasPageBehind } from '@/ui/shell/route-frame/former-pages'
import { type HistoryRange, moveInHistory } from './history-range'

const indexNow = (history: RouterHistory) => history.location.state.__TSR_index

const startRange = (history: RouterHistory): HistoryRange => ({
  currentIndex: indexNow(history),
  maxIndex: indexNow(history),
})

/** The window hears of a new page a moment later than the router, and the top bar may be drawn in between. */
function subscribeToWindowHistory(onChange: () => void): () => void {
  navigation.addEventListener('currententrychange', onChange)
  return () => navigation.removeEventListener('currententrychange', onChange)
}

interface HistoryNavigation {
  readonly canGoBack: boolean
  readonly canGoForward: boolean
  readonly go: (direction: -1 | 1) => void
}

/** Whether there is a page to go back to, or forward, and the way there. */
export function useHistoryNavigation(): HistoryNavigation {
  const { history } = useRouter()
  const canGoBack = useSyncExternalStore(subscribeToWindowHistory, hasPageBehind)
  const [range, setRange] = useState(() => startRange(history))
  useEffect(
    () =>
      history.subscribe(({ location, action }) => {
        setRange((before) => moveInHistory(before, location.state.__TSR_index, action.type === 'PUSH'))
      }),
    [history],
  )
  return {
    canGoBack,
    canGoForward: range.currentIndex < range.maxIndex,
    go: (direction) => history.go(direction),
  }
}
