/*
 * Draws a chain of popovers in two layers that read one store, the secondary nested in the
 * primary. Opening, closing and going back all run as actions through the stack, so the popover
 * components follow the chain and hold no open state of their own. Links reach the stack through
 * the lazy controller, to which it is connected once mounted. The stack in turn reads its
 * surroundings from a ref at the moment of an action.
 */
import { useContext, useId, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useStore } from 'zustand'
import { Popover } from '@/ui/kit/popups/popover'
import {
  PresentationProvider,
  PresentationSlot,
  usePresentationGen,
} from '@/ui/word/playback/PresentationSlot'
import {
  usePresentationProviderGens,
  usePresentationProviderLifecycle,
} from '@/ui/word/playback/use-presentation-provider'
import { createPopoverStack, type PopoverStack } from './create-popover-stack'
import type { LazyPopovers } from './lazy-popovers'
import { MarkupPopoverContent, type MarkupPopoverContentProps } from './MarkupPopoverContent'
import { emptyChain, type PopoverChain, primaryOf, secondaryOf, shownThrough } from './popover-chain'
import { ShownMarkupTargets } from './shown-targets'

interface MarkupPopoversProps {
  readonly lazy: LazyPopovers
  readonly place: string | boolean | undefined
}

/** The first popover of the chain, and inside it the last one, which stands beside it. */
export function MarkupPopovers({ lazy, place }: MarkupPopoversProps) {
  const providerId = useId()
  usePresentationProviderLifecycle(providerId)
  const seen = usePresentationProviderGens(providerId)
  const parentGen = usePresentationGen()?.id ?? null
  const shownTargets = useContext(ShownMarkupTargets)
  const latest = useRef({ seen, parentGen, shownTargets })
  // Has no dependency list on purpose: it runs after each commit, so an action is checked against
  // what is on screen and not against a render that was never committed.
  useLayoutEffect(() => {
    latest.current = { seen, parentGen, shownTargets }
  })

  // Made once per mount, because the stack holds the open chain and the way back to the first
  // link. A new one on a later render would forget both.
  const [stack] = useState(() => {
    const { getHandle } = lazy.controller
    return createPopoverStack({ providerId, getHandle, surroundings: () => latest.current })
  })
  // Connecting at once opens a link that was pressed before the popovers were loaded. The returned
  // function disconnects on unmount, after which a press is remembered and triggers loading again.
  useLayoutEffect(() => lazy.connect(stack.openFromTrigger), [lazy, stack])

  const lastPlace = useRef(place)
  // The ref starts with the first place, so mounting closes nothing, not even a popover that the
  // effect above has just opened. Only a later change, say from 'a' to 'b', closes the chain.
  useLayoutEffect(() => {
    if (place !== lastPlace.current) stack.dispatch({ kind: 'closeAll' })
    lastPlace.current = place
  }, [stack, place])

  return (
    <PresentationProvider id={providerId}>
      <ChainPopover
        stack={stack}
        layer="primary"
        finalFocus={stack.returnFocus}
        nestedPopoverSlot={
          <ChainPopover stack={stack} layer="secondary" onBack={() => stack.dispatch({ kind: 'pop' })} />
        }
      />
    </PresentationProvider>
  )
}

interface ChainPopoverProps
  extends Pick<MarkupPopoverContentProps, 'layer' | 'onBack' | 'finalFocus' | 'nestedPopoverSlot'> {
  readonly stack: PopoverStack
}

/**
 * `triggersOn` names the layer whose links open the popover, not the popover's own layer: the
 * secondary one hangs on the handle of 'primary'.
 */
const layers = {
  primary: { triggersOn: 'page', entryOf: primaryOf, closing: { kind: 'closePrimary' } },
  secondary: { triggersOn: 'primary', entryOf: secondaryOf, closing: { kind: 'closeSecondary' } },
} as const

function ChainPopover({ stack, layer, ...content }: ChainPopoverProps) {
  const { chainStore, getHandle, dispatch, changeOpen } = stack
  const { triggersOn, entryOf, closing } = layers[layer]
  const chain = useStore(chainStore)
  // The chain alone decides this. Below, requests of the component to open are ignored, and those
  // to close become actions, which the stack may refuse.
  const open = entryOf(chain) !== undefined
  // A popover fades out with what it showed.
  const [lastChain, setLastChain] = useState<PopoverChain>(chain)
  // Setting state while rendering is sound here, as the next pass finds both chains equal and
  // stops. Once closed, `lastChain` stays as it was until the fading is complete, and is then
  // emptied.
  if (open && chain !== lastChain) setLastChain(chain)
  const drawn = open ? chain : lastChain
  const entry = entryOf(drawn)
  const around = useContext(ShownMarkupTargets)
  // Memoised because a new array on each render would redraw whatever reads this context.
  const shownTargets = useMemo(() => [...around, ...shownThrough(drawn, layer)], [around, drawn, layer])

  return (
    <Popover
      handle={getHandle(triggersOn)}
      open={open}
      onOpenChange={(isOpen, details) => isOpen || changeOpen(closing, details)}
      onOpenChangeComplete={(isOpen) => isOpen || setLastChain(emptyChain)}
    >
      {entry && (
        <PresentationSlot slot={layer}>
          <ShownMarkupTargets value={shownTargets}>
            <MarkupPopoverContent
              {...content}
              layer={layer}
              target={entry.request}
              anchor={entry.placement.anchor}
              positionSide={entry.placement.side}
              positionAlign={entry.placement.align}
              open={open}
              onOpenChange={(isOpen) => isOpen || dispatch(closing)}
              onCloseAll={() => dispatch({ kind: 'closeAll' })}
              breadcrumb={layer === 'secondary' ? breadcrumbOf(drawn, dispatch) : undefined}
              limitHintVisible={layer === 'secondary' && drawn.limitHit}
            />
          </ShownMarkupTargets>
        </PresentationSlot>
      )}
    </Popover>
  )
}

/** The way that the learner has come, each step of which leads back to it. */
function breadcrumbOf({ entries }: PopoverChain, dispatch: PopoverStack['dispatch']) {
  // For entries a, b and c, the last is current and gets no handler, while pressing b dispatches
  // `navigateTo` with index 1.
  return entries.map(({ request }, index) => {
    const current = index === entries.length - 1
    const onNavigate = current ? undefined : () => void dispatch({ kind: 'navigateTo', index })
    return { title: request.identifier, current, onNavigate }
  })
}
