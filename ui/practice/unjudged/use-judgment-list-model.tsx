import { useCallback, useMemo, useState } from 'react'
import { toast } from 'sonner'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { TagIcon } from '@/ui/kit/icons/icons'
import type { ListFilterDimension } from '@/ui/kit/lists/list-filters'
import { MARK_STATUS_OPTIONS, markStatusesOf } from '@/ui/session/facts/mark-statuses'
import { STATUS_DIMENSION_KEY } from '@/ui/session/facts/word-status-filter'
import { type AnsweredJudgment, answeredJudgments } from '@/ui/session/list-judging/answered-judgments'
import { tellFailedJudgments } from '@/ui/session/list-judging/tell-failed-judgments'
import { useJudgmentListSubmission } from '@/ui/session/list-judging/use-judgment-list-submission'
import { useNotebookReport } from '@/ui/session/list-judging/use-notebook-report'
import { useSessionPreviewList } from '@/ui/session/preview-shell/use-session-preview-list'
import { toStatusCell } from '@/ui/word/columns/judgment-status'
import type { FactsOf } from '@/ui/word/columns/list-cells'
import { missedJudgments, NOTHING_JUDGED, withAnsweredJudgments } from './judged-words'
import type { UnjudgedList } from './unjudged-list'
import { type UnjudgedWord, useUnjudgedWords } from './use-unjudged-words'

const columns = { available: ['phonetic', 'marks', 'status'], defaults: ['phonetic'] } as const

const dimensions: readonly ListFilterDimension<UnjudgedWord>[] = [
  {
    key: STATUS_DIMENSION_KEY,
    label: '状态',
    icon: <TagIcon />,
    options: MARK_STATUS_OPTIONS,
    select: 'multiple',
    memory: 'session',
    optionsAriaLabel: '按状态筛选',
    of: markStatusesOf,
  },
]

function tellWhatIsMissing(answers: readonly AnsweredJudgment[]): void {
  const { judgedElsewhere, failed } = missedJudgments(answers)
  if (judgedElsewhere > 0) toast(`${formatCount(judgedElsewhere)} 个词已在别处判过，已从列表移除`)
  tellFailedJudgments(failed)
}

/** The words that were never judged, and what the learner judges among them. */
export function useJudgmentListModel({ bookId, source }: UnjudgedList) {
  const [judged, setJudged] = useState(NOTHING_JUDGED)
  const { recent, removedIds } = judged
  const reportToNotebook = useNotebookReport()
  const { activityKey, submit, ...sending } = useJudgmentListSubmission(
    { source, bookId },
    (items, results, labelOf) => {
      const answers = answeredJudgments(items, results)
      setJudged((before) => withAnsweredJudgments(before, answers, labelOf))
      reportToNotebook(answers, labelOf)
      tellWhatIsMissing(answers)
    },
  )
  const [shownKey, setShownKey] = useState(activityKey)
  if (shownKey !== activityKey) {
    setShownKey(activityKey)
    setJudged(NOTHING_JUDGED)
  }

  const { words, status, retry } = useUnjudgedWords({ bookId, source })
  const remaining = useMemo(() => words.filter(({ id }) => !removedIds.has(id)), [words, removedIds])

  const { isUnconfirmed } = sending
  const wordOf = useMemo(() => new Map(words.map((word) => [word.id, word])), [words])
  const factsOf = useCallback<FactsOf>(
    (id) => {
      const word = wordOf.get(id)
      return (
        word && {
          status: toStatusCell({ pending: isUnconfirmed(id), fresh: null }),
          marks: { analysis: word.analysisMarked, mnemonic: word.mnemonicMarked },
          browsed: word.browsed,
        }
      )
    },
    [wordOf, isUnconfirmed],
  )
  const list = useSessionPreviewList({
    host: 'judgment-list',
    words: remaining,
    dimensions,
    columns,
    factsOf,
  })

  const latestByWordId = useMemo(
    () => new Map(recent.map(({ wordId, judgment }) => [wordId, judgment])),
    [recent],
  )
  return {
    ...sending,
    status,
    retry,
    remaining,
    list,
    recent,
    latestByWordId,
    judge: (wordIds: readonly string[], judgment: Judgment) =>
      submit(
        wordIds.flatMap((wordId) => {
          const word = wordOf.get(wordId)
          return word ? [{ wordId, spelling: word.spelling, judgment }] : []
        }),
      ),
    /** Changes a judgment made here. */
    correct(wordId: string, judgment: Judgment): void {
      const entry = recent.find((judgedWord) => judgedWord.wordId === wordId)
      if (!entry || entry.judgment === judgment || isUnconfirmed(wordId)) return
      submit([{ wordId, spelling: entry.spelling, judgment, correctedEventId: entry.originalEventId }])
    },
  }
}

export type JudgmentListModel = ReturnType<typeof useJudgmentListModel>
