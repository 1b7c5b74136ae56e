import { type RouterHistory, useRouter } from '@tanstack/react-router'
import { useEffect, useState } from 'react'
import { hasPageBehind } from '@/ui/shell/route-frame/former-pages'
import { type HistoryRange, moveInHistory } from './history-range'
import { type Direction, stepsToOtherPage } from './history-steps'

const indexNow = (history: RouterHistory) => history.location.state.__TSR_index

const startRange = (history: RouterHistory): HistoryRange => ({
  currentIndex: indexNow(history),
  maxIndex: indexNow(history),
})

interface HistoryNavigation {
  readonly canGoBack: boolean
  readonly canGoForward: boolean
  readonly go: (direction: Direction) => void
}

/** Whether there is a page to go back to, or forward, and the way there. */
export function useHistoryNavigation(): HistoryNavigation {
  const { history } = useRouter()
  const [range, setRange] = useState(() => startRange(history))
  useEffect(
    () =>
      history.subscribe(({ location, action }) => {
        setRange((before) => moveInHistory(before, location.state.__TSR_index, action.type === 'PUSH'))
      }),
    [history],
  )
  return {
    canGoBack: hasPageBehind(),
    canGoForward: range.currentIndex < range.maxIndex,
    go(direction) {
      const addresses = navigation.entries().map(({ url }) => url)
      history.go(stepsToOtherPage(addresses, navigation.currentEntry?.index ?? 0, direction))
    },
  }
}
