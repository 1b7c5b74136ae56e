import { createLazyView } from '@/ui/kit/surfaces/lazy-view'

/** The ring brings the charting library with it, which nobody should wait for before the calendar opens. */
export const lazyDaySummaryRing = createLazyView(
  async () => (await import('./DaySummaryRing')).DaySummaryRing,
)
