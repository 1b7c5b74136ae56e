/*
 * Checks the pure functions of `source-decision` against tables of facts, without React or a
 * server. The first table runs `decideSource` and `rosterRecordId` on the same facts, the second
 * feeds an opening to `wordsAfterOpening`, and the last asks `isWalkedThrough` about positions in
 * a ready roster. The fixtures build on one another: `facts` is a session that may resume but
 * whose peek found nothing, and the variants spread it and change a field or two.
 */
import { expect, test } from 'vitest'
import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import { sampleId, samplePracticeWord, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import {
  decideSource,
  isWalkedThrough,
  type RecordRoster,
  rosterRecordId,
  type SourceFacts,
  wordsAfterOpening,
} from './source-decision'

const record = sampleSessionRecord([sampleId(1)])
/**
 * Differs from `record` in its id alone, so the row that uses it turns on the comparison of ids in
 * `wordsAfterOpening`.
 */
const other = { ...record, id: sampleId(801) }
const decision = {
  target_id: record.id,
  command_id: sampleId(1),
  skip_word_ids: [],
  restore_word_ids: [sampleId(2)],
}

const facts: SourceFacts = {
  writesRecord: true,
  mayResume: true,
  startsAtWord: false,
  decision: null,
  peek: { status: 'answered', recordId: null },
  opened: null,
}
const peeked: SourceFacts = { ...facts, peek: { status: 'answered', recordId: record.id } }
const unasked: SourceFacts = { ...facts, peek: { status: 'pending' } }
const missed: SourceFacts = { ...facts, peek: { status: 'failed' } }
/**
 * The peek still names the record here, yet `rosterRecordId` gives null: a chosen word, like a
 * decision, makes `asksForRecord` false, so the id has to come from the opening.
 */
const atWord = { ...peeked, startsAtWord: true }
const decided = { ...peeked, decision }
const adopted = { kind: 'roster', recordId: record.id, isAdopted: true } as const
/**
 * The flag matters once the roster is gone: `adopted` then leads to 'unavailable', while with
 * `confirmed` fresh words would take over.
 */
const confirmed = { ...adopted, isAdopted: false }
const fresh = { kind: 'fresh' } as const

const ready: RecordRoster = {
  status: 'ready',
  recordId: record.id,
  words: [samplePracticeWord(1)],
  position: 0,
  total: 1,
  openingSkipped: { counts: {}, loadPage: async () => ({ skipped: [] }) },
}
const failed = (isGone: boolean): RecordRoster => ({
  status: 'failed',
  recordId: record.id,
  isGone,
  error: new Error('lost'),
  retry: () => {},
})

test.each<[string, SourceFacts, RecordRoster['status'] | RecordRoster, string]>([
  ['a session that keeps no record', { ...unasked, writesRecord: false }, 'idle', 'fresh'],
  ['a restart, whatever the peek said', { ...peeked, mayResume: false }, 'idle', 'fresh'],
  ['as long as the server is asked', unasked, 'idle', 'deciding'],
  ['when nothing can be gone on with', facts, 'idle', 'fresh'],
  ['when nobody can say so', missed, 'idle', 'fresh'],
  ['while the words of a record come', peeked, 'loading', 'deciding'],
  ['with the words of a record', peeked, ready, 'roster'],
  ['a record that is gone', peeked, failed(true), 'fresh'],
  ['a record that can’t be read', peeked, failed(false), 'unavailable'],
  ['an adopted record that is gone', { ...atWord, opened: adopted }, failed(true), 'unavailable'],
  ['a chosen word, before the opening', atWord, 'idle', 'deciding'],
  ['a decision, before the opening', decided, 'idle', 'deciding'],
  ['a chosen word whose record was refused', { ...atWord, opened: fresh }, 'idle', 'fresh'],
  ['once fresh words are settled', { ...unasked, opened: fresh }, 'idle', 'fresh'],
])('%s: %s', (_name, given, roster, kind) => {
  // A bare 'idle' becomes null, which says two things below: the roster is idle, and no record id
  // is expected. A row with 'loading' or a roster object expects `record.id` instead. The bare
  // strings 'ready' and 'failed' would type-check but count as idle, so give those as objects.
  const read = typeof roster === 'object' ? roster : roster === 'loading' ? { status: roster } : null
  expect(decideSource(given, read ?? { status: 'idle' }).kind).toBe(kind)
  expect(rosterRecordId(given)).toBe(read ? record.id : null)
})

const resumed: SessionRecordOpening = { kind: 'resumed', record }

// The last column is compared whole, `isAdopted` included. For example, `missed` with a resumed
// record gives `adopted`, because the peek had not answered; with `mayResume` false the same
// opening gives `fresh`, because `rosterRecordId` is null and matches no record.
test.each<[string, SourceFacts, SessionRecordOpening, SourceFacts['opened']]>([
  ['the peeked record', peeked, resumed, confirmed],
  ['another record', peeked, { ...resumed, record: other }, fresh],
  ['a new record', peeked, { kind: 'opened', record }, fresh],
  ['a record nobody peeked at', facts, resumed, fresh],
  ['a record that a failed peek missed', missed, resumed, adopted],
  ['a record that opens before the peek has answered', unasked, resumed, adopted],
  ['a new record after a failed peek', missed, { kind: 'opened', record }, fresh],
  ['a restarted session', { ...missed, mayResume: false }, resumed, fresh],
  ['a chosen word', atWord, { kind: 'opened', record }, adopted],
  ['an applied decision', decided, { ...resumed, resume_drift_applied: decision }, adopted],
  ['a decision that was not applied', decided, resumed, fresh],
  [
    'a decision that left nothing to do',
    decided,
    { kind: 'resumed', record: { ...record, status: 'ended' }, resume_drift_applied: decision },
    fresh,
  ],
  ['the same record, opened again', { ...peeked, opened: confirmed }, resumed, confirmed],
  ['a record after fresh words', { ...atWord, opened: fresh }, resumed, fresh],
])('%s settles the words', (_name, given, opening, words) => {
  expect(wordsAfterOpening(given, opening)).toEqual(words)
})

test.each([
  ['to come', 3, [2, 4], false],
  ['passed', 5, [2, 4], true],
  ['none', 5, [], false],
])('a record with its words %s', (_name, position, places, isThrough) => {
  // Positions count places in the record, not indexes into `words`: position 3 is beyond the
  // length of 2, but the word at place 4 is still to come.
  const words = places.map((roster_index) => samplePracticeWord(1, { roster_index }))
  expect(isWalkedThrough({ ...ready, words, position })).toBe(isThrough)
})
