/*
 * Adds, removes, restores and masters the entries of a learner's notebook, all of them kept in
 * `account.vocabulary`. Removing only sets a flag and a time, so the entry stays in the array and
 * can be revived by a later add or restore. The batch calls first pick the ids they can change,
 * then apply the single change to each and report counts.
 */
import { randomUUID } from 'node:crypto'
import { MORPHEME_TYPE_NAMES } from '@/shared/contracts/content/morphemes'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { Account, NotebookEntry } from '../data/account'
import { MINUTE } from '../data/clock'
import type { Learner } from '../data/learner'
import { invalidField, Refusal } from '../data/refusal'
import { wordById } from '../words/presented'
import { rootById } from '../words/roots'

/** An entry that comes back this soon was only taken away by mistake: it keeps its place in the list. */
const UNDO_TIME = MINUTE

export interface EntrySource {
  readonly source_book_id?: string | undefined
  readonly source_day_number?: number | undefined
  readonly source_side?: Side | undefined
}

type TargetTypeId = NotebookEntry['target_type_id']

/**
 * Brings a removed entry back. Only an undo keeps `created_at`; otherwise the entry counts as
 * newly added. Back after half a minute it keeps its old place, after exactly one minute it no
 * longer does, since the comparison is strict.
 */
function revive(entry: NotebookEntry, source: EntrySource, now: number): void {
  const isUndo = entry.removed_at !== undefined && now - entry.removed_at < UNDO_TIME
  entry.is_removed = false
  delete entry.removed_at
  if (!isUndo) entry.created_at = now
  entry.updated_at = now
  // A source field that is not given leaves the stored one alone, so a restore, which passes an
  // empty source, keeps where the entry came from.
  if (source.source_book_id !== undefined) entry.source_book_id = source.source_book_id
  if (source.source_day_number !== undefined) entry.source_day_number = source.source_day_number
  if (source.source_side !== undefined) entry.source_side = source.source_side
}

/** There is one entry for each word and root; a removed one comes back as it was. */
export function addEntry(
  { account, clock }: Learner,
  target_type_id: TargetTypeId,
  content_id: string,
  source: EntrySource,
): NotebookEntry {
  if (target_type_id === 1) wordById(content_id)
  else if (rootById(content_id).root_type !== MORPHEME_TYPE_NAMES[target_type_id]) {
    throw invalidField('target_type_id', '类型和内容不一致', 'invalid_value')
  }
  const now = clock.studyNow()
  // The search includes removed entries, which is what prevents a second entry for the same
  // content. A live match is returned untouched, with its old source and times.
  const known = account.vocabulary.find(
    (entry) => entry.content_id === content_id && entry.target_type_id === target_type_id,
  )
  if (known) {
    if (known.is_removed) revive(known, source, now)
    return known
  }
  const entry: NotebookEntry = {
    id: randomUUID(),
    target_type_id,
    content_id,
    is_mastered: false,
    is_removed: false,
    source_book_id: source.source_book_id ?? null,
    source_day_number: source.source_day_number ?? null,
    ...(source.source_side !== undefined && { source_side: source.source_side }),
    created_at: now,
    updated_at: now,
  }
  account.vocabulary.push(entry)
  return entry
}

function entryById(account: Account, id: string): NotebookEntry {
  const entry = account.vocabulary.find((known) => known.id === id)
  if (!entry) throw new Refusal('NOT_FOUND')
  return entry
}

export function removeEntry({ account, clock }: Learner, id: string): void {
  const entry = entryById(account, id)
  // Removing twice must not move `removed_at` forward, as that would lengthen the time for an
  // undo.
  if (entry.is_removed) return
  entry.is_removed = true
  entry.removed_at = clock.studyNow()
  entry.updated_at = clock.studyNow()
}

/** Changes as many entries as are known, after leaving out those that a test wants to see fail. */
function changeBatch(
  { account }: Learner,
  ids: readonly string[],
  failItems: number,
  change: (id: string) => void,
) {
  // The first `failItems` ids are cut off before unknown ones are dropped, and both count as
  // failures. With ids a, b, c, where c is unknown, and `failItems` 1, only b changes: one
  // success, two failures.
  const changed = ids.slice(failItems).filter((id) => account.vocabulary.some((entry) => entry.id === id))
  for (const id of changed) change(id)
  return { changed, success_count: changed.length, failure_count: ids.length - changed.length }
}

export function removeEntries(learner: Learner, ids: readonly string[], failItems: number) {
  const { changed, ...counts } = changeBatch(learner, ids, failItems, (id) => removeEntry(learner, id))
  return { ...counts, removed_ids: changed }
}

export function restoreEntries(learner: Learner, ids: readonly string[], failItems: number) {
  const restore = (id: string) => {
    const entry = entryById(learner.account, id)
    if (entry.is_removed) revive(entry, {}, learner.clock.studyNow())
  }
  const { changed, ...counts } = changeBatch(learner, ids, failItems, restore)
  return { ...counts, restored_ids: changed }
}

export function masterEntry({ account, clock }: Learner, id: string): void {
  const entry = entryById(account, id)
  // Only words, type 1, can be mastered; prefixes, suffixes, roots and bases are refused.
  if (entry.target_type_id !== 1) throw new Refusal('VOCABULARY_NON_WORD_MASTERY')
  entry.is_mastered = true
  entry.updated_at = clock.studyNow()
}
