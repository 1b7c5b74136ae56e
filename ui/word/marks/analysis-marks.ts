/*
 * Sets or takes away the analysis marks of one word or of a batch under a root. Setting sends at
 * once, while taking away goes through the revoke confirmation first; both end in the same write.
 * That write is handed to writeMarks as a set of steps: show the change in the cache, send it,
 * take in the answer, tell of a failure. The caller gets an outcome instead of an error.
 */
import { toast } from 'sonner'
import type { AnalysisMarkState } from '@/shared/contracts/learning/marks'
import { applyAnalysisSeenChanges } from './mark-caches'
import { buildAnalysisBatchMarkEvent, buildMarkEvent, type MarkConfirmation } from './mark-events'
import { type AnalysisBatchMarkRequest, type AnalysisMarkRequest, isAnalysisBatchMark } from './mark-request'
import {
  markAnalysisSeen,
  markAnalysisSeenBatch,
  unmarkAnalysisSeen,
  unmarkAnalysisSeenBatch,
} from './mark-writes'
import { runWithRevokeConfirmation } from './revoke-decision'
import { type MarkScene, writeMarks } from './write-marks'

type AnalysisRequest = AnalysisMarkRequest | AnalysisBatchMarkRequest

/** "failed" has been told already. */
export type MarkOutcome = 'applied' | 'cancelled' | 'failed'

/** What is being sent for a root; the key of one write names its words after this. */
export const analysisWritesKey = (rootId: string | null | undefined) => ['analysis-mark', rootId]

async function sendRequest(
  { context, source }: MarkScene,
  request: AnalysisRequest,
  nextSeen: boolean,
  confirmation: MarkConfirmation,
): Promise<readonly AnalysisMarkState[]> {
  const { rootId } = request
  if (isAnalysisBatchMark(request)) {
    const event = buildAnalysisBatchMarkEvent(context, rootId, request.wordIds, confirmation)
    // The source goes along only when marks are set; taking them away sends the event alone.
    const answer = await (nextSeen ? markAnalysisSeenBatch(event, source) : unmarkAnalysisSeenBatch(event))
    return answer.items
  }
  const { wordId } = request
  const event = buildMarkEvent(context, confirmation)
  // The single state is wrapped in a list, so that accept can treat both kinds of request alike.
  return [
    await (nextSeen
      ? markAnalysisSeen(wordId, rootId, event, source)
      : unmarkAnalysisSeen(wordId, rootId, event)),
  ]
}

function send(
  scene: MarkScene,
  request: AnalysisRequest,
  nextSeen: boolean,
  confirmation: MarkConfirmation = null,
) {
  const { client } = scene
  const { rootId } = request
  const wordIds = isAnalysisBatchMark(request) ? request.wordIds : [request.wordId]
  // The key starts with that of the root and ends with the list of words: w1 and w2 under r1 give
  // ['analysis-mark', 'r1', ['w1', 'w2']].
  return writeMarks(scene, {
    key: [...analysisWritesKey(rootId), wordIds],
    // The arrow hands on the function that takes the change back. A block body without a return
    // would lose it.
    show: () =>
      applyAnalysisSeenChanges(
        client,
        wordIds.map((wordId) => ({ wordId, rootId, nextSeen })),
      ),
    send: () => sendRequest(scene, request, nextSeen, confirmation),
    // Follows what the server says of each word, not nextSeen, so a word whose state came out
    // otherwise is put right in the cache.
    accept: (states) =>
      applyAnalysisSeenChanges(
        client,
        states.map(({ word_id, root_id, seen }) => ({ wordId: word_id, rootId: root_id, nextSeen: seen })),
      ),
    tellFailed: () =>
      toast.error('分析标记保存失败', { description: '已恢复为之前的状态，稍后重试。', duration: 5000 }),
  })
}

/** Sets the marks at once; takes them away when the learner agrees to what that costs. */
export async function changeAnalysisMarks(
  scene: MarkScene,
  request: AnalysisRequest,
  nextSeen: boolean,
): Promise<MarkOutcome> {
  const sendConfirmed = (confirmation: MarkConfirmation) => send(scene, request, nextSeen, confirmation)
  try {
    // Having no states means that the revoke was called off. An empty list still counts as
    // applied, because it is truthy.
    const states = nextSeen
      ? await sendConfirmed(null)
      : await runWithRevokeConfirmation(scene.beforeRevoke, request, sendConfirmed)
    return states ? 'applied' : 'cancelled'
  } catch {
    // The error ends here, so callers must look at the outcome; a catch around this call would see
    // nothing of it.
    return 'failed'
  }
}
