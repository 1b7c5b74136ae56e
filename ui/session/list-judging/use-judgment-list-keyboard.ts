/*
 * Turns key presses into cursor moves, selection changes and judgment requests for one list of
 * words. The cursor, the selection and the judging belong to the caller: the hook takes them from
 * its options at each render and writes back through callbacks. An arrow key resolves a target
 * row, sets the cursor and asks useFollowRequest to bring the row into view and focus it; focus
 * that reaches a row by other means sets the cursor through onFocusCapture. The bindings depend on
 * whether there are words, a cursor and a selection, and reach the current actions through a
 * getter.
 */
import {
  type FocusEvent,
  type RefObject,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { isEditableElement, isInSpaceReadsOnlyArea } from '@/ui/core/keys/key-guards'
import { isOverlayOpen } from '@/ui/core/keys/overlays'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { useLatest } from '@/ui/session/screen/use-latest'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { listFocusTarget, nextInPlace, rowWordIdOf, stepTarget, ticksByEnter } from './list-cursor'
import { LIST_JUDGMENT_KEYS } from './list-judgment-keys'
import { useFollowRequest } from './use-follow-request'

interface JudgmentListKeyboardOptions {
  /** Around the list; can take the focus. */
  readonly rootRef: RefObject<HTMLElement | null>
  /** In the order of the rows. */
  readonly wordIds: readonly string[]
  readonly selectedIds: ReadonlySet<string>
  readonly replaceSelection: (ids: Iterable<string>) => void
  readonly cursorWordId: string | null
  readonly setCursor: (wordId: string) => void
  readonly requestJudgment: (judgment: Judgment) => void
  readonly play: (wordId: string) => void
}

/** Moves through a list, ticks its words and judges them by key. */
export function useJudgmentListKeyboard(options: JudgmentListKeyboardOptions) {
  const { rootRef, wordIds, selectedIds, cursorWordId, setCursor, play } = options
  // A cursor on a word no longer listed counts as none, though cursorWordId still holds its id.
  // goOnInPlace needs both values to tell a row that has gone from a cursor that was never set.
  const cursor = cursorWordId !== null && wordIds.includes(cursorWordId) ? cursorWordId : null
  const { followRequest, follow, settleFollow } = useFollowRequest(rootRef, wordIds)

  function moveTo(target: string): void {
    setCursor(target)
    follow(target)
  }

  const listedBefore = useRef(wordIds)
  // As an effect event it sees the cursor of the latest render, so the layout effect can depend on
  // wordIds alone.
  const goOnInPlace = useEffectEvent((before: readonly string[]) => {
    if (cursorWordId === null || cursor !== null) return
    const next = nextInPlace(rootRef.current, cursorWordId, before, wordIds)
    if (next !== undefined) moveTo(next)
  })
  useLayoutEffect(() => {
    // The old order has to be used before it is overwritten; the other way round the new list
    // would be compared with itself.
    goOnInPlace(listedBefore.current)
    listedBefore.current = wordIds
  }, [wordIds])

  function step(key: string): string | undefined {
    return stepTarget(rootRef.current, wordIds, cursor, key === 'ArrowUp' ? -1 : 1)
  }

  const actions = {
    move(key: string) {
      const target = step(key)
      if (target !== undefined) moveTo(target)
    },
    extend(key: string) {
      const target = step(key)
      if (target === undefined) return
      // Extending adds and takes nothing away. With the cursor on b, nothing ticked and c below,
      // ArrowDown leaves b and c ticked; going back up to b keeps both.
      options.replaceSelection([...selectedIds, ...(cursor === null ? [] : [cursor]), target])
      moveTo(target)
    },
    // A pending follow request comes first, then the focused row, then the cursor. While the list
    // still scrolls to c and the focus rests on b, the key ticks c.
    toggle() {
      // The focus comes after the cursor where the list has to scroll first.
      const wordId = followRequest?.wordId ?? rowWordIdOf(rootRef.current, document.activeElement) ?? cursor
      if (wordId === null) return
      const next = new Set(selectedIds)
      // Set.delete answers true when the word was ticked, so that one call both unticks it and
      // decides whether to add it.
      if (!next.delete(wordId)) next.add(wordId)
      options.replaceSelection(next)
      setCursor(wordId)
    },
    selectAll: () => options.replaceSelection(wordIds),
    clear: () => options.replaceSelection([]),
    judge(pressed: string) {
      const judgment = LIST_JUDGMENT_KEYS.find(({ key }) => key === pressed)?.judgment
      if (judgment) options.requestJudgment(judgment)
    },
  }
  const actionsNow = useLatest(actions)

  const hasWords = wordIds.length > 0
  const hasCursor = cursor !== null
  const hasSelection = selectedIds.size > 0
  const bindings = useMemo(
    () => [
      ...(hasWords
        ? [
            bindingFromCatalog('list.move', (key) => actionsNow().move(key)),
            bindingFromCatalog('list.extend', (key) => actionsNow().extend(key)),
            bindingFromCatalog('list.selectAll', () => actionsNow().selectAll()),
          ]
        : []),
      ...(hasCursor ? [bindingFromCatalog('list.toggle', () => actionsNow().toggle())] : []),
      ...(hasSelection
        ? [
            bindingFromCatalog('list.clear', () => actionsNow().clear()),
            bindingFromCatalog('list.judge', (key) => actionsNow().judge(key)),
          ]
        : []),
    ],
    [hasWords, hasCursor, hasSelection, actionsNow],
  )
  useKeyBindings({
    enabled: hasWords,
    bindings,
    phase: 'capture',
    rowOwnsEnter: (focused) => ticksByEnter(rootRef.current, focused),
  })

  const readCursorWord = () => {
    if (cursor !== null) play(cursor)
  }
  useWordCapabilities(rootRef, { read: hasCursor ? readCursorWord : undefined })
  useSilentSpace(rootRef)

  return {
    followRequest,
    settleFollow,
    readCursorWord,
    listFocusTarget: () => listFocusTarget(rootRef.current),
    returnFocusToList: () => listFocusTarget(rootRef.current)?.focus({ preventScroll: true }),
    /** The cursor goes where the focus goes. */
    onFocusCapture({ target }: FocusEvent) {
      const wordId = rowWordIdOf(rootRef.current, target)
      // A focus that follows a cursor move lands on the cursor's own row, and the comparison
      // spares a second update.
      if (wordId !== null && wordId !== cursor) setCursor(wordId)
    },
  }
}

/** Space reads a word aloud. It must not press what has the focus in its row as well. */
function useSilentSpace(rootRef: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const root = rootRef.current
    if (!root) return
    function swallow(event: KeyboardEvent): void {
      const target = event.target instanceof Element ? event.target : null
      if (event.key !== ' ' || rowWordIdOf(root, target) === null) return
      // Space keeps its usual effect under an open overlay and where the focused element needs the
      // key itself.
      if (isOverlayOpen() || isEditableElement(target) || isInSpaceReadsOnlyArea(target)) return
      event.preventDefault()
      event.stopPropagation()
    }
    // Browsers press a focused button when Space is released, hence keyup. Capturing at the root
    // comes before handlers further down in the row.
    root.addEventListener('keyup', swallow, { capture: true })
    return () => root.removeEventListener('keyup', swallow, { capture: true })
  }, [rootRef])
}
