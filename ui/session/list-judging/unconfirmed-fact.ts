/*
 * Turns the unconfirmed judgments of a list into a fact with a count, the words concerned and a
 * button that sends them again. The count in the label and the total both come from the entries,
 * so they agree. The reason becomes the label of the group, which has none while no reason is
 * known.
 */
import { formatCount } from '@/ui/core/phrases/numbers'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import { unconfirmedReasons } from './unconfirmed-notices'
import type { JudgmentListSubmission } from './use-judgment-list-submission'

/**
 * While isSubmitting is true the retry button is disabled, so that a second press cannot start
 * another sending.
 */
type UnconfirmedPart = Pick<
  JudgmentListSubmission,
  'unconfirmedEntries' | 'unconfirmedReason' | 'isSubmitting' | 'retryUnconfirmed'
>

/** Which judgments of a list wait for the server, and the way to send them again; null when none does. */
export function unconfirmedJudgmentsFact(
  { unconfirmedEntries: entries, unconfirmedReason: reason, isSubmitting, retryUnconfirmed }: UnconfirmedPart,
  meaningOf: (wordId: string) => string | null = () => null,
): SessionFact | null {
  // No entries means no fact at all, rather than one that counts zero.
  if (entries.length === 0) return null
  return {
    key: 'unconfirmed',
    icon: 'pending',
    tone: 'warning',
    label: `${formatCount(entries.length)} 个判断待确认`,
    detail: {
      kind: 'words',
      title: '还没同步的判断',
      total: entries.length,
      groups: [
        {
          key: 'unconfirmed',
          ...(reason && { label: `原因：${unconfirmedReasons[reason]}` }),
          words: entries.map(({ wordId, spelling, judgment }) => ({
            id: wordId,
            wordId,
            spelling,
            meaning: meaningOf(wordId),
            tag: judgmentTones[judgment].label,
            tagTone: 'warning',
          })),
        },
      ],
      note: '右侧的判断还没被服务器确认，联网后点「重试」再发。',
      actions: [{ label: '重试', effect: 'stay', disabled: isSubmitting, onSelect: retryUnconfirmed }],
    },
  }
}
