/*
 * Builds the short list of facts shown about today's smart review. `sessionFigures` reduces the
 * queue to counts, and `smartReviewFacts` passes them to one builder per fact. A builder returns
 * null when it has nothing to tell, and those gaps are filtered out at the end. The scale and the
 * skipped words need the session's figures; the unscheduled words, the reached target and the
 * pending fact don't.
 */
import type { ReviewQueue } from '@/shared/contracts/learning/practice'
import { formatCount, formatRatio } from '@/ui/core/phrases/numbers'
import { passScopeLabel, willPassLabel } from '@/ui/core/phrases/progress'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import { skippedWordsFact } from '@/ui/session/facts/shared-facts'
import { skipReasonPhrase } from '@/ui/session/plans/skip-reasons'

const counted = (count: number) => `${formatCount(count)} 个`

interface ReviewSessionFigures {
  readonly dueToPass: number
  readonly newToPass: number
  readonly totalDue: number
  readonly skippedDue: number
  readonly skippedNew: number
}

interface SmartReviewFactsInput {
  /** Missing until the queue is known. */
  readonly session?: ReviewSessionFigures | undefined
  /** A session that can be gone on with. */
  readonly resumed?: { readonly passed: number; readonly total: number } | undefined
  /**
   * Supplies the words behind the skipped fact; its total comes from the figures in `session`.
   */
  readonly skippedWords: ReviewQueue['skipped']
  readonly unscheduledTotal?: number | undefined
  readonly newWordsDailyLimit?: number | undefined
  readonly targetDone: boolean
  readonly pending: SessionFact | null
  readonly onShowSkipped: () => void
  readonly onJudgeUnscheduled?: (() => void) | undefined
}

/**
 * Counts new words by `entry_kind` and takes the rest of the queue as due: 2 words with 1 new give
 * 1 due and 1 new. The totals and skipped counts are the queue's own and aren't recounted.
 */
export function sessionFigures(queue: ReviewQueue): ReviewSessionFigures {
  const newToPass = queue.words.filter(({ entry_kind }) => entry_kind === 'new').length
  return {
    dueToPass: queue.words.length - newToPass,
    newToPass,
    totalDue: queue.total_due,
    skippedDue: queue.skipped_due_count,
    skippedNew: queue.skipped_new_word_count,
  }
}

/**
 * The note about the daily amount appears when more is due than this session takes: with 150 due
 * and 1 due word to pass, it names 150. New words don't enter that comparison.
 */
function scaleFact({ dueToPass, newToPass, totalDue }: ReviewSessionFigures): SessionFact | null {
  const willPass = dueToPass + newToPass
  if (willPass === 0) return null
  return {
    key: 'scale',
    icon: 'scale',
    label: willPassLabel(willPass, 'word'),
    emphasis: true,
    detail: {
      kind: 'breakdown',
      title: '这次会过多少',
      rows: [
        { label: '到期词', value: counted(dueToPass) },
        { label: '没判断过的词', value: counted(newToPass) },
        { label: '这次会过', value: counted(willPass), total: true },
      ],
      ...(totalDue > dueToPass && {
        note: `今天共到期 ${counted(totalDue)}，先过每日复习量这么多。`,
      }),
    },
  }
}

/**
 * Shares the key `scale` with `scaleFact`. That holds because a list gets one or the other.
 */
function resumedFact({ passed, total }: NonNullable<SmartReviewFactsInput['resumed']>): SessionFact {
  const label = `${passScopeLabel('session')}已过 ${formatRatio(passed, total)}`
  return { key: 'scale', icon: 'pass', label, emphasis: true }
}

function skippedFact({
  session,
  skippedWords,
  onShowSkipped,
}: SmartReviewFactsInput & { readonly session: ReviewSessionFigures }): SessionFact | null {
  // The total can differ from the length of `skippedWords`, as the list may also hold a word that
  // is queued.
  return skippedWordsFact({
    total: session.skippedDue + session.skippedNew,
    words: skippedWords.map(({ word_id, spelling, definition_cn, reason }) => ({
      id: word_id,
      spelling,
      meaning: definition_cn ?? null,
      group: skipReasonPhrase(reason),
    })),
    onShowInList: onShowSkipped,
    note: '在复习设置里可以改成不跳过。',
  })
}

function unscheduledFact({
  unscheduledTotal = 0,
  newWordsDailyLimit,
  onJudgeUnscheduled,
}: SmartReviewFactsInput): SessionFact | null {
  // A missing total defaults to 0, so an unknown number and no words both leave the fact out.
  if (unscheduledTotal === 0) return null
  return {
    key: 'unscheduled',
    icon: 'unjudged',
    label: `${formatCount(unscheduledTotal)} 个词还没判断过`,
    detail: {
      kind: 'breakdown',
      title: '还没判断过的词',
      rows: [
        { label: '没判断过的词', value: counted(unscheduledTotal) },
        ...(newWordsDailyLimit === undefined
          ? []
          : [{ label: '每天最多加入复习', value: counted(newWordsDailyLimit) }]),
      ],
      note: '判过才按记忆安排复习，不判也会一直留着。',
      actions: onJudgeUnscheduled
        ? [{ label: '去判断', effect: 'dismiss', onSelect: onJudgeUnscheduled }]
        : [],
    },
  }
}

const targetDoneFact: SessionFact = {
  key: 'target-done',
  icon: 'done',
  tone: 'success',
  label: '今天的复习做完了，可以继续，也可以留到明天',
}

/** What is to be known of today's smart review. */
export function smartReviewFacts(input: SmartReviewFactsInput): readonly SessionFact[] {
  const { session, resumed, targetDone, pending } = input
  // The array order is the order of the result. A resumed session replaces the scale of the next
  // one, but still needs `session` to be known.
  const facts: readonly (SessionFact | null | undefined)[] = [
    session && (resumed ? resumedFact(resumed) : scaleFact(session)),
    session && skippedFact({ ...input, session }),
    unscheduledFact(input),
    targetDone ? targetDoneFact : null,
    pending,
  ]
  return facts.filter((fact) => fact !== null && fact !== undefined)
}
