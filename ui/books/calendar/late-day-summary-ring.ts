import { createLateView } from '@/ui/kit/surfaces/late-view'

/** The ring brings the charting library with it, which nobody should wait for before the calendar opens. */
export const lateDaySummaryRing = createLateView(
  async () => (await import('./DaySummaryRing')).DaySummaryRing,
)
