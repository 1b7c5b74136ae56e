import { pageContentWidthClasses } from '@/ui/kit/page/content-width'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useWordCard } from '@/ui/word/card/word-card-context'

/** What helps to recall a word under review: a hint, and in the fourth round a sentence with it. */
export function ReviewHintPanel() {
  const { mode, round, hasJudged, detailsRevealed = hasJudged, reviewHint, reviewExample } = useWordCard()
  if (detailsRevealed || mode !== 'review' || round === 'R5') return null
  const example = round === 'R4' ? reviewExample?.sentence : undefined
  if (!reviewHint && !example) return null
  return (
    <div
      className={mergeClassNames(
        'mx-auto flex w-full flex-col gap-3 text-center text-reading',
        pageContentWidthClasses.reading,
      )}
    >
      {reviewHint && <p className="text-muted-foreground">{reviewHint}</p>}
      {example && <p lang="en">{example}</p>}
    </div>
  )
}
