import { JUDGMENTS } from '@/shared/contracts/learning/enumerations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { JudgmentButton } from '@/ui/session/canvas/JudgmentButton'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import type { RecentJudgment } from './judged-words'
import type { JudgmentListModel } from './use-judgment-list-model'

type RecentPart = Pick<JudgmentListModel, 'recent' | 'isSubmitting' | 'isUnconfirmed' | 'correct'>

/** What was judged in the list so far, to be changed in place; null while nothing was. */
export function recentJudgmentsFact(model: RecentPart): SessionFact | null {
  const { recent } = model
  if (recent.length === 0) return null
  return {
    key: 'recent',
    icon: 'recent',
    label: `刚才判过 ${formatCount(recent.length)} 个`,
    detail: {
      kind: 'words',
      title: '刚才判过的词',
      total: recent.length,
      groups: [
        {
          key: 'recent',
          words: recent.map((entry) => ({
            id: entry.wordId,
            wordId: entry.wordId,
            spelling: entry.spelling,
            meaning: null,
            trailing: <JudgmentChange entry={entry} model={model} />,
          })),
        },
      ],
      note: '判错了在行尾改，改的是同一条判断。',
    },
  }
}

interface JudgmentChangeProps {
  readonly entry: RecentJudgment
  readonly model: RecentPart
}

function JudgmentChange({ entry: { wordId, spelling, judgment }, model }: JudgmentChangeProps) {
  const isHeld = model.isSubmitting || model.isUnconfirmed(wordId)
  return (
    // biome-ignore lint/a11y/useSemanticElements: no field set: it holds no fields
    <div role="group" aria-label={`改判 ${spelling}`} className="flex gap-1">
      {JUDGMENTS.map((value) => (
        <JudgmentButton
          key={value}
          value={value}
          size="sm"
          pressed={value === judgment}
          disabled={isHeld}
          focusableWhenDisabled
          onClick={() => model.correct(wordId, value)}
        />
      ))}
    </div>
  )
}
