import { formatCount } from '@/ui/core/phrases/numbers'
import { skippedLabel } from '@/ui/core/phrases/progress'
import { SKIP_SELECTION_ROW_LABEL, SKIPPED_WORDS_TITLE } from '@/ui/session/plans/skipped-texts'
import { MARK_STATUS_OPTIONS, type MarkFacts, markStatusesOf } from './mark-statuses'
import type { SessionFact, SessionFactAction } from './session-fact'
import { groupWordsBy } from './word-groups'

function showInListActions(onShowInList: (() => void) | undefined): readonly SessionFactAction[] {
  return onShowInList ? [{ label: '在列表里只看这些词', effect: 'dismiss', onSelect: onShowInList }] : []
}

interface SkippedFactWord {
  readonly id: string
  readonly spelling: string
  readonly meaning: string | null
  /** The name of the group. */
  readonly group: string
}

interface SkippedWordsFactInput {
  readonly total: number
  readonly words: readonly SkippedFactWord[]
  readonly onShowInList?: (() => void) | undefined
  readonly note?: string | undefined
}

/** Null when nothing is skipped. */
export function skippedWordsFact({
  total,
  words,
  onShowInList,
  note = `${SKIP_SELECTION_ROW_LABEL}，这次不出现；开始时改成不跳过。`,
}: SkippedWordsFactInput): SessionFact | null {
  if (total === 0) return null
  return {
    key: 'skipped',
    icon: 'skip',
    label: skippedLabel(total),
    detail: {
      kind: 'words',
      title: SKIPPED_WORDS_TITLE,
      total,
      groups: groupWordsBy(
        words.map((word) => ({ ...word, wordId: word.id })),
        ({ group }) => group,
      ),
      note,
      actions: showInListActions(onShowInList),
    },
  }
}

interface UnjudgedFactWord extends MarkFacts {
  readonly id: string
  readonly spelling: string
  readonly meaning: string | null
}

interface UnjudgedWordsFactInput {
  readonly words: readonly UnjudgedFactWord[]
  readonly onShowInList?: (() => void) | undefined
}

function marksTag(word: MarkFacts): string {
  const statuses = markStatusesOf(word)
  return MARK_STATUS_OPTIONS.filter(({ value }) => statuses.includes(value))
    .map(({ label }) => label)
    .join('、')
}

/** Null when every word was judged. */
export function unjudgedWordsFact({ words, onShowInList }: UnjudgedWordsFactInput): SessionFact | null {
  if (words.length === 0) return null
  return {
    key: 'unjudged',
    icon: 'unjudged',
    label: `含 ${formatCount(words.length)} 个没判断过的词`,
    detail: {
      kind: 'words',
      title: '还没判断过的词',
      total: words.length,
      groups: [
        {
          key: 'unjudged',
          words: words.map((word) => {
            const { id, spelling, meaning } = word
            const tag = marksTag(word)
            return { id, wordId: id, spelling, meaning, ...(tag && { tag }) }
          }),
        },
      ],
      note: '打过标记或纯背过但还没判断；判过才按你的记忆安排复习。',
      actions: showInListActions(onShowInList),
    },
  }
}
