import { useQueryClient } from '@tanstack/react-query'
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { toast } from 'sonner'
import { MORPHEME_TYPE_IDS } from '@/shared/contracts/content/morphemes'
import { queryKeys } from '@/ui/core/cache/query-keys'
import type { VocabularyViewParams } from '@/ui/word/notebook/list-parameters'
import { locateVocabularyEntry } from '@/ui/word/notebook/list-requests'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { useHighlightEnd } from '@/ui/word/tiles/use-highlight-end'
import { type LocateStep, type LocateTarget, nextLocateStep } from './locate-step'
import type { LocateSearch } from './vocabulary-search'

export interface VocabularyLocateInput {
  readonly entries: readonly VocabularyItem[]
  /** The first read of the list is over, or it has entries. */
  readonly isReady: boolean
  readonly search: LocateSearch
  readonly listParams: VocabularyViewParams
  readonly canLoadMore: boolean
  /** Tells whether the next page came. */
  readonly loadMore: () => Promise<boolean>
  /** The list is being read, whichever page of it. */
  readonly isRefetching: boolean
  /** Leaves no filter and no search text. */
  readonly resetScope: () => void
  /** Takes the search out of the address, without a step in the history. */
  readonly consumeSearch: () => void
}

export interface VocabularyLocate {
  readonly locateScrollIndex: number | null
  readonly locateFlashItemId: string | null
  /** Null again as soon as another entry is looked for. */
  readonly locatedItemId: string | null
  /** The list has scrolled there. */
  readonly clearLocateScroll: () => void
}

/** Finds the entry that another screen has asked for, however far down the list it is. */
export function useVocabularyLocate(input: VocabularyLocateInput): VocabularyLocate {
  const { entries, isReady, search, listParams, canLoadMore, isRefetching } = input
  const client = useQueryClient()
  const [target, setTarget] = useState<LocateTarget | null>(null)
  const [locateScrollIndex, setScrollIndex] = useState<number | null>(null)
  const [locatedItemId, setLocatedItemId] = useState<string | null>(null)
  const [locateFlashItemId, flash] = useState<string | null>(null)
  useHighlightEnd(locateFlashItemId, () => flash(null))
  const takenRef = useRef<string>(undefined)

  const take = useEffectEvent((contentId: string) => {
    setTarget({ contentId, targetTypeId: MORPHEME_TYPE_IDS[search.locate_target_type ?? 'word'] })
    setLocatedItemId(null)
    input.resetScope()
    input.consumeSearch()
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
    const waiting = { ...from, isWaiting: true }
    setTarget(waiting)
    const learned = await learn().catch(() => undefined)
    setTarget((latest) => (latest === waiting ? (learned ? { ...from, ...learned } : null) : latest))
  }

  async function askPosition({ contentId: content_id, targetTypeId: target_type_id }: LocateTarget) {
    const { found, position } = await client.fetchQuery({
      queryKey: queryKeys.vocabularyLocate(content_id, target_type_id, listParams),
      queryFn: () => locateVocabularyEntry({ ...listParams, content_id, target_type_id }),
      staleTime: 0,
      retry: false,
      meta: { errorHandledLocally: true },
    })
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
        void waitFor(from, async () => ((await input.loadMore()) ? {} : undefined))
        return
      case 'show':
        setScrollIndex(step.index)
        setLocatedItemId(step.entryId)
        flash(step.entryId)
        break
      case 'tell-missing':
        toast('该词已不在生词本')
    }
    setTarget(null)
  })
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
