import { useRef } from 'react'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { narrowedEmptyState } from '@/ui/kit/feedback/narrowed-empty-state'
import { selectionActiveProps } from '@/ui/kit/selection/selection-classes'
import { PreviewListJudgmentFrame } from '@/ui/session/list-judging/PreviewListJudgmentFrame'
import { PreviewMarkContext } from '@/ui/session/preview-shell/PreviewMarkContext'
import { SessionPreviewWordList } from '@/ui/session/preview-shell/SessionPreviewWordList'
import { judgmentListSourceCopy } from './judgment-list-copy'
import type { UnjudgedList } from './unjudged-list'
import type { JudgmentListModel } from './use-judgment-list-model'

interface JudgmentListBodyProps extends UnjudgedList {
  readonly model: JudgmentListModel
}

export function JudgmentListBody({ bookId, source, model }: JudgmentListBodyProps) {
  const ref = useRef<HTMLDivElement>(null)
  return (
    <PreviewMarkContext bookId={bookId}>
      {/* Its words are there to be ticked, so the boxes don't wait for the mouse. */}
      <div ref={ref} tabIndex={-1} {...selectionActiveProps(true)} className="h-full outline-none">
        {model.status === 'error' ? (
          <InlineFeedback
            message="单词列表加载失败"
            onAction={() => {
              // The button goes as the words are read again.
              ref.current?.focus()
              model.retry()
            }}
          />
        ) : (
          // Another list begins without ticks.
          <ListedWords key={`${source}:${bookId}`} bookId={bookId} source={source} model={model} />
        )}
      </div>
    </PreviewMarkContext>
  )
}

const listed = { host: 'judgment-list', view: 'list' } as const

function ListedWords({ bookId, source, model }: JudgmentListBodyProps) {
  const { status, list } = model
  const { visibleWords, display } = list
  if (status === 'loading') {
    return <SessionPreviewWordList {...listed} words={[]} display={display} pending={{ selection: true }} />
  }
  return (
    <PreviewListJudgmentFrame bookId={bookId} rows={visibleWords} judgment={model}>
      {(interaction) =>
        visibleWords.length > 0 ? (
          <SessionPreviewWordList
            {...listed}
            words={visibleWords}
            display={display}
            listInteraction={interaction}
          />
        ) : (
          <Empty
            {...(narrowedEmptyState(list) ?? { title: judgmentListSourceCopy(source).emptyTitle })}
            variant="compact"
          />
        )
      }
    </PreviewListJudgmentFrame>
  )
}
