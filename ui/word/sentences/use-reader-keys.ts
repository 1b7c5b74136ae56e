/*
 * Listens on the window for the keys of one catalog binding and turns them into steps of -1 or 1.
 * The same filtered bindings serve the key handler and the live announcements, so the two can't
 * disagree about which keys work. Whether the panel is within reach is asked anew at each key
 * press and each announcement, while a change of neighbours or of onStep takes everything down and
 * registers it again.
 */
import { type RefObject, useEffect } from 'react'
import {
  bindingFromCatalog,
  findBindingForEvent,
  fireKeyBinding,
  guardedAnnouncements,
  type KeyBinding,
} from '@/ui/core/keys/key-binding'
import { canFirePageShortcut } from '@/ui/core/keys/key-guards'
import { registerLiveBindings } from '@/ui/core/keys/live-shortcuts'
import type { ReaderStep } from './reader-view'

const stepsByKey: Readonly<Record<string, ReaderStep>> = { ArrowLeft: -1, ArrowRight: 1 }

/** A hidden wing keeps its reader, which must leave the keys to others. */
const isWithinReach = (panel: HTMLElement | null): boolean =>
  panel !== null && panel.closest('[inert]') === null && panel.checkVisibility()

function stepBinding(canStep: (step: ReaderStep) => boolean, run: (step: ReaderStep) => void): KeyBinding {
  const binding = bindingFromCatalog('session.sentence', (key) => {
    // A key outside the table gives undefined. The steps are -1 and 1, both truthy, so the check
    // drops no real one.
    const step = stepsByKey[key]
    if (step) run(step)
  })
  // On the last explanation hasNext is false: ArrowRight maps to 1, canStep(1) is false, and the
  // key drops out of chords and announce alike.
  const leadsSomewhere = ({ key }: { readonly key: string }) => {
    const step = stepsByKey[key]
    return step !== undefined && canStep(step)
  }
  return {
    ...binding,
    chords: binding.chords.filter(leadsSomewhere),
    announce: binding.announce.filter(leadsSomewhere),
  }
}

interface ReaderKeys {
  readonly panelRef: RefObject<HTMLElement | null>
  readonly hasPrevious: boolean
  readonly hasNext: boolean
  readonly onStep: (step: ReaderStep) => void
}

/** Takes the keys for the previous and the next explanation, each only while there is one. */
export function useReaderKeys({ panelRef, hasPrevious, hasNext, onStep }: ReaderKeys): void {
  useEffect(() => {
    const bindings = [stepBinding((step) => (step === 1 ? hasNext : hasPrevious), onStep)]

    function onKeyDown(event: KeyboardEvent): void {
      const binding = findBindingForEvent(bindings, event)
      // All three checks come before firing, so a key that isn't for this panel passes through
      // untouched.
      if (!binding || !canFirePageShortcut(event) || !isWithinReach(panelRef.current)) return
      fireKeyBinding(event, binding)
    }

    window.addEventListener('keydown', onKeyDown)
    // Handed over as a function, since a wing can be hidden without this effect running again.
    const withdraw = registerLiveBindings(() =>
      isWithinReach(panelRef.current) ? guardedAnnouncements(bindings, { layer: 'page' }) : [],
    )
    // Both must go together, or a replaced set would go on answering with an old onStep. A caller
    // that passes a new function on each render pays for this on each render.
    return () => {
      window.removeEventListener('keydown', onKeyDown)
      withdraw()
    }
  }, [panelRef, hasPrevious, hasNext, onStep])
}
