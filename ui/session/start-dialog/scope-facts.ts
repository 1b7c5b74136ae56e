/*
 * Turns a known availability into the facts of the scope line: how many words the session will
 * pass and how many are skipped. A fact that has nothing to say is left out, so the result can be
 * empty. When the caller can show the skipped words, that fact also gets a detail with a way to
 * them.
 */
import { formatCount } from '@/ui/core/phrases/numbers'
import { skippedLabel, willPassLabel } from '@/ui/core/phrases/progress'
import type { SessionFact, SessionFactDetail } from '@/ui/session/facts/session-fact'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { SessionAvailability } from '@/ui/session/plans/availability'
import { wordNounKind } from '@/ui/session/plans/scene-copy'
import {
  SKIP_SELECTION_ROW_LABEL,
  SKIPPED_WORDS_HINT,
  SKIPPED_WORDS_TITLE,
} from '@/ui/session/plans/skipped-texts'

/** The words that the current skips leave out, and the way to see them. */
export interface SkippedReveal {
  /**
   * Zero counts as having nothing to show.
   */
  readonly count: number
  readonly onReveal: () => void
}

interface ScopeFactInputs {
  readonly planScope: SessionEntry
  readonly scopeNote: string | undefined
  readonly skippedReveal: SkippedReveal | undefined
}

/**
 * The count stands in the row, and the action hands over to onReveal.
 */
function skippedDetail({ count, onReveal }: SkippedReveal): SessionFactDetail {
  return {
    kind: 'breakdown',
    title: SKIPPED_WORDS_TITLE,
    rows: [{ label: SKIP_SELECTION_ROW_LABEL, value: `${formatCount(count)} 个` }],
    note: SKIPPED_WORDS_HINT,
    actions: [{ label: '在词表里查看', effect: 'dismiss', onSelect: onReveal }],
  }
}

/** What this start will pass, and what it leaves out. */
export function scopeFacts(
  { willPass, skipped }: Extract<SessionAvailability, { state: 'ready' }>,
  { planScope, scopeNote, skippedReveal }: ScopeFactInputs,
): readonly SessionFact[] {
  // Three cases: null takes the note in place of a number, 6 gives a label with the count, and 0
  // gives false, which drops the fact below.
  const scale =
    willPass === null ? scopeNote : willPass > 0 && willPassLabel(willPass, wordNounKind(planScope))
  const revealed = skippedReveal && skippedReveal.count > 0 ? skippedReveal : undefined
  // The count that can be looked at wins over the one from the availability, so label and detail
  // agree. With 3 to reveal and 5 skipped, both say 3; with 0 to reveal, the label says 5 and has
  // no detail.
  const skippedCount = revealed?.count ?? skipped
  return [
    ...(scale ? [{ key: 'scale', icon: 'scale', label: scale, emphasis: willPass !== null } as const] : []),
    ...(skippedCount > 0
      ? [
          {
            key: 'skipped',
            icon: 'skip',
            label: skippedLabel(skippedCount),
            ...(revealed && { detail: skippedDetail(revealed) }),
          } as const,
        ]
      : []),
  ]
}
