import { type RefObject, useEffect, useRef, useState } from 'react'
import { rowAtCursor, rowWordIdOf, scrollViewportOf } from './list-cursor'

/** A row that the list is to bring into view and that then takes the focus. `key` tells one request from the next. */
export interface FollowRequest {
  readonly wordId: string
  readonly key: number
}

/** Lets the focus follow the cursor through a list that scrolls, unless the learner turns elsewhere meanwhile. */
export function useFollowRequest(rootRef: RefObject<HTMLElement | null>, wordIds: readonly string[]) {
  const [request, setRequest] = useState<FollowRequest | null>(null)
  const lastKey = useRef(0)
  if (request && !wordIds.includes(request.wordId)) setRequest(null)

  useEffect(() => {
    if (!request) return
    const cancel = () => setRequest(null)
    function cancelElsewhere({ target }: FocusEvent): void {
      const root = rootRef.current
      // A row that scrolls out of the document hands the focus to one of these.
      if (target !== root && target !== scrollViewportOf(root)) cancel()
    }
    window.addEventListener('pointerdown', cancel, { capture: true })
    window.addEventListener('focusin', cancelElsewhere)
    return () => {
      window.removeEventListener('pointerdown', cancel, { capture: true })
      window.removeEventListener('focusin', cancelElsewhere)
    }
  }, [request, rootRef])

  return {
    followRequest: request,
    follow(wordId: string): void {
      lastKey.current += 1
      setRequest({ wordId, key: lastKey.current })
    },
    /** The list shows the row; tiles leave it to be found. */
    settleFollow(row: HTMLElement | null = rowAtCursor(rootRef.current)): void {
      if (!request) return
      setRequest(null)
      if (rowWordIdOf(rootRef.current, row) === request.wordId) row?.focus({ preventScroll: true })
    },
  }
}
