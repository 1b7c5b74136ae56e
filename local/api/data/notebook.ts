import type { Account, NotebookEntry } from './account'

/** The entry of a word or root that stands in the notebook now. */
export function liveEntry(account: Account, contentId: string): NotebookEntry | undefined {
  return account.vocabulary.find((entry) => entry.content_id === contentId && !entry.is_removed)
}

export function liveEntryId(account: Account, contentId: string): string | null {
  return liveEntry(account, contentId)?.id ?? null
}
