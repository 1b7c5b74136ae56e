/*
 * Builds the HTTP calls that set and remove marks, and those that ask what a removal would cost.
 * Each hands `apiData` a response schema, a label and a path, with a method and a JSON body where
 * the call needs them. Nothing here touches the query cache or sends a request twice; showing a
 * change early, taking it back and asking again belong to the callers.
 */
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { z } from '@/shared/contracts/content/schema'
import {
  AnalysisMarkState,
  AnalysisMarkStates,
  type MarkBatch,
  MarkRevokeImpact,
  type MarkWrite,
  MnemonicMarkState,
} from '@/shared/contracts/learning/marks'
import { apiData } from '@/ui/core/api/api-data'
import { contentSourceQuery } from '@/ui/word/content/content-source'
import { isAnalysisBatchMark, type MarkRequest } from './mark-request'

/** Where the learner met the word that gets the mark. */
type Source = MarkupSource | null | undefined

const USER = '/api/v1/user'
const ANALYSIS = `${USER}/word-analysis-seen`

/**
 * Ids are encoded, so that `a/b` becomes `a%2Fb` and stays one path segment.
 */
const mnemonicPath = (wordId: string) => `${USER}/vocabulary/mnemonic-marks/${encodeURIComponent(wordId)}`
const analysisPath = (wordId: string, rootId: string) =>
  `${ANALYSIS}/${encodeURIComponent(wordId)}/${encodeURIComponent(rootId)}`

/**
 * An empty query leaves the path bare, without a trailing question mark.
 */
function fromSource(path: string, source: Source): string {
  const query = contentSourceQuery(source).toString()
  return query === '' ? path : `${path}?${query}`
}

const put = (event: MarkWrite | MarkBatch) => ({ method: 'PUT', body: JSON.stringify(event) })
/**
 * The DELETE carries a body too, because the event holds the confirmation of what the removal
 * costs.
 */
const remove = (event: MarkWrite | MarkBatch) => ({ method: 'DELETE', body: JSON.stringify(event) })

export const markMnemonic = (wordId: string, event: MarkWrite, source: Source) =>
  apiData(MnemonicMarkState, '添加巧记标记', fromSource(mnemonicPath(wordId), source), put(event))

/**
 * Takes no source: only setting a mark tells where the word was met.
 */
export const unmarkMnemonic = (wordId: string, event: MarkWrite) =>
  apiData(MnemonicMarkState, '撤销巧记标记', mnemonicPath(wordId), remove(event))

export const markAnalysisSeen = (wordId: string, rootId: string, event: MarkWrite, source: Source) =>
  apiData(AnalysisMarkState, '标记已学分析', fromSource(analysisPath(wordId, rootId), source), put(event))

export const unmarkAnalysisSeen = (wordId: string, rootId: string, event: MarkWrite) =>
  apiData(AnalysisMarkState, '取消已学分析', analysisPath(wordId, rootId), remove(event))

/** Some servers answer with the bare list. */
const AnyAnalysisMarkStates = z.union([
  AnalysisMarkStates,
  z.array(AnalysisMarkState).transform((items) => ({ items })),
])

/**
 * Callers get an object with `items`, whichever of the two answer shapes arrives.
 */
export const markAnalysisSeenBatch = (event: MarkBatch, source: Source) =>
  apiData(AnyAnalysisMarkStates, '批量标记已学分析', fromSource(`${ANALYSIS}/batch`, source), put(event))

export const unmarkAnalysisSeenBatch = (event: MarkBatch) =>
  apiData(AnyAnalysisMarkStates, '批量取消已学分析', `${ANALYSIS}/batch`, remove(event))

export const fetchMnemonicRevokeImpact = (wordId: string) =>
  apiData(MarkRevokeImpact, '预判撤掉巧记标记', `${mnemonicPath(wordId)}/revoke-impact`)

export const fetchAnalysisRevokeImpact = (wordId: string, rootId: string) =>
  apiData(MarkRevokeImpact, '预判撤掉分析标记', `${analysisPath(wordId, rootId)}/revoke-impact`)

/**
 * A POST although it only asks, since the word ids travel in the body.
 */
export const fetchAnalysisBatchRevokeImpact = (rootId: string, wordIds: readonly string[]) =>
  apiData(MarkRevokeImpact, '预判批量撤掉分析标记', `${ANALYSIS}/batch/revoke-impact`, {
    method: 'POST',
    body: JSON.stringify({ root_id: rootId, word_ids: wordIds }),
  })

/** What the learner would lose if these marks went away. */
export function fetchMarkRevokeImpact(request: MarkRequest): Promise<MarkRevokeImpact> {
  if (request.markKind === 'mnemonic') return fetchMnemonicRevokeImpact(request.wordId)
  // Single and batch requests share the kind `analysis`, so the presence of `wordIds` has to be
  // tested before `wordId` may be read.
  if (isAnalysisBatchMark(request)) return fetchAnalysisBatchRevokeImpact(request.rootId, request.wordIds)
  return fetchAnalysisRevokeImpact(request.wordId, request.rootId)
}
