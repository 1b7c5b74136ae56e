import { id, time, z } from '@/shared/contracts/content/schema'
import { NoteRecord, SavedNote } from '@/shared/contracts/notes/note'
import { studyTimeOf } from '../data/clock'
import type { Learner } from '../data/learner'
import { MARK_ENTRY_CONTEXTS } from '../data/study-log'
import {
  analysisMarks,
  earlierMark,
  type MarkResult,
  type MarkTarget,
  mnemonicMarks,
  revokeImpact,
  writeMarks,
} from '../notebook/marks'
import { readNote, writeNote } from '../notebook/notes'
import { answeredOnce, type Endpoint, endpoint } from './endpoint'
import { textUpTo } from './query'

const text = z.string()
const wordIds = (most: number) => z.object({ word_ids: z.array(text).min(1).max(most) })
const noteText = textUpTo(1000)

const markContext = {
  entry_context: z.enum(MARK_ENTRY_CONTEXTS),
  session_record_id: text.optional(),
  day_attempt_id: text.optional(),
  occurred_at: time,
  revoke_confirmation: text.optional(),
}
const MarkWrite = z.object({ ...markContext, event_id: id })
const MarkBatch = z.object({
  ...markContext,
  root_id: text,
  items: z
    .array(z.object({ word_id: text, event_id: id }))
    .min(1)
    .max(200),
})

/** A single mark set or taken away. */
function markEndpoint(
  method: 'PUT' | 'DELETE',
  path: string,
  describe: (result: MarkResult) => object,
): Endpoint {
  const usual = endpoint(method, path, { body: MarkWrite, openedFrom: 'query' }, ({ learner, body, ids }) => {
    const [word_id = '', root_id] = ids
    const occurred_at = studyTimeOf(learner.clock, body.occurred_at)
    const [result] = writeMarks(
      learner,
      method === 'PUT',
      [{ ...body, occurred_at, word_id, root_id }],
      body.revoke_confirmation,
    )
    return result ? describe(result) : {}
  })
  return answeredOnce(usual, (learner, eventId) => {
    const earlier = earlierMark(learner, eventId)
    return earlier && describe(earlier)
  })
}

function batchEndpoint(method: 'PUT' | 'DELETE'): Endpoint {
  return endpoint(
    method,
    '/word-analysis-seen/batch',
    { body: MarkBatch, openedFrom: 'query' },
    ({ learner, body, noteReplay }) => {
      const { items, revoke_confirmation, ...context } = body
      const occurred_at = studyTimeOf(learner.clock, body.occurred_at)
      if (items.every((item) => earlierMark(learner, item.event_id))) noteReplay()
      const writes = items.map((item) => ({ ...context, ...item, occurred_at }))
      const results = writeMarks(learner, method === 'PUT', writes, revoke_confirmation)
      return { items: results.map(analysisResult) }
    },
  )
}

const mnemonicResult = ({ word_id, marked, marked_at }: MarkResult) => ({ word_id, marked, marked_at })
const analysisResult = ({ word_id, root_id, marked }: MarkResult) => ({ word_id, root_id, seen: marked })

const analysisTargets = (root_id: string, ids: readonly string[]): readonly MarkTarget[] =>
  ids.map((word_id) => ({ word_id, root_id }))

function sessionMarks(learner: Learner, ids: readonly string[]) {
  return {
    word_analysis_seen: { items: analysisMarks(learner, ids) },
    mnemonic_marks: { items: mnemonicMarks(learner, ids) },
  }
}

/** What the learner writes on words and roots: notes and marks. */
export const markEndpoints: readonly Endpoint[] = [
  endpoint('GET', '/notes/{word_id}', { answer: NoteRecord }, ({ learner, ids: [wordId = ''] }) =>
    readNote(learner, 'word', wordId),
  ),
  endpoint('GET', '/root-notes/{root_id}', { answer: NoteRecord }, ({ learner, ids: [rootId = ''] }) =>
    readNote(learner, 'root', rootId),
  ),
  endpoint(
    'POST',
    '/notes',
    { body: z.object({ word_id: text, note_content: noteText }), openedFrom: 'body', answer: SavedNote },
    ({ learner, body }) => writeNote(learner, 'word', body.word_id, body.note_content),
  ),
  endpoint(
    'POST',
    '/root-notes',
    { body: z.object({ root_id: text, note_content: noteText }), answer: SavedNote },
    ({ learner, body }) => writeNote(learner, 'root', body.root_id, body.note_content),
  ),

  endpoint('POST', '/vocabulary/mnemonic-marks/batch', { body: wordIds(50) }, ({ learner, body }) => ({
    items: mnemonicMarks(learner, body.word_ids),
  })),
  markEndpoint('PUT', '/vocabulary/mnemonic-marks/{word_id}', mnemonicResult),
  markEndpoint('DELETE', '/vocabulary/mnemonic-marks/{word_id}', mnemonicResult),
  endpoint(
    'GET',
    '/vocabulary/mnemonic-marks/{word_id}/revoke-impact',
    {},
    ({ learner, ids: [word_id = ''] }) => revokeImpact(learner, [{ word_id }]),
  ),
  endpoint('POST', '/word-analysis-seen/batch', { body: wordIds(50) }, ({ learner, body }) => ({
    items: analysisMarks(learner, body.word_ids),
  })),
  markEndpoint('PUT', '/word-analysis-seen/{word_id}/{root_id}', analysisResult),
  markEndpoint('DELETE', '/word-analysis-seen/{word_id}/{root_id}', analysisResult),
  batchEndpoint('PUT'),
  batchEndpoint('DELETE'),
  endpoint(
    'GET',
    '/word-analysis-seen/{word_id}/{root_id}/revoke-impact',
    {},
    ({ learner, ids: [wordId = '', rootId = ''] }) =>
      revokeImpact(learner, analysisTargets(rootId, [wordId])),
  ),
  endpoint(
    'POST',
    '/word-analysis-seen/batch/revoke-impact',
    { body: wordIds(200).extend({ root_id: text }) },
    ({ learner, body }) => revokeImpact(learner, analysisTargets(body.root_id, body.word_ids)),
  ),
  endpoint('POST', '/session-marks/batch', { body: wordIds(1000) }, ({ learner, body }) =>
    sessionMarks(learner, body.word_ids),
  ),
]
