/*
 * Joins a walker, which keeps its place in a store of its own, to a React screen. The walker gets
 * the options of the latest render through `useLatest`, and the store's index is turned into a
 * current word here.
 */
import { useEffect, useState } from 'react'
import { useStore } from 'zustand'
import { useLatest } from '@/ui/session/screen/use-latest'
import { createBrowseWalker, type WalkerSurroundings } from './browse-walker'

interface BrowseWalkerOptions<Word> extends Omit<WalkerSurroundings<Word>, 'startIndex'> {
  /** May come later, and counts once. */
  readonly initialIndex?: number | undefined
}

/** The walk of a screen through its words. */
export function useBrowseWalker<Word extends { readonly id: string }>({
  initialIndex,
  ...options
}: BrowseWalkerOptions<Word>) {
  const [startIndex, setStartIndex] = useState(initialIndex)
  // Set while rendering, so the first index that arrives is taken up before anything is painted;
  // later ones find `startIndex` defined and are ignored.
  if (startIndex === undefined && initialIndex !== undefined) setStartIndex(initialIndex)

  const surroundings = { ...options, startIndex: startIndex ?? 0 }
  const surroundingsNow = useLatest(surroundings)
  const [walker] = useState(() => createBrowseWalker<Word>(surroundingsNow))
  useEffect(() => walker.leave, [walker])
  const { index, pendingThrough, isEnding } = useStore(walker.store)

  const { words } = options
  // The start index counts until the store has one. Of 3 words, index 5 becomes 2; without words
  // it becomes 0 and the current word null.
  const currentIndex = Math.min(index ?? surroundings.startIndex, Math.max(words.length - 1, 0))
  return { ...walker, currentIndex, currentWord: words[currentIndex] ?? null, pendingThrough, isEnding }
}
