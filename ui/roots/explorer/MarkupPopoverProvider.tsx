import { type ReactNode, useContext, useEffect, useMemo, useState } from 'react'
import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'
import { whenAtRest } from '@/ui/kit/surfaces/when-at-rest'
import { MarkupPopoverControllerContext, MarkupPopoverLayerContext } from '@/ui/word/links/markup-popover'
import { createLazyPopovers } from './lazy-popovers'
import type { MarkupPopovers } from './MarkupPopovers'
import { markupTargetKey, ShownMarkupTargets } from './shown-targets'

export interface LockedTarget {
  readonly targetType: MarkupTargetType
  readonly targetId: string
}

export interface MarkupPopoverProviderProps {
  readonly children: ReactNode
  /** What no link inside may open, such as the root whose view this is. */
  readonly lockedTargets?: readonly LockedTarget[]
  /** Where the links stand. What they have opened closes when it becomes another. */
  readonly place?: string | boolean
}

const noTargets: readonly LockedTarget[] = []

/** Lets the links inside open popovers: one beside the text, and one beside that. */
export function MarkupPopoverProvider({
  children,
  lockedTargets = noTargets,
  place,
}: MarkupPopoverProviderProps) {
  const [Popovers, setPopovers] = useState<typeof MarkupPopovers>()
  const [lazy] = useState(() =>
    createLazyPopovers(async () => {
      const loaded = await import('./MarkupPopovers')
      setPopovers(() => loaded.MarkupPopovers)
    }),
  )
  useEffect(() => whenAtRest(lazy.load), [lazy])

  const around = useContext(ShownMarkupTargets)
  const shownTargets = useMemo(
    () => [...around, ...lockedTargets.map(markupTargetKey)],
    [around, lockedTargets],
  )
  return (
    <MarkupPopoverControllerContext value={lazy.controller}>
      <ShownMarkupTargets value={shownTargets}>
        <MarkupPopoverLayerContext value="page">{children}</MarkupPopoverLayerContext>
        {Popovers && <Popovers lazy={lazy} place={place} />}
      </ShownMarkupTargets>
    </MarkupPopoverControllerContext>
  )
}
