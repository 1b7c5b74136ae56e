/*
 * Reads marks from the server and joins the partial answers into one. The ids are cleaned, cut
 * into slices of limited length and posted side by side, after which the items are put together in
 * the order of the slices. The helpers for ids also serve to make cache keys.
 */
import { SESSION_MARKS_BATCH_SIZE } from '@/shared/contracts/learning/limits'
import {
  AnalysisMarks,
  MARKS_BATCH_SIZE,
  MnemonicMarks,
  SessionMarks,
} from '@/shared/contracts/learning/marks'
import { apiData } from '@/ui/core/api/api-data'
import { slicesOf } from '@/ui/core/api/slices'

const USER = '/api/v1/user'

/** Each id once, without empty ones. */
export const uniqueMarkIds = (wordIds: readonly string[]): readonly string[] => [
  ...new Set(wordIds.filter((wordId) => wordId !== '')),
]

/** The same words in another order share what the cache holds of them. */
export const markIdsKey = (wordIds: readonly string[]): string => uniqueMarkIds(wordIds).toSorted().join(',')

/** Reads the marks of all words at once, so many words in a request. */
function readInSlices<Answer>(
  wordIds: readonly string[],
  most: number,
  read: (body: { readonly method: 'POST'; readonly body: string }) => Promise<Answer>,
): Promise<readonly Answer[]> {
  // Doubles must go before the cut, or a word could stand in two slices and its mark come back
  // twice.
  const slices = slicesOf(uniqueMarkIds(wordIds), most)
  // One failed request fails the whole read, so a partial list can't pass for a full one. With at
  // most 2 words in a request, w1, w2 and w3 go out as two, and the answers keep that order
  // whichever comes first.
  return Promise.all(slices.map((word_ids) => read({ method: 'POST', body: JSON.stringify({ word_ids }) })))
}

/**
 * No answers give an empty list of items, not undefined.
 */
const joined = <Item>(answers: readonly { readonly items: readonly Item[] }[]) => ({
  items: answers.flatMap((answer) => answer.items),
})

export async function fetchMnemonicMarks(wordIds: readonly string[]): Promise<MnemonicMarks> {
  const endpoint = `${USER}/vocabulary/mnemonic-marks/batch`
  return joined(
    await readInSlices(wordIds, MARKS_BATCH_SIZE, (options) =>
      apiData(MnemonicMarks, '查询巧记标记', endpoint, options),
    ),
  )
}

export async function fetchAnalysisSeenMarks(wordIds: readonly string[]): Promise<AnalysisMarks> {
  const endpoint = `${USER}/word-analysis-seen/batch`
  return joined(
    await readInSlices(wordIds, MARKS_BATCH_SIZE, (options) =>
      apiData(AnalysisMarks, '查询已学分析标记', endpoint, options),
    ),
  )
}

/** Both kinds of mark of a session's words. */
export async function fetchSessionMarksBatch(wordIds: readonly string[]): Promise<SessionMarks> {
  // Sessions have a limit of their own for the words in a request.
  const answers = await readInSlices(wordIds, SESSION_MARKS_BATCH_SIZE, (options) =>
    apiData(SessionMarks, '查询会话标记', `${USER}/session-marks/batch`, options),
  )
  // Each answer holds both kinds of mark, so one kind is picked out of all the slices before its
  // items are joined.
  return {
    word_analysis_seen: joined(answers.map((answer) => answer.word_analysis_seen)),
    mnemonic_marks: joined(answers.map((answer) => answer.mnemonic_marks)),
  }
}
