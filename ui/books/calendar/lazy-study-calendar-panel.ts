import { createLazyView } from '@/ui/kit/surfaces/lazy-view'

/** The month grid and the dialog behind it are no part of what the signed-in frame begins with. */
export const lazyStudyCalendarPanel = createLazyView(
  async () => (await import('./StudyCalendarPanel')).StudyCalendarPanel,
)
