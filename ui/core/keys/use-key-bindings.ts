import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react'
import {
  findBindingForEvent,
  fireKeyBinding,
  guardedAnnouncements,
  type KeyBinding,
  type KeyLayer,
} from './key-binding'
import { canFireGlobalShortcut, canFirePageShortcut, type PageGuardOptions } from './key-guards'
import { notifyLiveBindingSubscribers, registerLiveBindings } from './live-shortcuts'

export interface KeyBindingsOptions extends Pick<PageGuardOptions, 'rowOwnsEnter'> {
  readonly enabled: boolean
  /** Keep the list the same between renders while its content is: each new list is announced again. */
  readonly bindings: readonly KeyBinding[]
  readonly layer?: KeyLayer
  /** In the capture phase a binding takes its key before any element of the page sees it. */
  readonly phase?: 'bubble' | 'capture'
  /** The part of the page that has the keys. They rest while it is inert. */
  readonly ownerRef?: RefObject<Element | null>
}

/** Binds actions to their keys while `enabled`, and shows them among the live shortcuts. */
export function useKeyBindings({
  enabled,
  bindings,
  layer = 'page',
  phase = 'bubble',
  rowOwnsEnter,
  ownerRef,
}: KeyBindingsOptions): void {
  const latest = useRef({ bindings, rowOwnsEnter })
  useLayoutEffect(() => {
    latest.current = { bindings, rowOwnsEnter }
  })

  useEffect(() => {
    if (!enabled) return
    const capture = phase === 'capture'
    const guards = () => ({ rowOwnsEnter: latest.current.rowOwnsEnter, owner: ownerRef?.current })

    function onKeyDown(event: KeyboardEvent): void {
      if (layer === 'page' && !canFirePageShortcut(event, guards())) return
      const binding = findBindingForEvent(latest.current.bindings, event)
      if (!binding) return
      if (layer === 'global' && !canFireGlobalShortcut(event, binding)) return
      if (capture) event.stopPropagation()
      fireKeyBinding(event, binding)
    }

    window.addEventListener('keydown', onKeyDown, { capture })
    const withdraw = registerLiveBindings(() =>
      guardedAnnouncements(latest.current.bindings, { layer, ...guards() }),
    )
    return () => {
      window.removeEventListener('keydown', onKeyDown, { capture })
      withdraw()
    }
  }, [enabled, layer, phase, ownerRef])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list is what there is to tell
  useEffect(() => {
    if (enabled) notifyLiveBindingSubscribers()
  }, [enabled, bindings])
}
