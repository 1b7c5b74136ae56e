import { useState } from 'react'
import type { SessionWordSource } from './session-word-source'
import { skipGroupsFromCounts } from './skipped-groups'
import type { OpeningSkipped, SkippedList } from './skipped-list'
import { skippedListFromPages } from './skipped-pages'

interface OpeningSkippedListOptions {
  readonly sessionId: string
  readonly source: SessionWordSource
  readonly pool: OpeningSkipped & { readonly confirmed: boolean }
  readonly sessionWordIds: readonly string[]
}

interface OpenedWith {
  /** The record that the words come from; null for fresh ones. */
  readonly recordId: string | null
  readonly skipped: OpeningSkipped
}

function openedWith({ source, pool }: OpeningSkippedListOptions): OpenedWith | null {
  if (source.kind === 'roster') return { recordId: source.recordId, skipped: source.openingSkipped }
  return source.kind === 'fresh' && pool.confirmed ? { recordId: null, skipped: pool } : null
}

/**
 * What the opening of this session left out; null until that is known. It stays as it was then, unless the session has
 * to take its words from elsewhere.
 */
export function useOpeningSkippedList(options: OpeningSkippedListOptions): SkippedList | null {
  const { sessionId, sessionWordIds } = options
  const [kept, keep] = useState<{
    readonly sessionId: string
    readonly recordId: string | null
    readonly list: SkippedList
  } | null>(null)

  const opened = openedWith(options)
  const isOfSession = kept?.sessionId === sessionId
  if (opened && !(isOfSession && kept.recordId === opened.recordId)) {
    const { recordId, skipped } = opened
    const groups = skipGroupsFromCounts(skipped.counts)
    keep({ sessionId, recordId, list: skippedListFromPages(groups, skipped.loadPage, sessionWordIds) })
  }
  return isOfSession ? kept.list : null
}
