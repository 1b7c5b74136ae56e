import { useLocation, useNavigate, useRouter, useSearch } from '@tanstack/react-router'
import { useCallback, useEffectEvent, useLayoutEffect, useState } from 'react'
import type { RootListItem } from '@/shared/contracts/content/root-family'
import { useActiveBook } from '@/ui/core/books/books-query'
import type { RootWordClick } from '@/ui/roots/family/root-family'
import { type InspectorWord, toInspectorWord } from './inspector-word'
import { validateRootsSearch } from './roots-search'

const ROOTS_PATH = '/root-quorvane'

interface ShownRoot {
  readonly rootId: string | undefined
  /** One of its words, which stands beside it. */
  readonly pickedWord: InspectorWord | null
}

/** Which root is shown, and which of its words. The root also stands in the address, which is followed in turn. */
export function useRootsPageController() {
  const router = useRouter()
  const navigate = useNavigate()
  const { root_id: addressedId } = validateRootsSearch(useSearch({ strict: false }))
  const isDrawnHere = useLocation({ select: ({ pathname }) => pathname === ROOTS_PATH })
  const activeBook = useActiveBook()
  const [{ rootId, pickedWord }, setShown] = useState<ShownRoot>({ rootId: addressedId, pickedWord: null })

  const showRoot = useCallback(
    (rootId: string) =>
      setShown((before) => (before.rootId === rootId ? before : { rootId, pickedWord: null })),
    [],
  )
  const pickWord = useCallback(
    (pickedWord: InspectorWord | null) => setShown((before) => ({ ...before, pickedWord })),
    [],
  )
  const writeAddress = useCallback(
    (id: string) => void navigate({ to: ROOTS_PATH, search: { root_id: id }, replace: true }),
    [navigate],
  )

  const followAddress = useEffectEvent(() => {
    const { pathname, search } = router.latestLocation
    // Of several roots chosen in a row, the address may still name an earlier one.
    if (pathname !== ROOTS_PATH || validateRootsSearch(search).root_id !== addressedId) return
    if (addressedId) showRoot(addressedId)
    else if (rootId) writeAddress(rootId)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new address is followed
  useLayoutEffect(() => followAddress(), [addressedId])

  return {
    rootId,
    pickedWord,
    bookId: activeBook.data?.id,
    /** It isn't known yet which book is the active one. */
    isBookPending: !activeBook.isFetched,
    /** Refuses while the learner is on the way to another page, whose address must stay. */
    selectRoot: useCallback(
      ({ id }: Pick<RootListItem, 'id'>): boolean => {
        if (!isDrawnHere || router.latestLocation.pathname !== ROOTS_PATH) return false
        showRoot(id)
        writeAddress(id)
        return true
      },
      [isDrawnHere, router, showRoot, writeAddress],
    ),
    /** The server may know the root that was asked for by another id. */
    noteLoadedRoot: showRoot,
    pickWord: useCallback((word: RootWordClick) => pickWord(toInspectorWord(word)), [pickWord]),
    closeWord: useCallback(() => pickWord(null), [pickWord]),
  }
}

export type RootsPageController = ReturnType<typeof useRootsPageController>
