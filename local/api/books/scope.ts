/*
 * Works out which words a book leaves out because its chosen reference books already introduce
 * them, and lets the learner change that choice. Exemption is derived anew on each call from the
 * ids in account.books and the origin maps of the catalogue, so no word carries a stored flag.
 * chooseScope writes the choice and answers with bookScope; the notice it raises stays up until
 * withdrawScopeNotice lowers it.
 */
import { type Account, bookState } from '../data/account'
import { type Book, bookById, books } from '../data/catalogue'
import { isoTime } from '../data/clock'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'

function referenceBooks(account: Account, book: Book): readonly Book[] {
  // Read straight from account.books, because bookState would create an entry for a book that is
  // only being asked about.
  const ids = account.books[book.id]?.reference_book_ids ?? []
  // An id that the catalogue doesn't know yields an empty list and so drops out.
  return ids.flatMap((id) => bookById(id) ?? [])
}

/** The reference books by which a word is left out of this book. */
export function exemptBy(account: Account, book: Book, wordId: string): readonly string[] {
  return referenceBooks(account, book)
    .filter((reference) => reference.origin.has(wordId))
    .map((reference) => reference.id)
}

export function isExempt(account: Account, book: Book, wordId: string): boolean {
  const ids = account.books[book.id]?.reference_book_ids
  return ids?.some((id) => bookById(id)?.origin.has(wordId)) ?? false
}

export function exemptTotal(account: Account, book: Book): number {
  return book.word_ids.filter((wordId) => isExempt(account, book, wordId)).length
}

function candidates(account: Account, book: Book): readonly Book[] {
  // The book itself is ruled out by identity, so callers must pass the catalogue's own object and
  // not a copy.
  return books.filter(
    (other) =>
      other !== book &&
      (other.expired ? account.expired_book_ids.includes(other.id) : other.lifecycle_status === 'released'),
  )
}

export function bookScope({ account }: Learner, book: Book) {
  // bookState adds a missing entry, so even this read can change the account.
  const { reference_book_ids, scope_changed_at, scope_notice, review_opened } = bookState(account, book.id)
  const exempt_total = exemptTotal(account, book)
  return {
    candidates: candidates(account, book).map((other) => ({
      book_id: other.id,
      name: other.name,
      selected: reference_book_ids.includes(other.id),
      state: other.expired ? 'expired' : 'available',
      overlap_count: other.word_ids.filter((wordId) => book.origin.has(wordId)).length,
    })),
    exempt_total,
    latest_change_at: scope_changed_at === undefined ? null : isoTime(scope_changed_at),
    new_session_notice: scope_notice ? { exempt_total } : null,
    promotion_notice:
      review_opened?.open && review_opened.exempt_total > 0
        ? {
            unlocked_at: isoTime(review_opened.at),
            exempt_total: review_opened.exempt_total,
            reference_names: review_opened.reference_book_ids.flatMap((id) => bookById(id)?.name ?? []),
          }
        : null,
  }
}

/** Words that other books cover leave this one; expired books can be dropped but no longer chosen. */
export function chooseScope(learner: Learner, book: Book, referenceIds: readonly string[]) {
  const { account, clock } = learner
  const state = bookState(account, book.id)
  const allowed = candidates(account, book)
    .filter((other) => !other.expired || state.reference_book_ids.includes(other.id))
    .map((other) => other.id)
  // One id outside the list refuses the whole choice before any of it is stored. The list is
  // narrower than the candidates in bookScope: an expired book that isn't selected is shown there
  // but refused here.
  if (referenceIds.some((id) => !allowed.includes(id))) throw new Refusal('BOOK_SCOPE_REFERENCE_INVALID')
  const before = new Set(state.reference_book_ids)
  // Order doesn't matter: with a and b stored, sending b, a leaves the time and the notice as they
  // were.
  if (before.size !== referenceIds.length || referenceIds.some((id) => !before.has(id))) {
    state.reference_book_ids = [...referenceIds]
    state.scope_changed_at = clock.studyNow()
    state.scope_notice = true
  }
  return bookScope(learner, book)
}

/** The learner has begun something under the new scope and needs no more telling. */
export function withdrawScopeNotice(account: Account, bookId: string | null | undefined): void {
  const state = account.books[bookId ?? '']
  if (state) state.scope_notice = false
}
