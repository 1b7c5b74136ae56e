import type { BookScope } from '@/shared/contracts/learning/book-scope'
import { accountScopedStorage } from '@/ui/core/storage/account-scope'
import { bookScopeCopy } from './book-scope-copy'

export interface ScopeNotice {
  readonly title: string
  readonly body: string
  /** Under this key it is remembered that the learner has read it; without one it comes back. */
  readonly key: string | null
}

function noticeKey(kind: 'promotion' | 'resume', bookId: string, ...occasion: readonly string[]): string {
  return ['book-scope-notice', kind, bookId, ...occasion].join(':')
}

function unlessRead(notice: ScopeNotice & { readonly key: string }): ScopeNotice | null {
  return accountScopedStorage().getItem(notice.key) === null ? notice : null
}

export function rememberRead({ key }: ScopeNotice): void {
  if (key !== null) accountScopedStorage().setItem(key, '1')
}

/** For a session that began before the scope changed: it keeps the words it has. */
export function resumeNotice(
  bookId: string,
  { latest_change_at: changedAt }: BookScope,
  attemptStartedAt: string | null | undefined,
  recordId: string,
): ScopeNotice | null {
  if (changedAt === null || !attemptStartedAt) return null
  if (Date.parse(changedAt) <= Date.parse(attemptStartedAt)) return null
  return unlessRead({
    title: bookScopeCopy.resumeTitle,
    body: bookScopeCopy.resumeBody,
    key: noticeKey('resume', bookId, recordId, changedAt),
  })
}

/** For the first session after a change. The server takes it back when that session has begun. */
export function newSessionNotice({ new_session_notice: news }: BookScope): ScopeNotice | null {
  if (!news) return null
  return {
    title: bookScopeCopy.newSessionTitle,
    body:
      news.exempt_total > 0
        ? bookScopeCopy.newSessionBodyWithExempt(news.exempt_total)
        : bookScopeCopy.newSessionBodyWithoutExempt,
    key: null,
  }
}

/** For a review side that has opened with fewer words than the book has. */
export function promotionNotice(bookId: string, { promotion_notice: news }: BookScope): ScopeNotice | null {
  if (!news) return null
  return unlessRead({
    title: bookScopeCopy.promotionTitle,
    body: bookScopeCopy.promotionBody(news.exempt_total, news.reference_names),
    key: noticeKey('promotion', bookId, news.unlocked_at),
  })
}
