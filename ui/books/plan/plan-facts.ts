/*
 * Collects the facts shown beside the Days of a plan: which study Days still lock reviewing, and
 * that the plan has no start yet. The two are decided independently and keep this order when both
 * apply. There are none on the review side or before the access has been answered.
 */
import type { PlanDay, ReviewAccess } from '@/shared/contracts/books/book-plan'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { bookScopeCopy } from '@/ui/books/scope/book-scope-copy'
import { formatCount, formatRatio } from '@/ui/core/phrases/numbers'
import type { FactWord, SessionFact } from '@/ui/session/facts/session-fact'

/** Reviewing had been open, until a study Day became unfinished again. */
export const isReopening = (access: ReviewAccess | undefined): boolean =>
  access?.lock_reason === 'study_day_reverted'

interface PlanFactsInput {
  readonly side: Side
  readonly access: ReviewAccess | undefined
  readonly days: readonly PlanDay[]
  /** The learner was sent here from a page that is closed as long as reviewing is. */
  readonly reviewLocked: boolean
  readonly onCatchUp: (dayNumbers: readonly number[]) => void
}

/** What is to be known of the plan besides its Days. */
export function planFacts({
  side,
  access,
  days,
  reviewLocked,
  onCatchUp,
}: PlanFactsInput): readonly SessionFact[] {
  if (side !== 'study' || !access) return []
  const facts: SessionFact[] = []
  // The server may repeat Days and send them in any order: [4, 3, 2, 3] becomes [2, 3, 4]. The
  // comparison is needed because a plain sort would put 10 before 2, and the spread leaves the
  // server's array unsorted.
  const lockedDays =
    reviewLocked && !access.is_unlocked
      ? [...new Set(access.uncompleted_study_days)].sort((a, b) => a - b)
      : []
  const [firstDay] = lockedDays
  // Having a first Day also means that the list isn't empty, so the label never counts zero Days.
  if (firstDay !== undefined) {
    facts.push({
      key: 'review-locked',
      icon: 'locked',
      tone: 'warning',
      label: bookScopeCopy.lockedPill(lockedDays.length, isReopening(access)),
      detail: {
        kind: 'words',
        title: bookScopeCopy.lockedTitle(isReopening(access)),
        total: lockedDays.length,
        groups: [{ key: 'locked-days', words: lockedDays.map((dayNumber) => lockedDay(dayNumber, days)) }],
        actions: [
          {
            label: bookScopeCopy.catchUpFrom(firstDay),
            effect: 'dismiss',
            // The label names only the first Day, but the callback gets all of them.
            onSelect: () => onCatchUp(lockedDays),
          },
        ],
      },
    })
  }
  if (access.study_stage_status === 'unanchored') {
    facts.push({ key: 'plan-start', icon: 'plan', label: bookScopeCopy.planStartsOnFirstWord })
  }
  return facts
}

/**
 * The number alone doesn't identify a Day, so the mode must be study too. A Day that isn't in the
 * list keeps its row, with no meaning. Words already completed are enough to show it as begun,
 * whatever its status says.
 */
function lockedDay(dayNumber: number, days: readonly PlanDay[]): FactWord {
  const row = { id: `day-${dayNumber}`, spelling: `Day ${dayNumber}` }
  const day = days.find(({ day_number, mode }) => day_number === dayNumber && mode === 'study')
  if (!day) return { ...row, meaning: null }
  if (day.status === 'in_progress' || day.completed_words > 0) {
    return {
      ...row,
      meaning: `已完成 ${formatRatio(day.completed_words, day.total_words)}`,
      tag: '进行中',
    }
  }
  return {
    ...row,
    meaning: `${day.day_type === 'review' ? '复习 ' : ''}${formatCount(day.total_words)} 词`,
  }
}
