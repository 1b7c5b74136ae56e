import { useEffect, useLayoutEffect, useRef } from 'react'
import {
  findBindingForEvent,
  fireKeyBinding,
  guardedAnnouncements,
  type KeyBinding,
  type KeyLayer,
} from './key-binding'
import { canFireGlobalShortcut, canFirePageShortcut, type PageGuardOptions } from './key-guards'
import { notifyLiveBindingSubscribers, registerLiveBindings } from './live-shortcuts'

export interface KeyBindingsOptions extends PageGuardOptions {
  readonly enabled: boolean
  /** Keep the list the same between renders while its content is: each new list is announced again. */
  readonly bindings: readonly KeyBinding[]
  readonly layer?: KeyLayer
  /** In the capture phase a binding takes its key before any element of the page sees it. */
  readonly phase?: 'bubble' | 'capture'
}

/** Binds actions to their keys while `enabled`, and shows them among the live shortcuts. */
export function useKeyBindings({
  enabled,
  bindings,
  layer = 'page',
  phase = 'bubble',
  rowOwnsEnter,
}: KeyBindingsOptions): void {
  const latest = useRef({ bindings, rowOwnsEnter })
  useLayoutEffect(() => {
    latest.current = { bindings, rowOwnsEnter }
  })

  // Before the first frame: whoever sees what a key does may press it at once.
  useLayoutEffect(() => {
    if (!enabled) return
    const capture = phase === 'capture'

    function onKeyDown(event: KeyboardEvent): void {
      if (layer === 'page' && !canFirePageShortcut(event, latest.current)) return
      const binding = findBindingForEvent(latest.current.bindings, event)
      if (!binding) return
      if (layer === 'global' && !canFireGlobalShortcut(event, binding)) return
      if (capture) event.stopPropagation()
      fireKeyBinding(event, binding)
    }

    window.addEventListener('keydown', onKeyDown, { capture })
    return () => window.removeEventListener('keydown', onKeyDown, { capture })
  }, [enabled, layer, phase])

  useEffect(() => {
    if (!enabled) return
    return registerLiveBindings(() =>
      guardedAnnouncements(latest.current.bindings, {
        layer,
        rowOwnsEnter: latest.current.rowOwnsEnter,
      }),
    )
  }, [enabled, layer])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list is what there is to tell
  useEffect(() => {
    if (enabled) notifyLiveBindingSubscribers()
  }, [enabled, bindings])
}
