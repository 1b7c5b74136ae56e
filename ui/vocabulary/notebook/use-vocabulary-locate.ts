/*
 * Leads the learner to one entry of a paged list, in small steps. An id in the address becomes the
 * target, the filters are reset and the address is cleared. An effect then asks nextLocateStep
 * what to do whenever the target or the list changes; the step asks for the position, loads a page
 * or shows the entry, and its outcome changes the target, which brings the next step. A null
 * target means that nothing is looked for.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { toast } from 'sonner'
import { MORPHEME_TYPE_IDS } from '@/shared/contracts/content/morphemes'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { locateVocabularyEntry } from '@/ui/word/notebook/list-requests'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { useHighlightEnd } from '@/ui/word/tiles/use-highlight-end'
import { type LocateStep, type LocateTarget, nextLocateStep } from './locate-step'
import type { VocabularyNotebook } from './use-vocabulary-notebook'
import type { LocateSearch } from './vocabulary-search'

interface VocabularyLocate {
  readonly locateScrollIndex: number | null
  readonly locateFlashItemId: string | null
  /** Null again as soon as another entry is looked for. */
  readonly locatedItemId: string | null
  /** The list has scrolled there. */
  readonly clearLocateScroll: () => void
}

/**
 * One array for every render: the effect below depends on the entries, and a new empty array each
 * time would run it again and again.
 */
const noEntries: readonly VocabularyItem[] = []

/**
 * Finds the entry that another screen has asked for, however far down the list it is. `consumeSearch` takes the search
 * out of the address, without a step in the history.
 */
export function useVocabularyLocate(
  notebook: VocabularyNotebook,
  search: LocateSearch,
  consumeSearch: () => void,
): VocabularyLocate {
  const { vocabularyList, listParams, canLoadMore, listRefetching: isRefetching } = notebook
  const entries = vocabularyList?.items ?? noEntries
  const isReady = !notebook.listLoading
  const client = useQueryClient()
  const [target, setTarget] = useState<LocateTarget | null>(null)
  const [locateScrollIndex, setScrollIndex] = useState<number | null>(null)
  const [locatedItemId, setLocatedItemId] = useState<string | null>(null)
  const [locateFlashItemId, flash] = useState<string | null>(null)
  useHighlightEnd(locateFlashItemId, () => flash(null))
  // The id already taken from the address, so that running the effect again before the address is
  // cleared doesn't start the search anew.
  const takenRef = useRef<string>(undefined)

  // As an effect event it sees the latest search and notebook without making the effect depend on
  // them.
  const take = useEffectEvent((contentId: string) => {
    setTarget({ contentId, targetTypeId: MORPHEME_TYPE_IDS[search.locate_target_type ?? 'word'] })
    setLocatedItemId(null)
    notebook.handleResetFilters()
    consumeSearch()
  })
  const wantedId = search.locate_word_id
  useEffect(() => {
    // The address is cleared a moment later. From then on the same entry can be asked for again.
    if (!wantedId) takenRef.current = undefined
    else if (isReady && takenRef.current !== wantedId) {
      takenRef.current = wantedId
      take(wantedId)
    }
  }, [wantedId, isReady])

  /** Goes on with what is learned meanwhile, unless another entry is looked for by then; undefined ends the search. */
  async function waitFor(from: LocateTarget, learn: () => Promise<Partial<LocateTarget> | undefined>) {
    // A new object that also serves as a token: the answer counts only if this very object is
    // still the target.
    const waiting = { ...from, isWaiting: true }
    setTarget(waiting)
    // A failure is treated like an answer of undefined and ends the search quietly.
    const learned = await learn().catch(() => undefined)
    // Built on the target from before the wait, so isWaiting is gone. A late answer for an earlier
    // entry finds another object here and changes nothing.
    setTarget((latest) => (latest === waiting ? (learned ? { ...from, ...learned } : null) : latest))
  }

  async function askPosition({ contentId: content_id, targetTypeId: target_type_id }: LocateTarget) {
    // Asked afresh each time, since a cached position may be out of date. The order goes along in
    // listParams because the position depends on it.
    const { found, position } = await client.fetchQuery({
      queryKey: queryKeys.vocabularyLocate(content_id, target_type_id, listParams),
      queryFn: () => locateVocabularyEntry({ ...listParams, content_id, target_type_id }),
      staleTime: 0,
      retry: false,
      meta: { errorHandledLocally: true },
    })
    // Null says that the server doesn't list the entry, while undefined would make the next step
    // ask again.
    return { position: found ? position : null }
  }

  const proceed = useEffectEvent((from: LocateTarget, step: LocateStep) => {
    switch (step.kind) {
      case 'wait':
        return
      case 'ask-position':
        void waitFor(from, () => askPosition(from))
        return
      case 'load-more':
        // An empty object adds nothing to the target but makes a new one, so the next step is
        // chosen. A position of 251 needs this twice when 100 entries are loaded.
        void waitFor(from, async () => ((await notebook.handleLoadMore()) ? {} : undefined))
        return
      case 'show':
        setScrollIndex(step.index)
        setLocatedItemId(step.entryId)
        flash(step.entryId)
        break
      case 'tell-missing':
        toast('该词已不在生词本')
    }
    // Reached by the steps that end the search; those that wait or ask have returned and keep the
    // target.
    setTarget(null)
  })
  // The order hides no entry, so it doesn't count as narrowing, unlike a filter or a search text.
  const { sort_by: _, sort_order: __, ...filters } = listParams
  const isNarrowed = Object.values(filters).some((value) => value !== undefined)
  useEffect(() => {
    if (!target) return
    proceed(target, nextLocateStep(target, { entries, isNarrowed, isRefetching, canLoadMore }))
  }, [target, entries, isNarrowed, isRefetching, canLoadMore])

  return {
    locateScrollIndex,
    locateFlashItemId,
    locatedItemId,
    clearLocateScroll: useCallback(() => setScrollIndex(null), []),
  }
}
