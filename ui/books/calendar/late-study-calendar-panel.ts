import { createLateView } from '@/ui/kit/surfaces/late-view'

/** The month grid and the dialog behind it are no part of what the signed-in frame begins with. */
export const lateStudyCalendarPanel = createLateView(
  async () => (await import('./StudyCalendarPanel')).StudyCalendarPanel,
)
