/*
 * Serves the notes and marks a learner keeps on words and roots. Notes go directly to `readNote`
 * and `writeNote`, told apart by 'word' or 'root'. Mark writes are built by two makers, one for a
 * single mark and one for a batch, and in both PUT sets a mark while DELETE takes it away through
 * the same `writeMarks`. Small functions shape the results, and single marks use them for new and
 * repeated requests alike, so a retry is answered in the same form. Other routes read marks or
 * work out what revoking them would affect.
 */
import { z } from '@/shared/contracts/content/schema'
import { SESSION_MARKS_BATCH_SIZE } from '@/shared/contracts/learning/limits'
import {
  AnalysisMarkState,
  AnalysisMarkStates,
  AnalysisMarks,
  MARK_WRITE_MAX,
  MARKS_BATCH_SIZE,
  MarkBatch,
  MarkRevokeImpact,
  MarkWrite,
  MnemonicMarkState,
  MnemonicMarks,
  SessionMarks,
} from '@/shared/contracts/learning/marks'
import { NoteRecord, SavedNote } from '@/shared/contracts/notes/note'
import { studyTimeOf } from '../data/clock'
import type { Learner } from '../data/learner'
import type { Served } from '../data/served'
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
/**
 * The lower bound of 1 is fixed and the upper one is set by each route. Duplicate ids are not
 * removed, so the functions called may receive the same word twice.
 */
const wordIds = (most: number) => z.object({ word_ids: z.array(text).min(1).max(most) })
/**
 * One schema for word notes and root notes keeps their length limit the same.
 */
const noteText = textUpTo(1000)

/** A single mark set or taken away. */
function markEndpoint<State extends z.ZodType<unknown, object>>(
  method: 'PUT' | 'DELETE',
  path: string,
  answer: State,
  describe: (result: MarkResult) => Served<State> & object,
): Endpoint {
  // The method is used twice: to register the route and, as `method === 'PUT'`, to choose between
  // setting and taking away.
  const usual = endpoint(
    method,
    path,
    { body: MarkWrite, openedFrom: 'query', answer },
    ({ learner, body, ids }) => {
      // Mnemonic paths hold one id, so `root_id` stays undefined for them; analysis paths hold a
      // word and a root. `writeMarks` gets no other argument from here that names the kind of
      // mark.
      const [word_id = '', root_id] = ids
      // The client's time is put through the learner's clock first. The converted value is written
      // after `...body`, as are the ids from the path, so they win over fields of the same name in
      // the body.
      const occurred_at = studyTimeOf(learner.clock, body.occurred_at)
      const [result] = writeMarks(
        learner,
        method === 'PUT',
        [{ ...body, occurred_at, word_id, root_id }],
        body.revoke_confirmation,
      )
      // One write was passed in, so one result must come back. Its absence is a broken promise
      // inside the program and not something the client did, hence a plain Error and not a
      // refusal.
      if (!result) throw new Error('A mark was written without a result')
      return describe(result)
    },
  )
  // Gives the wrapper a way to look up an event id. An earlier mark goes through the same
  // `describe` as a new one; if there is none, undefined is returned and there is no earlier
  // answer to give.
  return answeredOnce(usual, (learner, eventId) => {
    const earlier = earlierMark(learner, eventId)
    return earlier && describe(earlier)
  })
}

function batchEndpoint(method: 'PUT' | 'DELETE'): Endpoint {
  return endpoint(
    method,
    '/word-analysis-seen/batch',
    { body: MarkBatch, openedFrom: 'query', answer: AnalysisMarkStates },
    ({ learner, body, noteReplay }) => {
      // `context` is what is left of the body once the items and the confirmation are out, and it
      // applies to each item.
      const { items, revoke_confirmation, ...context } = body
      const occurred_at = studyTimeOf(learner.clock, body.occurred_at)
      // Has to run before `writeMarks`, after which new events could look like earlier ones. Only
      // a batch made up wholly of earlier events is a replay, and even then it is written again
      // below, as this route is not wrapped in `answeredOnce`.
      if (items.every((item) => earlierMark(learner, item.event_id))) noteReplay()
      // The order of the spreads matters: an item's own fields override the shared ones, and the
      // converted time overrides the raw `occurred_at` that is still in `context`.
      const writes = items.map((item) => ({ ...context, ...item, occurred_at }))
      const results = writeMarks(learner, method === 'PUT', writes, revoke_confirmation)
      return { items: results.map(analysisResult) }
    },
  )
}

const mnemonicResult = ({ word_id, marked, marked_at }: MarkResult) => ({ word_id, marked, marked_at })
/**
 * Renames `marked` to `seen` and leaves `marked_at` out, unlike the mnemonic form. `root_id` may
 * be undefined in a result, so it gets a default to keep the field a string.
 */
const analysisResult = ({ word_id, root_id = '', marked }: MarkResult) => ({ word_id, root_id, seen: marked })

/**
 * Pairs one root with each word: root r with words a and b gives two targets. Mnemonic targets are
 * built without a root.
 */
const analysisTargets = (root_id: string, ids: readonly string[]): readonly MarkTarget[] =>
  ids.map((word_id) => ({ word_id, root_id }))

/**
 * Looks up both kinds of mark for the same ids, so a session can load them in one request.
 */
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

  endpoint(
    'POST',
    '/vocabulary/mnemonic-marks/batch',
    { body: wordIds(MARKS_BATCH_SIZE), answer: MnemonicMarks },
    ({ learner, body }) => ({
      items: mnemonicMarks(learner, body.word_ids),
    }),
  ),
  markEndpoint('PUT', '/vocabulary/mnemonic-marks/{word_id}', MnemonicMarkState, mnemonicResult),
  markEndpoint('DELETE', '/vocabulary/mnemonic-marks/{word_id}', MnemonicMarkState, mnemonicResult),
  endpoint(
    'GET',
    '/vocabulary/mnemonic-marks/{word_id}/revoke-impact',
    { answer: MarkRevokeImpact },
    ({ learner, ids: [word_id = ''] }) => revokeImpact(learner, [{ word_id }]),
  ),
  endpoint(
    'POST',
    '/word-analysis-seen/batch',
    { body: wordIds(MARKS_BATCH_SIZE), answer: AnalysisMarks },
    ({ learner, body }) => ({
      items: analysisMarks(learner, body.word_ids),
    }),
  ),
  markEndpoint('PUT', '/word-analysis-seen/{word_id}/{root_id}', AnalysisMarkState, analysisResult),
  markEndpoint('DELETE', '/word-analysis-seen/{word_id}/{root_id}', AnalysisMarkState, analysisResult),
  batchEndpoint('PUT'),
  batchEndpoint('DELETE'),
  endpoint(
    'GET',
    '/word-analysis-seen/{word_id}/{root_id}/revoke-impact',
    { answer: MarkRevokeImpact },
    ({ learner, ids: [wordId = '', rootId = ''] }) =>
      revokeImpact(learner, analysisTargets(rootId, [wordId])),
  ),
  endpoint(
    'POST',
    '/word-analysis-seen/batch/revoke-impact',
    { body: wordIds(MARK_WRITE_MAX).extend({ root_id: text }), answer: MarkRevokeImpact },
    ({ learner, body }) => revokeImpact(learner, analysisTargets(body.root_id, body.word_ids)),
  ),
  endpoint(
    'POST',
    '/session-marks/batch',
    { body: wordIds(SESSION_MARKS_BATCH_SIZE), answer: SessionMarks },
    ({ learner, body }) => sessionMarks(learner, body.word_ids),
  ),
]
