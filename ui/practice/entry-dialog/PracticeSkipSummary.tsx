/*
 * Shows which words the settings keep out of a practice session, grouped by reason, and draws
 * nothing when none are left out. The counts come with the report, while the words themselves are
 * reached page by page through the loader that the same hook returns.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { SKIPPED_LOAD_FAILED_TEXT } from '@/ui/session/plans/skipped-texts'
import { useSkipReport } from '@/ui/session/queues/skip-report'
import { SkippedWordsList } from '@/ui/session/skipped/SkippedWordsList'
import { skipGroupsFromCounts } from '@/ui/session/skipped/skipped-groups'
import { skippedListFromPages } from '@/ui/session/skipped/skipped-pages'
import type { PagedPractice } from './paged-practice'

interface PracticeSkipSummaryProps {
  readonly bookId: string
  readonly mode: PagedPractice
  readonly side: Side
}

/** The words that the settings leave out of a practice session, by reason. */
export function PracticeSkipSummary(practice: PracticeSkipSummaryProps) {
  const { report, loadSkippedPage } = useSkipReport(practice)
  // A failed report is told before its data is looked at, and its retry button stays pending while
  // a new read is under way.
  if (report.isError)
    return (
      <InlineFeedback
        message={SKIPPED_LOAD_FAILED_TEXT}
        onAction={report.refetch}
        actionPending={report.isFetching}
        className="text-caption"
      />
    )
  // Both a report that hasn't arrived and a total of 0 draw nothing, so the dialog shows no empty
  // box.
  if (!report.data || report.data.total === 0) return null
  const groups = skipGroupsFromCounts(report.data.counts)
  return (
    <div data-testid="practice-skip-summary">
      <SkippedWordsList fullWidth list={skippedListFromPages(groups, loadSkippedPage)} />
    </div>
  )
}
