import { toast } from 'sonner'
import { createStore } from 'zustand'
import { getHomeReturnFocus } from '@/ui/word/keys/word-capabilities'
import type {
  MarkupPopoverController,
  MarkupPopoverLayer,
  MarkupPopoverRequest,
} from '@/ui/word/links/markup-popover'
import {
  createPresentationNavProjector,
  type PresentationExpectation,
} from '@/ui/word/playback/presentation-navigation'
import { type CloseDetails, keepsMarkupPopoverOpen } from './keeps-popover-open'
import { emptyChain, type PopoverChain, primaryOf, secondaryOf, shownThrough } from './popover-chain'
import { placeMarkupPopover } from './popover-placement'
import { type PopoverChainAction, projectPopoverChain } from './project-popover-chain'
import { markupTargetKey } from './shown-targets'

/** What the popovers need to know of the place they are in, as it was last drawn. */
export interface PopoverSurroundings {
  /** The popovers that the learner sees and acts on. */
  readonly seen: PresentationExpectation
  /** The showing in which the links themselves stand. */
  readonly parentGen: number | null
  /** What is shown around already. */
  readonly shownTargets: readonly string[]
}

/** Links claim the popover they open. What else opens one must not leave it to a link that happens to be near. */
const NO_TRIGGER = ''

interface PopoverStackOptions {
  readonly providerId: string
  readonly getHandle: MarkupPopoverController['getHandle']
  readonly surroundings: () => PopoverSurroundings
}

/** The popovers of one provider: which are open, and what opens, changes and closes them. */
export function createPopoverStack({ providerId, getHandle, surroundings }: PopoverStackOptions) {
  const chainStore = createStore<PopoverChain>()(() => emptyChain)
  /** The link that opened the first popover, and the way back to the word around it. */
  let home: { readonly trigger: Element; readonly returnFocus: () => boolean } | undefined

  const navigate = createPresentationNavProjector<PopoverChain, PopoverChainAction>({
    providerId,
    getNav: chainStore.getState,
    setNav(next) {
      const { entries } = chainStore.getState()
      chainStore.setState(next)
      for (const entry of entries) if (!next.entries.includes(entry)) entry.request.onDismiss?.()
    },
    getParent: () => surroundings().parentGen,
    project: projectPopoverChain,
  })

  /** Says whether the action changed what is open. */
  function dispatch(action: PopoverChainAction): boolean {
    const expect = action.kind === 'start' ? undefined : surroundings().seen
    return navigate({ action, expect }) === 'applied'
  }

  function openOnPage(request: MarkupPopoverRequest, from: Element): void {
    const chain = chainStore.getState()
    const isOwnLink = from.matches('[aria-expanded="true"]')
    if (shownThrough(chain, 'page').includes(markupTargetKey(request))) {
      // Pressed again, a link closes what it has opened.
      if (isOwnLink && !secondaryOf(chain)) return
      toast('这就是当前正在展示的内容')
    }
    const placement = placeMarkupPopover(from, request.targetType, 'page')
    if (!dispatch({ kind: 'start', entry: { request, placement } })) {
      request.onDismiss?.()
      return
    }
    home = { trigger: from, returnFocus: getHomeReturnFocus(from) }
    if (!isOwnLink) getHandle('page').open(NO_TRIGGER)
  }

  /** Every popover of a chain keeps to the place from which the first one was opened. */
  function openFromPopover(
    request: MarkupPopoverRequest,
    from: Element,
    kind: 'replaceSecondary' | 'push',
  ): boolean {
    const first = primaryOf(chainStore.getState())?.request
    const entry = {
      request: {
        ...request,
        exampleScopeBookId: first?.exampleScopeBookId ?? request.exampleScopeBookId,
        sessionWordRead: first?.sessionWordRead ?? request.sessionWordRead,
        markEntry: first?.markEntry ?? request.markEntry,
      },
      placement: placeMarkupPopover(from, request.targetType, 'secondary'),
    }
    if (!dispatch({ kind, entry })) return false
    getHandle('primary').open(NO_TRIGGER)
    return true
  }

  /** False when nothing opens. */
  function openFromTrigger(request: MarkupPopoverRequest, from: Element, layer: MarkupPopoverLayer): boolean {
    if (!request.targetId) return false
    const passed = layer === 'page' ? [] : shownThrough(chainStore.getState(), layer)
    if ([...surroundings().shownTargets, ...passed].includes(markupTargetKey(request))) {
      request.onDismiss?.()
      return false
    }
    if (layer === 'primary') return openFromPopover(request, from, 'replaceSecondary')
    if (layer === 'secondary') return openFromPopover(request, from, 'push')
    openOnPage(request, from)
    return true
  }

  return {
    chainStore,
    dispatch,
    getHandle,
    openFromTrigger,
    /** A popover asks to close by itself. */
    changeOpen(closing: PopoverChainAction, details: CloseDetails): void {
      const isKept = keepsMarkupPopoverOpen(details, home?.trigger ?? null)
      if (!dispatch(isKept ? { kind: 'rejectClose' } : closing)) details.cancel()
    },
    /** Whether the first popover, when it has closed, still has to hand the focus back to its link. */
    returnFocus(): boolean {
      if (!home || primaryOf(chainStore.getState())) return true
      const { returnFocus } = home
      home = undefined
      return !hasFocusMovedOn() && !returnFocus()
    },
  }
}

/** Whoever closes popovers by pressing an input wants to type there. */
function hasFocusMovedOn(): boolean {
  const focused = document.activeElement
  return focused !== null && focused !== document.body && !focused.closest('[data-markup-popover-layer]')
}

export type PopoverStack = ReturnType<typeof createPopoverStack>
