import type { VisibleSlot } from '@/ui/word/playback/presentation-gens'
import {
  emptyChain,
  markupEntryKey,
  type PopoverChain,
  type PopoverChainEntry,
  primaryOf,
  secondaryOf,
} from './popover-chain'

export type PopoverChainAction =
  | { readonly kind: 'start' | 'replaceSecondary' | 'push'; readonly entry: PopoverChainEntry }
  | { readonly kind: 'navigateTo'; readonly index: number }
  | { readonly kind: 'pop' | 'closeSecondary' | 'closePrimary' | 'closeAll' | 'rejectClose' }

/** The first popover and ten jumps. */
const CAPACITY = 11

type Entries = PopoverChain['entries']

const opened = (entries: Entries): PopoverChain => ({ entries, limitHit: false, openedFresh: true })
const restored = (entries: Entries): PopoverChain => ({ entries, limitHit: false, openedFresh: false })

function changeChain(chain: PopoverChain, action: PopoverChainAction): PopoverChain {
  const { entries, limitHit } = chain
  const primary = primaryOf(chain)
  switch (action.kind) {
    case 'start':
      return opened([action.entry])
    case 'replaceSecondary': {
      const { entry } = action
      if (!primary) return opened([entry])
      return markupEntryKey(primary) === markupEntryKey(entry) ? chain : opened([primary, entry])
    }
    case 'push': {
      const key = markupEntryKey(action.entry)
      if (entries.some((entry) => markupEntryKey(entry) === key)) return chain
      const hasRoom = entries.length > 0 && entries.length < CAPACITY
      return hasRoom ? opened([...entries, action.entry]) : { ...chain, limitHit: true }
    }
    case 'pop':
      return restored(entries.slice(0, Math.max(1, entries.length - 1)))
    case 'navigateTo': {
      const last = entries.length - 1
      const index = Math.max(0, Math.min(action.index, last))
      return index >= last && !limitHit ? chain : restored(entries.slice(0, index + 1))
    }
    case 'closeSecondary':
      return restored(entries.slice(0, 1))
    case 'closePrimary':
    case 'closeAll':
      return emptyChain
    case 'rejectClose':
      return chain
  }
}

function isSameChain(a: PopoverChain, b: PopoverChain): boolean {
  return (
    a.limitHit === b.limitHit &&
    a.openedFresh === b.openedFresh &&
    a.entries.map(markupEntryKey).join('\n') === b.entries.map(markupEntryKey).join('\n')
  )
}

/** Says of each popover whether the learner sees it for the first time: only then may its word sound by itself. */
function describeVisibleSlots(next: PopoverChain, previous: PopoverChain): readonly VisibleSlot[] {
  const primary = primaryOf(next)
  const secondary = secondaryOf(next)
  if (!primary) return []
  const first = { slot: 'primary', entryKey: markupEntryKey(primary) } as const
  const reason = next.openedFresh ? 'opened' : 'restored'
  if (!secondary) return [{ ...first, reason }]

  // What stood alone is still the same showing when another popover opens beside it.
  const [before, ...others] = previous.entries
  const stoodAlone = before && others.length === 0 && markupEntryKey(before) === first.entryKey
  return [
    { ...first, reason: stoodAlone && !previous.openedFresh ? 'restored' : 'opened' },
    { slot: 'secondary', entryKey: markupEntryKey(secondary), reason },
  ]
}

/** What becomes of the chain. A link that finds it full is refused, but the learner is told so. */
export function projectPopoverChain(chain: PopoverChain, action: PopoverChainAction) {
  const changed = changeChain(chain, action)
  // Another link to what is shown takes it over, with its place and with what runs when it goes.
  const next = action.kind !== 'start' && isSameChain(changed, chain) ? chain : changed
  const accepted = next !== chain && !next.limitHit
  return { accepted, next, visible: describeVisibleSlots(next, chain) }
}
