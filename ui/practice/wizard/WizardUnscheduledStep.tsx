/*
 * Lays out what useJudgmentListView returns for one book: a row with the remaining text, the
 * session facts and the tools, each left out when empty, above the list body. The body fills the
 * height that is left and has to scroll by itself, since the frame gives this step no ScrollView.
 */
import { useJudgmentListView } from '@/ui/practice/unjudged/use-judgment-list-view'
import { SessionFactRow } from '@/ui/session/facts/SessionFactRow'

/** The words that were never judged, to be judged right here. */
export function WizardUnscheduledStep({ bookId }: { readonly bookId: string }) {
  const { busy, body, tools, remaining, sessionFacts } = useJudgmentListView({
    bookId,
    source: 'smart_review_list',
  })
  return (
    <div className="flex size-full min-h-0 flex-col gap-3">
      <div className="flex min-h-control-md flex-wrap items-center gap-x-3 gap-y-2">
        {remaining && <span className="text-body text-muted-foreground tabular-nums">{remaining}</span>}
        {sessionFacts.length > 0 && <SessionFactRow facts={sessionFacts} />}
        {tools && <div className="ms-auto flex items-center gap-2">{tools}</div>}
      </div>
      <div aria-busy={busy} className="min-h-0 flex-1">
        {body}
      </div>
    </div>
  )
}
