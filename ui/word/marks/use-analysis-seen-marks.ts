/*
 * Joins the marks known for a root's words with the writes still under way, and offers changes to
 * one word or many. Marks come from a query, pending words from the keys of running mutations, and
 * one memo turns both into the returned object. Changes are filtered here and handed to
 * `changeAnalysisMarks`; their effect comes back through the same query.
 */
import { useMutationState, useQuery, useQueryClient } from '@tanstack/react-query'
import { useMemo } from 'react'
import { toast } from 'sonner'
import { MARK_WRITE_MAX } from '@/shared/contracts/learning/marks'
import { useMarkContext } from '@/ui/word/links/mark-context'
import { analysisWritesKey, changeAnalysisMarks, type MarkOutcome } from './analysis-marks'
import { analysisPairKey, seenPairsOf } from './mark-caches'
import { analysisSeenMarksQuery, marksWhileGrowing } from './mark-queries'
import { uniqueMarkIds } from './mark-reads'
import type { MarkScene } from './write-marks'

/**
 * Which words of a root's table the learner has studied there, and the way to change that. Gives the same object
 * until a mark or what is known of them changes.
 */
export function useAnalysisSeenMarks(
  wordIds: readonly string[],
  rootId: string | null | undefined,
  { source = null, beforeRevoke }: Partial<Pick<MarkScene, 'source' | 'beforeRevoke'>> = {},
) {
  const client = useQueryClient()
  const { context } = useMarkContext()
  const query = analysisSeenMarksQuery(wordIds)
  const { data, isSuccess, isError, refetch } = useQuery({
    ...query,
    placeholderData: marksWhileGrowing(wordIds),
  })
  const sending = useMutationState({
    filters: { mutationKey: analysisWritesKey(rootId), status: 'pending' },
    // The last part of a write's key holds its word ids. Keys are untyped, so `isPending` checks
    // for an array before it searches.
    select: ({ options }): unknown => options.mutationKey?.at(-1),
  })
  // A disabled query does not succeed by itself, so without this case the hook would stay unready.
  const ready = !query.enabled || isSuccess
  const hasFailed = query.enabled === true && isError

  // `beforeRevoke` is a dependency, so a caller that passes a new function at each render gets a
  // new object each time.
  return useMemo(() => {
    const seenPairs = seenPairsOf(data?.items ?? [])
    const scene = { client, context, source, beforeRevoke }

    const isSeen = (wordId: string) =>
      ready ? Boolean(rootId) && seenPairs.has(analysisPairKey(wordId, rootId ?? '')) : undefined

    // A word counts as pending when it is in any running write for this root; the other words stay
    // free.
    const isPending = (wordId: string) =>
      sending.some((words) => Array.isArray(words) && words.includes(wordId))

    /** The words that a change to `nextSeen` would really change. */
    const batchTargets = (words: readonly string[], nextSeen: boolean): readonly string[] =>
      rootId && ready ? uniqueMarkIds(words).filter((wordId) => isSeen(wordId) !== nextSeen) : []

    return {
      ready,
      isError: hasFailed,
      retry: () => void refetch(),
      /** Undefined while it is not known. */
      isSeen,
      isPending,
      toggle(wordId: string) {
        if (!wordId || !rootId || !ready || isPending(wordId)) return
        void changeAnalysisMarks(scene, { markKind: 'analysis', wordId, rootId }, !isSeen(wordId))
      },
      batchTargets,
      async applyBatch(words: readonly string[], nextSeen: boolean): Promise<MarkOutcome> {
        // The limit applies to what is left after filtering: of 300 words with 150 seen, marking
        // all leaves 150, which passes a limit of 200.
        const targets = batchTargets(words, nextSeen)
        // Nothing to change counts as cancelled, and no request is made.
        if (!rootId || targets.length === 0) return 'cancelled'
        if (targets.length > MARK_WRITE_MAX) {
          toast.error(`一次最多处理 ${MARK_WRITE_MAX} 条`, {
            description: '请少选一些后再试。',
            duration: 5000,
          })
          return 'cancelled'
        }
        // Goes out as a batch even when a single word is left.
        return changeAnalysisMarks(scene, { markKind: 'analysis', rootId, wordIds: targets }, nextSeen)
      },
    }
  }, [client, context, source, beforeRevoke, rootId, data, ready, hasFailed, refetch, sending])
}
