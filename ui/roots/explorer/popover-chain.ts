import type { MarkupPopoverLayer, MarkupPopoverRequest } from '@/ui/word/links/markup-popover'
import { markupSourceKey } from '@/ui/word/links/markup-source'
import type { PopoverPlacement } from './popover-placement'
import { markupTargetKey } from './shown-targets'

/** What a popover shows, and where it opens. */
export interface PopoverChainEntry {
  readonly request: MarkupPopoverRequest
  readonly placement: PopoverPlacement
}

/** The way from link to link. Its first entry stands beside the page's text, its last one beside the first. */
export interface PopoverChain {
  readonly entries: readonly PopoverChainEntry[]
  /** A link wasn't followed because the chain is full. */
  readonly limitHit: boolean
  /** The last change opened something. After the others the learner sees again what was there before. */
  readonly openedFresh: boolean
}

export const emptyChain: PopoverChain = { entries: [], limitHit: false, openedFresh: false }

/** The same word read in another place is another entry. */
export const markupEntryKey = ({ request }: PopoverChainEntry): string =>
  `${markupTargetKey(request)} ${markupSourceKey(request.source)}`

export const primaryOf = ({ entries }: PopoverChain): PopoverChainEntry | undefined => entries[0]

export const secondaryOf = ({ entries }: PopoverChain): PopoverChainEntry | undefined =>
  entries.length > 1 ? entries.at(-1) : undefined

/** What a link in the layer would open in vain. */
export function shownThrough({ entries }: PopoverChain, layer: MarkupPopoverLayer): readonly string[] {
  const passed = layer === 'primary' ? entries.slice(0, 1) : entries
  return passed.map(({ request }) => markupTargetKey(request))
}
