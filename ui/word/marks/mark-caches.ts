import type { QueryClient } from '@tanstack/react-query'
import type { AnalysisMark, MnemonicMark } from '@/shared/contracts/learning/marks'
import { type CacheKey, queryKeys } from '@/ui/core/cache/query-keys'

interface Marks<Mark> {
  readonly items: readonly Mark[]
}

interface MarkFamily<Mark> {
  readonly root: CacheKey
  readonly keyOf: (mark: Mark) => string
}

/** Gives the new mark for an old one; null takes it away. */
type MarkChange<Mark> = (old: Mark | undefined) => Mark | null

/** Puts things back as they were before the change, but for what other writes have changed since. */
export type TakeBack = () => void

/** Changes the marks in all that the cache holds of their family. */
function changeMarks<Mark>(
  client: QueryClient,
  { root, keyOf }: MarkFamily<Mark>,
  changes: ReadonlyMap<string, MarkChange<Mark>>,
): TakeBack {
  const before = client.getQueriesData<Marks<Mark>>({ queryKey: root })
  const isChanged = (mark: Mark) => changes.has(keyOf(mark))

  function replace(queryKey: CacheKey, marksAfter: (changed: readonly Mark[]) => readonly Mark[]) {
    client.setQueryData<Marks<Mark>>(queryKey, (cached) => {
      if (!cached) return undefined
      const others = cached.items.filter((mark) => !isChanged(mark))
      return { ...cached, items: [...others, ...marksAfter(cached.items.filter(isChanged))] }
    })
  }

  for (const [queryKey] of before) {
    replace(queryKey, (changed) => {
      const old = new Map(changed.map((mark) => [keyOf(mark), mark]))
      return [...changes].flatMap(([key, change]) => change(old.get(key)) ?? [])
    })
  }
  return () => {
    for (const [queryKey, marks] of before) replace(queryKey, () => marks?.items.filter(isChanged) ?? [])
  }
}

const mnemonicFamily: MarkFamily<MnemonicMark> = {
  root: queryKeys.mnemonicMarksRoot(),
  keyOf: (mark) => mark.word_id,
}

export function applyMnemonicChange(
  client: QueryClient,
  wordId: string,
  isMarked: boolean,
  markedAt: string | null = null,
): TakeBack {
  const mark = { word_id: wordId, marked_at: markedAt ?? new Date().toISOString() }
  return changeMarks(client, mnemonicFamily, new Map([[wordId, () => (isMarked ? mark : null)]]))
}

/** Names the analysis mark of a word under a root. */
export const analysisPairKey = (wordId: string, rootId: string) => `${wordId}\0${rootId}`

export const seenPairsOf = (marks: readonly AnalysisMark[]): ReadonlySet<string> =>
  new Set(marks.map((mark) => analysisPairKey(mark.word_id, mark.root_id)))

const analysisFamily: MarkFamily<AnalysisMark> = {
  root: queryKeys.wordAnalysisSeenRoot(),
  keyOf: (mark) => analysisPairKey(mark.word_id, mark.root_id),
}

export interface AnalysisSeenChange {
  readonly wordId: string
  readonly rootId: string
  readonly nextSeen: boolean
}

/** A word that was seen before keeps the time at which it was. */
export function applyAnalysisSeenChanges(
  client: QueryClient,
  changes: readonly AnalysisSeenChange[],
): TakeBack {
  const seen_at = new Date().toISOString()
  const changeOf = ({ wordId, rootId, nextSeen }: AnalysisSeenChange): MarkChange<AnalysisMark> => {
    const mark = { word_id: wordId, root_id: rootId, seen_at }
    return (old) => (nextSeen ? (old ?? mark) : null)
  }
  return changeMarks(
    client,
    analysisFamily,
    new Map(changes.map((change) => [analysisPairKey(change.wordId, change.rootId), changeOf(change)])),
  )
}
