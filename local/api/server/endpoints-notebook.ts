/*
 * Serves the learner's notebook of saved words and roots: listing, counting, finding, adding,
 * removing, restoring and mastering entries. The reading routes share one set of filter fields,
 * and listing and locating also share the sort fields, so an entry can be located under the same
 * conditions as the list on screen. Changes go to `../notebook/changes`, and an added entry is
 * then described for the reply.
 */
import { MORPHEME_KINDS } from '@/shared/contracts/content/morphemes'
import { z } from '@/shared/contracts/content/schema'
import { SIDES } from '@/shared/contracts/learning/enumerations'
import { AddedEntry, BatchRemoval, BatchRestoration, EntryChanged } from '@/shared/contracts/notebook/changes'
import { ListedEntries } from '@/shared/contracts/notebook/entries'
import {
  VocabularyFilterCounts,
  VocabularyLocateResult,
  VocabularyStats,
} from '@/shared/contracts/notebook/figures'
import { addEntry, masterEntry, removeEntries, removeEntry, restoreEntries } from '../notebook/changes'
import { describeEntry } from '../notebook/entries'
import { filterCounts, listEntries, locateEntry, notebookStats } from '../notebook/entry-list'
import { type Endpoint, endpoint } from './endpoint'
import { flag, wholeNumber } from './query'

const text = z.string()

/**
 * Plain fields, not a schema, so that three queries can spread them. The flags have no default,
 * which keeps a filter that was left out apart from one set to false.
 */
const filter = {
  q: text.optional(),
  filter_book_id: text.optional(),
  filter_target_type: z.enum(['word', ...MORPHEME_KINDS]).optional(),
  filter_is_mastered: flag.optional(),
  filter_reviewed: flag.optional(),
  filter_unknown_count: wholeNumber(0).optional(),
}
/**
 * Without a choice the newest entries come first.
 */
const sort = {
  sort_by: z.enum(['created_at', 'unknown_count', 'spelling']).default('created_at'),
  sort_order: z.enum(['ASC', 'DESC']).default('DESC'),
}
/**
 * Used for a JSON body, where the value is already a number; the literals also give `addEntry` the
 * exact type 1 to 5. The locate route reads the same range from query text with `wholeNumber(1,
 * 5)`, so a change to one must be made in the other.
 */
const targetTypeId = z.union([z.literal(1), z.literal(2), z.literal(3), z.literal(4), z.literal(5)])
const Batch = z.object({ vocabulary_ids: z.array(text).min(1).max(100) })

/**
 * List and locate pass the one parsed query three times because their functions take the filter,
 * the order and the page or target as separate arguments. Adding passes the body again for its
 * optional source fields.
 */
export const notebookEndpoints: readonly Endpoint[] = [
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
      answer: ListedEntries,
    },
    ({ learner, query }) => listEntries(learner, query, query, query),
  ),
  endpoint('GET', '/vocabulary/stats', { answer: VocabularyStats }, ({ learner }) => notebookStats(learner)),
  endpoint(
    'GET',
    '/vocabulary/filter-counts',
    { query: z.object(filter), answer: VocabularyFilterCounts },
    ({ learner, query }) => filterCounts(learner, query),
  ),
  endpoint(
    'GET',
    '/vocabulary/locate',
    {
      query: z.object({ ...filter, ...sort, content_id: text, target_type_id: wholeNumber(1, 5) }),
      answer: VocabularyLocateResult,
    },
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
      openedFrom: 'body',
      answer: AddedEntry,
    },
    ({ learner, body }) =>
      describeEntry(learner, addEntry(learner, body.target_type_id, body.content_id, body)),
  ),
  endpoint('DELETE', '/vocabulary/{id}', { answer: EntryChanged }, ({ learner, ids: [entryId = ''] }) => {
    // The answer is empty whatever this returns, so a failed removal must throw to be noticed.
    removeEntry(learner, entryId)
    return {}
  }),
  endpoint(
    'POST',
    '/vocabulary/batch/remove',
    { body: Batch, answer: BatchRemoval },
    ({ learner, body, failItems }) => removeEntries(learner, body.vocabulary_ids, failItems),
  ),
  endpoint(
    'POST',
    '/vocabulary/batch/restore',
    { body: Batch, answer: BatchRestoration },
    ({ learner, body, failItems }) => restoreEntries(learner, body.vocabulary_ids, failItems),
  ),
  endpoint(
    'PATCH',
    '/vocabulary/{id}/master',
    { answer: EntryChanged },
    ({ learner, ids: [entryId = ''] }) => {
      // No body is read: the entry id is all this route takes, and there is no value to send for
      // undoing it.
      masterEntry(learner, entryId)
      return {}
    },
  ),
]
