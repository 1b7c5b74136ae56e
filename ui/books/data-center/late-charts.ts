import { createLateView } from '@/ui/kit/surfaces/late-view'

/** The charting library is large: the page stands before it is there. */
export const lateTrendsChart = createLateView(async () => (await import('./TrendsChart')).TrendsChart)
export const lateRhythmChart = createLateView(
  async () => (await import('./TimeDeltaRhythmChart')).TimeDeltaRhythmChart,
)
