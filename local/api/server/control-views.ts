/*
 * Builds two plain views for the control calls: the ids of the sample data by name, and what one
 * account holds. Both only read. The account view hands out stored objects rather than copies, so
 * a caller must not change them.
 */
import type { Account } from '../data/account'
import { books } from '../data/catalogue'
import { marksOf } from '../data/facts'
import { libraryRoots } from '../data/roots-content/library'
import { SEED_ACCOUNT_NAMES, seedAddress, seedId } from '../data/seed-profiles'
import { libraryWords } from '../data/words/library'
import { rootIdentifier } from '../data/words/links'

/** Ids of the sample data by name; a spelling that two kinds of word parts share also says its kind. */
export function seedIds(password: string) {
  const spellings = libraryRoots.map((root) => root.spelling)
  // First and last position agree only when a spelling occurs once. A shared spelling gets the
  // identifier that includes its type; otherwise `Object.fromEntries` would let the later root
  // overwrite the earlier.
  const nameOfRoot = ({ spelling, root_type }: (typeof libraryRoots)[number]) =>
    spellings.indexOf(spelling) === spellings.lastIndexOf(spelling)
      ? spelling
      : rootIdentifier(spelling, root_type)
  return {
    books: Object.fromEntries(books.map(({ key, id, name }) => [key, { id, name }])),
    words: Object.fromEntries(libraryWords.map(({ spelling, id }) => [spelling, { id }])),
    roots: Object.fromEntries(
      libraryRoots.map((root) => [nameOfRoot(root), { id: root.id, type: root.root_type }]),
    ),
    accounts: Object.fromEntries(
      SEED_ACCOUNT_NAMES.map((name) => [name, { id: seedId(name), email: seedAddress(name), password }]),
    ),
  }
}

/** Everything that is kept of an account's studies, as it is stored. */
export function accountState(account: Account) {
  // Keeps a mark only if it is the one that `marksOf` now gives for its word: the mnemonic when it
  // has no root, else the analysis of that root. Earlier marks that were replaced drop out.
  const live = account.marks.items.filter(({ id, word_id, root_id }) => {
    const marks = marksOf(account, word_id)
    return (root_id === undefined ? marks.mnemonic : marks.analysis.get(root_id))?.id === id
  })
  return {
    judgments: account.judgments.items,
    marks: live,
    attempts: account.attempts.items,
    learning_sessions: account.learning_sessions.items,
    session_records: account.session_records.items,
    notes: account.notes,
    vocabulary: account.vocabulary,
    leave_days: account.leave_days,
    events: account.events.items,
    books: account.books,
    days: account.days,
    notifications: account.notifications,
  }
}
