/*
 * Keeps the titles of chosen results as a JSON array in the account's storage, rewritten whole at
 * each choice.
 */
import { accountScopedStorage } from '@/ui/core/storage/account-scope'

const KEY = 'search_recent_views'
const MOST_VIEWS = 6
const LONGEST_TITLE = 64

/** The titles that the learner opened last from a search, newest first. */
export function readRecentSearchViews(): readonly string[] {
  try {
    const stored: unknown = JSON.parse(accountScopedStorage().getItem(KEY) ?? '[]')
    if (!Array.isArray(stored)) return []
    // Entries that aren't strings are dropped before the cut, so they take no place among the six.
    return stored.filter((title) => typeof title === 'string').slice(0, MOST_VIEWS)
  } catch {
    return []
  }
}

export function recordRecentSearchView(title: string): readonly string[] {
  const views = readRecentSearchViews()
  const viewed = title.trim().slice(0, LONGEST_TITLE)
  if (viewed === '') return views
  // A title seen before moves to the front: c after [a, b, c] gives [c, a, b].
  const updated = [viewed, ...views.filter((earlier) => earlier !== viewed)].slice(0, MOST_VIEWS)
  accountScopedStorage().setItem(KEY, JSON.stringify(updated))
  return updated
}
