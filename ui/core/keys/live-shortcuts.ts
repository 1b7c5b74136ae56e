import { type KeyAction, type KeyDisplayGroup, keyCatalog } from '@/shared/contracts/keys/catalog'
import { type KeyChord, normalizeKey } from '@/shared/contracts/keys/chord'
import { createListeners } from '@/ui/core/listeners/listeners'
import { batchKeyGuards } from './guard-batch'
import type { LiveBinding } from './key-binding'
import { subscribeOverlayState } from './overlays'

/** Tells what its part of the page offers right now; asked on every read. */
export type LiveBindingProvider = () => readonly LiveBinding[]

/** The groups of the live shortcuts, in the order in which panels show them. */
export const keyDisplayGroups: readonly { readonly id: KeyDisplayGroup; readonly label: string }[] = [
  { id: 'list', label: '列表' },
  { id: 'session', label: '学习' },
  { id: 'word', label: '当前单词' },
  { id: 'reading', label: '阅读与栏目' },
  { id: 'page', label: '本页' },
  { id: 'search', label: '搜索' },
  { id: 'note', label: '笔记' },
  { id: 'global', label: '全局' },
  { id: 'window', label: '窗口' },
]

const providers = new Set<LiveBindingProvider>()
/** Which shortcuts work depends on the focus and on what lies over the page, so both are watched meanwhile. */
const subscribers = createListeners(() => {
  document.addEventListener('focusin', notifyLiveBindingSubscribers)
  document.addEventListener('focusout', notifyLiveBindingSubscribers)
  const stopWatchingOverlays = subscribeOverlayState(notifyLiveBindingSubscribers)
  return () => {
    document.removeEventListener('focusin', notifyLiveBindingSubscribers)
    document.removeEventListener('focusout', notifyLiveBindingSubscribers)
    stopWatchingOverlays()
  }
})
let lastRead: { readonly focused: Element | null; readonly bindings: readonly LiveBinding[] } | undefined

/** Subscribers read again after this; call it when what a provider offers has changed. */
export function notifyLiveBindingSubscribers(): void {
  lastRead = undefined
  subscribers.notify()
}

export const subscribeLiveShortcuts = subscribers.subscribe

export function registerLiveBindings(provider: LiveBindingProvider): () => void {
  const ownProvider = () => provider()
  providers.add(ownProvider)
  notifyLiveBindingSubscribers()
  return () => {
    if (providers.delete(ownProvider)) notifyLiveBindingSubscribers()
  }
}

/** Asks every provider, but only once for all the hints that are drawn in one go. */
function readLiveBindings(): readonly LiveBinding[] {
  const focused = document.activeElement
  if (lastRead?.focused === focused) return lastRead.bindings
  const bindings = batchKeyGuards(() => [...providers].flatMap((provider) => provider()))
  lastRead = { focused, bindings }
  queueMicrotask(() => {
    lastRead = undefined
  })
  return bindings
}

interface Remembered {
  readonly signature: string
  readonly binding: LiveBinding | undefined
}

const lastGiven = new Map<string, Remembered>()

/** The same object as long as nothing about it changes, so that what shows it need not draw anew. */
export function liveBindingFor(action: KeyAction, chordKey?: string): LiveBinding | undefined {
  const binding = readLiveBindings()
    .filter((candidate) => candidate.action === action)
    .map((candidate) => ({ ...candidate, chords: chordsWithKey(candidate.chords, chordKey) }))
    .find((candidate) => candidate.chords.length > 0)

  const signature = binding ? JSON.stringify([binding.label, binding.chords]) : ''
  const place = `${action}#${chordKey ?? ''}`
  const earlier = lastGiven.get(place)
  if (earlier?.signature === signature) return earlier.binding
  lastGiven.set(place, { signature, binding })
  return binding
}

function chordsWithKey(chords: readonly KeyChord[], key: string | undefined): readonly KeyChord[] {
  return key === undefined ? chords : chords.filter((chord) => chord.key === normalizeKey(key))
}

export interface LiveShortcutGroup {
  readonly group: KeyDisplayGroup
  readonly label: string
  readonly keys: readonly LiveBinding[]
}

/** Everything the keyboard does at this moment, each action once, the main ones of a group first. */
export function liveShortcutGroups(): LiveShortcutGroup[] {
  const byAction = new Map<KeyAction, LiveBinding>()
  for (const binding of readLiveBindings()) {
    if (binding.chords.length > 0 && !byAction.has(binding.action)) byAction.set(binding.action, binding)
  }
  return keyDisplayGroups
    .map(({ id, label }) => {
      const keys = [...byAction.values()].filter(({ action }) => keyCatalog[action].group === id)
      const isMain = ({ action }: LiveBinding) => keyCatalog[action].level === 'primary'
      return {
        group: id,
        label,
        keys: [...keys.filter(isMain), ...keys.filter((binding) => !isMain(binding))],
      }
    })
    .filter(({ keys }) => keys.length > 0)
}
