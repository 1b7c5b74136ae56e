/*
 * Connects the learner's reminder setting to the timers, the calendar and the system notification.
 * A change of times stops the old timers before new ones start.
 */
import { useEffect } from 'react'
import { canShowStudyReminder, showStudyReminder } from './study-notification'
import { startStudyReminders } from './study-reminders'

interface DailyReminder {
  readonly enabled: boolean
  readonly times: readonly string[]
}

/** A day on leave is a day without a reminder. */
async function isStudyDay(): Promise<boolean> {
  const { fetchStudyCalendarMonth } = await import('@/ui/books/calendar/calendar-month')
  const { calendar, today } = await fetchStudyCalendarMonth()
  return !calendar.some(({ date, facts }) => date === today && facts.leave)
}

export function useStudyReminders(reminder: DailyReminder | undefined): void {
  // Joined into one string, equal times compare as equal even in a new array, so the timers are
  // not restarted. Switched off or without times, it is empty and nothing starts.
  const times = reminder?.enabled ? reminder.times.filter(Boolean).join('|') : ''
  useEffect(() => {
    if (times === '' || !canShowStudyReminder()) return
    return startStudyReminders(times.split('|'), { shouldRing: isStudyDay, ring: showStudyReminder })
  }, [times])
}
