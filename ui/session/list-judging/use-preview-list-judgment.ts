/*
 * Joins the rows of a preview with what has been judged in it, so that judged words can stay on
 * show after the server drops them. Judging first captures the rows on display and then submits;
 * the answers update the captured state, go to the notebook report and raise toasts for what
 * wasn't recorded. The captured state belongs to one activity key and is dropped when that key
 * changes.
 */
import { useMemo, useState } from 'react'
import { toast } from 'sonner'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { useLatest } from '@/ui/session/screen/use-latest'
import { type AnsweredJudgment, answeredJudgments } from './answered-judgments'
import { captureRows, type JudgedRows, noJudgedRows, withAnswers, withRetainedRows } from './judged-rows'
import type { JudgmentListScope } from './judgment-list-scope'
import { tellFailedJudgments } from './tell-failed-judgments'
import { type JudgmentListSubmission, useJudgmentListSubmission } from './use-judgment-list-submission'
import { useNotebookReport } from './use-notebook-report'

interface PreviewListJudgmentOptions<Row> {
  readonly scope: JudgmentListScope | null
  readonly rows: readonly Row[]
  /** Which of the rows that the server no longer lists may stay. */
  readonly retainWithin?: ReadonlySet<string> | undefined
}

export interface PreviewListJudgment<Row> extends Omit<JudgmentListSubmission, 'activityKey' | 'submit'> {
  /** Recorded from this list. */
  readonly latestByWordId: ReadonlyMap<string, Judgment>
  /** Judged rows stay where they were. */
  readonly rows: readonly Row[]
  readonly judge: (wordIds: readonly string[], judgment: Judgment) => void
}

function tellWhatIsMissing(answers: readonly AnsweredJudgment[]): void {
  const countOf = (missed: string) => answers.filter(({ result }) => result.status === missed).length
  const [ineligible, failed] = [countOf('ineligible'), countOf('failed')]
  // Ineligible words get a message of their own, apart from failed ones; a batch can raise both.
  if (ineligible > 0) toast(`${formatCount(ineligible)} 个词已不在这一份预览里，没有记下`)
  tellFailedJudgments(failed)
}

/** Judging in the list of a preview. What was judged stays in its place, with its new judgment. */
export function usePreviewListJudgment<Row extends { readonly id: string; readonly spelling: string }>({
  scope,
  rows,
  retainWithin,
}: PreviewListJudgmentOptions<Row>): PreviewListJudgment<Row> {
  const [judged, setJudged] = useState<JudgedRows<Row>>(noJudgedRows)
  const shown = useMemo(
    () => withRetainedRows(rows, judged.retained, retainWithin),
    [rows, judged.retained, retainWithin],
  )
  const reportToNotebook = useNotebookReport()

  const { activityKey, submit, ...sending } = useJudgmentListSubmission(
    scope,
    (items, results, spellingOf) => {
      const answers = answeredJudgments(items, results)
      // Only an applied answer records its judgment. With one word applied and one failed, the
      // second is passed on with null.
      const judgedWords = answers.map(({ item, result }) => ({
        wordId: item.word_id,
        recorded: result.status === 'applied' ? item.judgment : null,
      }))
      setJudged((before) => withAnswers(before, judgedWords, shown))
      reportToNotebook(answers, spellingOf)
      tellWhatIsMissing(answers)
    },
  )

  const [shownKey, setShownKey] = useState(activityKey)
  // The new key is stored in the same pass; otherwise the condition would hold at every render and
  // React would loop. Resetting here, not in an effect, keeps the old list's judgments from being
  // shown with the new list.
  if (shownKey !== activityKey) {
    setShownKey(activityKey)
    setJudged(noJudgedRows)
  }

  const now = useLatest({ shown, submit })
  // The state initialiser runs once, so judge keeps its identity while the component lives. It
  // therefore takes the rows and submit from now() at each call.
  const [judge] = useState(() => (wordIds: readonly string[], judgment: Judgment) => {
    const { shown: rowsThen, submit: send } = now()
    // Captured before sending, while the judged words still have their places among the rows.
    setJudged((before) => captureRows(before, wordIds, rowsThen))
    const spellings = new Map(rowsThen.map(({ id, spelling }) => [id, spelling]))
    send(wordIds.map((wordId) => ({ wordId, spelling: spellings.get(wordId) ?? '', judgment })))
  })

  return { ...sending, latestByWordId: judged.latestByWordId, rows: shown, judge }
}
