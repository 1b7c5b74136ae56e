import {
  type KeyAction,
  type KeyVariant,
  lookupCatalogEntry,
  type ShortcutLevel,
} from '@/shared/contracts/keys/catalog'
import type { KeyChord, KeyPlatform } from '@/shared/contracts/keys/chord'
import { chordToKeyEvent, type KeyFacts, matchesChord } from './chord-match'
import {
  canFireGlobalShortcutFor,
  canFirePageShortcutFor,
  type KeySnapshot,
  type PageGuardOptions,
} from './key-guards'
import { detectKeyPlatform } from './key-platform'

/** An action of the catalogue with what it does on the screen that offers it. */
export interface KeyBinding {
  readonly action: KeyAction
  readonly label: string
  readonly chords: readonly KeyChord[]
  /** The chords shown to the learner. */
  readonly announce: readonly KeyChord[]
  readonly repeat: boolean
  readonly passThroughEditable: boolean
  readonly level: ShortcutLevel
  readonly run: (key: string) => void
}

/** An action with the chords that trigger it at this moment. */
export interface LiveBinding {
  readonly action: KeyAction
  readonly label: string
  readonly chords: readonly KeyChord[]
}

export type KeyLayer = 'page' | 'global'

export function bindingFromCatalog(
  action: KeyAction,
  run: (key: string) => void,
  variant?: KeyVariant,
): KeyBinding {
  const { spec, label, chords, announce } = lookupCatalogEntry(action, variant)
  return {
    action,
    label,
    chords,
    announce,
    repeat: spec.repeat ?? false,
    passThroughEditable: spec.passThroughEditable ?? false,
    level: spec.level,
    run,
  }
}

export function findBindingForEvent(
  bindings: readonly KeyBinding[],
  event: KeyFacts,
  platform: KeyPlatform = detectKeyPlatform(),
): KeyBinding | undefined {
  return bindings.find((binding) => binding.chords.some((chord) => matchesChord(event, chord, platform)))
}

/** A key that is held belongs to the binding all the while, but runs it again only when the binding repeats. */
export function fireKeyBinding(event: KeyboardEvent, binding: KeyBinding): void {
  event.preventDefault()
  if (!event.repeat || binding.repeat) binding.run(event.key)
}

export function announceableBindings(bindings: readonly KeyBinding[]): LiveBinding[] {
  return bindings
    .filter((binding) => binding.announce.length > 0)
    .map(({ action, label, announce }) => ({ action, label, chords: announce }))
}

/** What the bindings announce, less the chords that would do nothing with the focus where it is. */
export function guardedAnnouncements(
  bindings: readonly KeyBinding[],
  { layer, ...guards }: PageGuardOptions & { readonly layer: KeyLayer },
): LiveBinding[] {
  const platform = detectKeyPlatform()
  const wouldFire = (binding: KeyBinding, chord: KeyChord) => {
    const press: KeySnapshot = { ...chordToKeyEvent(chord, platform), target: document.activeElement }
    return layer === 'page' ? canFirePageShortcutFor(press, guards) : canFireGlobalShortcutFor(press, binding)
  }
  return announceableBindings(
    bindings.map((binding) => ({
      ...binding,
      announce: binding.announce.filter((chord) => wouldFire(binding, chord)),
    })),
  )
}
