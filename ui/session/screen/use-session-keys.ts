/*
 * Binds the keys of the session screen for as long as `enabled` holds. It adds the actions that
 * move between and scroll the wings to those of the caller, and builds the list from what is
 * offered. The list is kept until an action, the column keys or the content of `offered` changes.
 */
import { type RefObject, useMemo } from 'react'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { useCanvasColumnKeyBindings } from '@/ui/word/canvas/canvas-columns'
import { type KeyActions, type OfferedKeys, sessionKeyBindings } from './session-keys'
import { useFocusedWing } from './use-focused-wing'
import { focusWingViewport, scrollWingByKey, stepWingSection } from './wing-focus'

/**
 * These three need the frame and the focused wing, so they are made here and the caller passes the
 * rest.
 */
type WingActions = Pick<KeyActions, 'focusWing' | 'scroll' | 'stepSection'>

interface SessionKeys {
  readonly frameRef: RefObject<HTMLElement | null>
  readonly swapKey: string
  readonly enabled: boolean
  readonly offered: OfferedKeys
  /** The same ones in every render. */
  readonly actions: Omit<KeyActions, keyof WingActions>
}

export function useSessionKeys({ frameRef, swapKey, enabled, offered, actions }: SessionKeys): void {
  const focusedWing = useFocusedWing(swapKey)
  const wings = useMemo<WingActions>(
    () => ({
      focusWing(wing) {
        // The wing is remembered only when the focus call reports success; otherwise the scroll
        // keys stay with the wing they had.
        if (focusWingViewport(frameRef.current, wing)) focusedWing.current = wing
      },
      scroll: (key) => scrollWingByKey(frameRef.current, focusedWing.current, key),
      // Any key but `[` counts as `]`.
      stepSection: (key) => stepWingSection(frameRef.current, focusedWing.current, key === '[' ? '[' : ']'),
    }),
    [frameRef, focusedWing],
  )
  const columnBindings = useCanvasColumnKeyBindings()
  // Whoever shows the live keys is told of each new list.
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is offered is new each time, and seldom differs
  const bindings = useMemo(
    () => sessionKeyBindings(offered, { ...actions, ...wings }, columnBindings),
    [actions, wings, columnBindings, JSON.stringify(offered)],
  )
  useKeyBindings({ enabled, bindings })
}
