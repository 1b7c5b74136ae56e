import { createLateView } from '@/ui/kit/surfaces/late-view'

/** The charting library is large: the page stands before it is there. */
export const lateTrendsChart = createLateView(async () => (await import('./TrendsChart')).TrendsChart)
export const lateRhythmChart = createLateView(
  async () => (await import('./TimeDeltaRhythmChart')).TimeDeltaRhythmChart,
)

export function preloadCharts(): void {
  for (const chart of [lateTrendsChart, lateRhythmChart]) {
    // A chart whose code is missing says so when it is drawn.
    chart.preload().catch(() => {})
  }
}
