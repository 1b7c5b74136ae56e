import { type RefObject, useEffect } from 'react'
import { createLazyView } from '@/ui/kit/surfaces/lazy-view'

/** The charting library is large: the page stands before it is there. */
export const lazyTrendsChart = createLazyView(async () => (await import('./TrendsChart')).TrendsChart)
export const lazyRhythmChart = createLazyView(
  async () => (await import('./TimeDeltaRhythmChart')).TimeDeltaRhythmChart,
)

function preloadCharts(): void {
  void lazyTrendsChart.preload()
  void lazyRhythmChart.preload()
}

/** Loads the charts while nothing happens on the page. What still comes in would stutter under that much code. */
export function useIdleCharts(pageRef: RefObject<Element | null>, isRead: boolean): void {
  useEffect(() => {
    if (!isRead) return
    let request = 0
    let isGone = false
    const entrance = pageRef.current?.getAnimations({ subtree: true }) ?? []
    void Promise.allSettled(entrance.map(({ finished }) => finished)).then(() => {
      if (!isGone) request = requestIdleCallback(preloadCharts)
    })
    return () => {
      isGone = true
      cancelIdleCallback(request)
    }
  }, [pageRef, isRead])
}
