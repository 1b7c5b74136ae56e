/*
 * Holds the state of the search: the dialog's phase, the typed query and the two columns. The
 * query reaches the columns only once it has settled, and they are enabled only in the phase
 * 'open'. Closing runs in two steps, so the query outlives the request to close and is cleared
 * when the dialog has gone.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { type DialogPhase, type DialogStep, nextDialogPhase } from './dialog-phase'
import { SEARCH_KEY, SEARCH_RESULTS_KEY, useSearchColumn } from './use-search-column'

const TYPING_PAUSE_MS = 300

/** What to search for: null until the learner pauses, and at once nothing when the query is blank. */
function useSettledQuery(query: string): string | null {
  const [settled, setSettled] = useState('')
  useEffect(() => {
    // Each change starts the wait again: a, ab and abc typed 100 ms apart settle once, 300 ms
    // after the last.
    const pause = setTimeout(() => setSettled(query), TYPING_PAUSE_MS)
    return () => clearTimeout(pause)
  }, [query])
  if (query.trim() === '') return ''
  return query === settled ? query : null
}

/** The search from its first letter to the last page of results. */
export function useGlobalSearch() {
  const client = useQueryClient()
  const [phase, setPhase] = useState<DialogPhase>('closed')
  const [searchQuery, setQuery] = useState('')
  const isSearchOpen = phase === 'open'
  const search = { query: useSettledQuery(searchQuery), enabled: isSearchOpen }
  const words = useSearchColumn({ ...search, type: 'word' })
  const rootFamilies = useSearchColumn({ ...search, type: 'root_family' })

  const take = (step: DialogStep) => setPhase((current) => nextDialogPhase(current, step))

  return {
    isSearchOpen,
    setIsSearchOpen(open: boolean) {
      if (!open) void client.cancelQueries({ queryKey: SEARCH_KEY })
      take(open ? 'open' : 'close')
    },
    // Moves 'closing' to 'closed' but 'reopening' to 'open', so a search asked for again meanwhile
    // comes back blank.
    handleSearchOpenChangeComplete(open: boolean) {
      if (open) return
      setQuery('')
      take('closed')
    },
    searchQuery,
    setSearchQuery(query: string) {
      void client.cancelQueries({ queryKey: SEARCH_RESULTS_KEY })
      setQuery(query)
    },
    searchSections: { words, rootFamilies },
    searchIntent: words.intent ?? rootFamilies.intent ?? 'spelling',
  }
}

export type GlobalSearch = ReturnType<typeof useGlobalSearch>
