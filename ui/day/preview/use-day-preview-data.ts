/*
 * Joins the exclusion settings of a Day's side with the preview query that depends on them, and
 * gives the screen one function to enter the session. Changed settings lead to a query for another
 * preview, and open takes a DayStart that has already been worked out, so it chooses the route but
 * not the way of passing.
 */
import { useQuery } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { trackClientEvent } from '@/ui/core/events/client-events'
import { noteDayStage } from '@/ui/session/day-attempt/day-stage'
import { dayPreviewQuery } from '@/ui/session/endpoints/day-preview-query'
import type { PlannedDay } from '@/ui/session/endpoints/days'
import { isRestartedEntry } from '@/ui/session/plans/day-pass-methods'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import type { DayStart } from './day-start'
import { sessionEntryOf } from './session-entry'

/** The Day as the learner's settings would have it passed now, and the way into its session. */
export function useDayPreviewData(planned: PlannedDay, recordIntent: RecordIntent | undefined) {
  const { bookId, mode, dayNumber } = planned
  const settings = useSessionExclusionSettings(sessionEntryOf(mode))
  const { data, isFetching, error, refetch } = useQuery(dayPreviewQuery(planned, settings))
  const navigate = useNavigate()

  function open({ passMethod, reviewOrder, intent }: DayStart): void {
    // Noted before navigating, from the preview as it stands now. Without data the Day counts as
    // under way.
    noteDayStage(planned, data && isRestartedEntry(data) ? 'asked for again' : 'under way')
    const params = { bookId, mode, dayNumber: String(dayNumber) }
    const search = { review_queue_order: reviewOrder, intent }
    // A step back to an address that asks for a record would ask for it once more.
    const replace = recordIntent !== undefined
    // Browsing has its own route, which needs no pass_method, and it returns before the
    // day_started event, so browsing is not counted as a start.
    if (passMethod === 'browse') {
      void navigate({ to: '/learn/browse/$bookId/$mode/$dayNumber', params, search, replace })
      return
    }
    trackClientEvent('day_started', { book_id: bookId, day_index: dayNumber, mode })
    void navigate({
      to: '/learn/$mode/$bookId/$dayNumber',
      params,
      search: { ...search, pass_method: passMethod },
      replace,
    })
  }
  return { settings, day: data, isFetching, error, refetch, open }
}

export type DayPreviewData = ReturnType<typeof useDayPreviewData>
