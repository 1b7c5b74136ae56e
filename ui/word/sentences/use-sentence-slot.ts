/*
 * Keeps the chosen slot and the scroll offset of each slot, both tied to contentKey. The choice is
 * state and is corrected while rendering; the offsets sit in a ref, since nothing is drawn from
 * them. Choosing saves the offset of the slot being left, and the layout effect then sets that of
 * the new one before the browser paints.
 */
import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { useAsideScrollViewport } from '@/ui/word/asides/aside-context'
import type { SentenceSlot } from './sentence-slots'

interface SentenceSlotOptions {
  /** Another word, or another level of its sentences; null while they are not there. */
  readonly contentKey: string | null
  readonly availableSlots: readonly SentenceSlot[]
  readonly pickInitial: () => SentenceSlot
}

const top: Readonly<Record<SentenceSlot, number>> = { exam: 0, long: 0 }

/** The slot on show. Each keeps how far it was scrolled until other sentences come. */
export function useSentenceSlot({ contentKey, availableSlots, pickInitial }: SentenceSlotOptions) {
  const viewport = useAsideScrollViewport()
  const [chosen, setChosen] = useState<{ readonly contentKey: string | null; readonly slot: SentenceSlot }>({
    contentKey: null,
    slot: 'exam',
  })
  // A null key keeps the old choice, so sentences that go away and come back under the same key
  // find their slot again.
  const current =
    contentKey === null || chosen.contentKey === contentKey ? chosen : { contentKey, slot: pickInitial() }
  // Setting state during render makes React start over at once. It ends there, because the keys
  // are equal on the next pass.
  if (current !== chosen) setChosen(current)
  // The choice itself isn't overwritten: with exam chosen and only long there, long is shown, and
  // exam returns once it is available under the same key.
  const slot = availableSlots.includes(current.slot) ? current.slot : (availableSlots[0] ?? current.slot)

  const offsets = useRef({ contentKey: current.contentKey, of: top })
  useLayoutEffect(() => {
    // Has to come before the scroll below, or the new sentences would open at the old ones'
    // offset.
    if (offsets.current.contentKey !== current.contentKey) {
      offsets.current = { contentKey: current.contentKey, of: top }
    }
    if (viewport) viewport.scrollTop = offsets.current.of[slot]
  }, [viewport, current.contentKey, slot])

  const choose = useCallback(
    (next: SentenceSlot) => {
      const { of, ...rest } = offsets.current
      // Builds a new object each time, because the first one is the shared top, which must stay at
      // zero.
      offsets.current = { ...rest, of: { ...of, [slot]: viewport?.scrollTop ?? 0 } }
      setChosen((before) => ({ ...before, slot: next }))
    },
    [viewport, slot],
  )
  return [slot, choose] as const
}
