/** NOT BUILT: reads this month and today, and loads the ring, while the learner is still on the way to the calendar. */
export function usePrefetchStudyCalendar(): () => void {
  return () => {}
}
