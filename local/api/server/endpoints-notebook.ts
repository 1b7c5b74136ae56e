import { MORPHEME_KINDS } from '@/shared/contracts/content/morphemes'
import { id, time, z } from '@/shared/contracts/content/schema'
import { SIDES } from '@/shared/contracts/learning/enumerations'
import { studyTimeOf } from '../data/clock'
import type { Learner } from '../data/learner'
import { MARK_ENTRY_CONTEXTS } from '../data/study-log'
import { addEntry, masterEntry, removeEntries, removeEntry, restoreEntries } from '../notebook/changes'
import { describeEntry, filterCounts, listEntries, locateEntry, notebookStats } from '../notebook/entries'
import {
  analysisMarks,
  earlierMark,
  type MarkTarget,
  mnemonicMarks,
  revokeImpact,
  writeMarks,
} from '../notebook/marks'
import { readNote, writeNote } from '../notebook/notes'
import { type Endpoint, endpoint, learnerOf, type RawCall } from './endpoint'
import { flag, wholeNumber } from './query'

const text = z.string()
const wordIds = (most: number) => z.object({ word_ids: z.array(text).min(1).max(most) })
const noteText = text.max(1000)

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

function sentEventId({ body }: RawCall): string {
  return typeof body === 'object' && body !== null && 'event_id' in body ? String(body.event_id) : ''
}

/** A single mark set or taken away; a repeated write is answered before anything else of it is read. */
function markEndpoint(
  method: 'PUT' | 'DELETE',
  path: string,
  describe: (result: NonNullable<ReturnType<typeof earlierMark>>) => object,
): Endpoint {
  const usual = endpoint(method, path, { body: MarkWrite }, ({ learner, body, ids }) => {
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
  const answer = (call: RawCall) => {
    const earlier = earlierMark(learnerOf(call), sentEventId(call))
    if (!earlier) return usual.answer(call)
    call.noteReplay()
    return describe(earlier)
  }
  return { ...usual, answer }
}

function batchEndpoint(method: 'PUT' | 'DELETE'): Endpoint {
  return endpoint(
    method,
    '/word-analysis-seen/batch',
    { body: MarkBatch },
    ({ learner, body, noteReplay }) => {
      const { items, revoke_confirmation, ...context } = body
      const occurred_at = studyTimeOf(learner.clock, body.occurred_at)
      if (items.every((item) => earlierMark(learner, item.event_id))) noteReplay()
      const writes = items.map((item) => ({ ...context, ...item, occurred_at }))
      const results = writeMarks(learner, method === 'PUT', writes, revoke_confirmation)
      return { items: results.map(({ word_id, root_id, marked }) => ({ word_id, root_id, seen: marked })) }
    },
  )
}

const mnemonicResult = ({
  word_id,
  marked,
  marked_at,
}: {
  word_id: string
  marked: boolean
  marked_at: string | null
}) => ({
  word_id,
  marked,
  marked_at,
})
const analysisResult = ({ word_id, root_id, marked }: MarkTarget & { marked: boolean }) => ({
  word_id,
  root_id,
  seen: marked,
})

const filter = {
  q: text.optional(),
  filter_book_id: text.optional(),
  filter_target_type: z.enum(['word', ...MORPHEME_KINDS]).optional(),
  filter_is_mastered: flag.optional(),
  filter_reviewed: flag.optional(),
  filter_unknown_count: wholeNumber(0).optional(),
}
const sort = {
  sort_by: z.enum(['created_at', 'unknown_count', 'spelling']).default('created_at'),
  sort_order: z.enum(['ASC', 'DESC']).default('DESC'),
}
const targetTypeId = z.union([z.literal(1), z.literal(2), z.literal(3), z.literal(4), z.literal(5)])
const Batch = z.object({ vocabulary_ids: z.array(text).min(1).max(100) })

const analysisTargets = (root_id: string, ids: readonly string[]): readonly MarkTarget[] =>
  ids.map((word_id) => ({ word_id, root_id }))

function sessionMarks(learner: Learner, ids: readonly string[]) {
  return {
    word_analysis_seen: { items: analysisMarks(learner, ids) },
    mnemonic_marks: { items: mnemonicMarks(learner, ids) },
  }
}

export const notebookEndpoints: readonly Endpoint[] = [
  endpoint('GET', '/notes/{word_id}', {}, ({ learner, ids: [wordId = ''] }) =>
    readNote(learner, 'word', wordId),
  ),
  endpoint('GET', '/root-notes/{root_id}', {}, ({ learner, ids: [rootId = ''] }) =>
    readNote(learner, 'root', rootId),
  ),
  endpoint(
    'POST',
    '/notes',
    { body: z.object({ word_id: text, note_content: noteText }) },
    ({ learner, body }) => writeNote(learner, 'word', body.word_id, body.note_content),
  ),
  endpoint(
    'POST',
    '/root-notes',
    { body: z.object({ root_id: text, note_content: noteText }) },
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

  endpoint(
    'GET',
    '/vocabulary',
    {
      query: z.object({
        ...filter,
        ...sort,
        cursor: text.optional(),
        limit: wholeNumber(1, 100).default(50),
      }),
    },
    ({ learner, query }) => listEntries(learner, query, query, query),
  ),
  endpoint('GET', '/vocabulary/stats', {}, ({ learner }) => notebookStats(learner)),
  endpoint('GET', '/vocabulary/filter-counts', { query: z.object(filter) }, ({ learner, query }) =>
    filterCounts(learner, query),
  ),
  endpoint(
    'GET',
    '/vocabulary/locate',
    { query: z.object({ ...filter, ...sort, content_id: text, target_type_id: wholeNumber(1, 5) }) },
    ({ learner, query }) => locateEntry(learner, query, query, query),
  ),
  endpoint(
    'POST',
    '/vocabulary',
    {
      body: z.object({
        target_type_id: targetTypeId,
        content_id: text,
        source_book_id: text.optional(),
        source_day_number: z.int().min(1).optional(),
        source_side: z.enum(SIDES).optional(),
      }),
    },
    ({ learner, body }) =>
      describeEntry(learner, addEntry(learner, body.target_type_id, body.content_id, body)),
  ),
  endpoint('DELETE', '/vocabulary/{id}', {}, ({ learner, ids: [entryId = ''] }) => {
    removeEntry(learner, entryId)
    return {}
  }),
  endpoint('POST', '/vocabulary/batch/remove', { body: Batch }, ({ learner, body, failItems }) =>
    removeEntries(learner, body.vocabulary_ids, failItems),
  ),
  endpoint('POST', '/vocabulary/batch/restore', { body: Batch }, ({ learner, body, failItems }) =>
    restoreEntries(learner, body.vocabulary_ids, failItems),
  ),
  endpoint('PATCH', '/vocabulary/{id}/master', {}, ({ learner, ids: [entryId = ''] }) => {
    masterEntry(learner, entryId)
    return {}
  }),
]
