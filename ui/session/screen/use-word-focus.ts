import { type RefObject, useCallback, useLayoutEffect, useRef } from 'react'
import { isOverlayOpen } from '@/ui/core/keys/overlays'

/**
 * Whether the learner is at something else than the word. What fades out with the word before doesn't count: it is about
 * to lose the focus. Nor does the page around the word, which takes the focus when it opens.
 */
function isElsewhere(element: Element | null, group: Element | null): boolean {
  return element !== null && !element.contains(group) && element.isConnected && !element.closest('[inert]')
}

interface FocusedWord {
  readonly swapKey: string
  readonly isTyped: boolean
  readonly isJudged: boolean
}

/** Keeps the focus on the word, where its keys work. Returns a function that puts it there. */
export function useWordFocus(
  group: RefObject<HTMLElement | null>,
  { swapKey, isTyped, isJudged }: FocusedWord,
): () => void {
  const focusWord = useCallback(() => group.current?.focus({ preventScroll: true }), [group])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another word is what there is to react to
  useLayoutEffect(() => {
    if (!isTyped && !isElsewhere(document.activeElement, group.current)) focusWord()
  }, [swapKey, isTyped, group, focusWord])

  const before = useRef({ swapKey, isJudged })
  useLayoutEffect(() => {
    const isSameWord = before.current.swapKey === swapKey
    // The answer to a judgment can take its time, and the learner may have opened the search or a menu meanwhile.
    if (isSameWord && isJudged && !before.current.isJudged && !isOverlayOpen()) focusWord()
    before.current = { swapKey, isJudged }
  }, [swapKey, isJudged, focusWord])

  return focusWord
}
