import { type RouterHistory, useRouter } from '@tanstack/react-router'
import { useEffect, useState } from 'react'
import { hasPageBehind } from '@/ui/shell/route-frame/former-pages'
import { type HistoryRange, moveInHistory } from './history-range'

const indexNow = (history: RouterHistory) => history.location.state.__TSR_index

const startRange = (history: RouterHistory): HistoryRange => ({
  currentIndex: indexNow(history),
  maxIndex: indexNow(history),
})

/** Whether there is a page to go back to, or forward. */
export function useHistoryNavigation(): { readonly canGoBack: boolean; readonly canGoForward: boolean } {
  const { history } = useRouter()
  const [range, setRange] = useState(() => startRange(history))
  useEffect(
    () =>
      history.subscribe(({ location, action }) => {
        setRange((before) => moveInHistory(before, location.state.__TSR_index, action.type === 'PUSH'))
      }),
    [history],
  )
  return { canGoBack: hasPageBehind(), canGoForward: range.currentIndex < range.maxIndex }
}
