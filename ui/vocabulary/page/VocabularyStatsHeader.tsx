import type { VocabularyStats } from '@/shared/contracts/notebook/figures'
import { formatCount } from '@/ui/core/phrases/numbers'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { useVocabularyMutations } from '@/ui/vocabulary/notebook/use-vocabulary-mutations'
import { MasteredStat } from './MasteredStat'
import { type Figure, VocabularyFigure } from './VocabularyFigure'

interface VocabularyStatsHeaderProps {
  readonly stats: VocabularyStats | undefined
  readonly loading: boolean
  readonly error: unknown
  readonly onRetry: () => void
}

/** How much the notebook holds. Removes what the learner knows already. */
export function VocabularyStatsHeader({ stats, loading, error, onRetry }: VocabularyStatsHeaderProps) {
  const { removeMasteredBatch } = useVocabularyMutations()
  const figureOf = (name: keyof VocabularyStats): Figure => {
    if (loading) return 'loading'
    return error || !stats ? 'failed' : stats[name]
  }
  const kinds = loading || error || !stats ? [] : kindsOf(stats)
  return (
    <div className="flex flex-col gap-1">
      <div className="flex flex-wrap items-end justify-between gap-x-8 gap-y-2">
        <div className="flex items-end gap-8">
          <VocabularyFigure label="词条" figure={figureOf('total')} isMain />
          <VocabularyFigure label="本周新增" figure={figureOf('weekly_new')} />
        </div>
        <MasteredStat
          figure={figureOf('mastered')}
          isRemoving={removeMasteredBatch.isPending}
          onRemove={() => removeMasteredBatch.mutate()}
        />
      </div>
      {/* Its line is kept free, so that nothing below moves when the figures come. */}
      <div className="min-h-lh text-caption text-muted-foreground tabular-nums">
        {kinds.length > 1 && kinds.join(' · ')}
        {!loading && Boolean(error) && (
          <InlineFeedback message="生词统计加载失败" onAction={onRetry} className="h-lh py-0 text-caption" />
        )}
      </div>
    </div>
  )
}

/** What the entries are, for example "单词 200"; a kind without any is left out. */
function kindsOf(stats: VocabularyStats): readonly string[] {
  const kinds = [
    ['单词', stats.word_count],
    ['前缀', stats.prefix_count],
    ['后缀', stats.suffix_count],
    ['词根', stats.root_count],
    ['词基', stats.base_count],
  ] as const
  return kinds.flatMap(([label, count]) => (count > 0 ? [`${label} ${formatCount(count)}`] : []))
}
