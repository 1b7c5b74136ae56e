/*
 * Draws up to two decorative plates behind the children of a group: one goes to the item under the
 * pointer, the other stays with the selected item. Pointer events bubble to the group, which keeps
 * the item it finds in state. The geometry hooks take that element, or the selector, and Plate
 * turns what they answer into inline styles. Both hooks get the same mutation count, so a change
 * among the items reaches both plates.
 */
import { useRender } from '@base-ui/react/use-render'
import { type PointerEvent, type ReactNode, useState } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { HOVER_PLATE_ITEM } from './hover-plate-item'
import type { TrackedGeometry } from './tracked-geometry'
import { useMutationCount } from './use-mutation-count'
import { useTrackedElementGeometry } from './use-tracked-geometry'

export interface HoverPlateGroupProps extends Omit<useRender.ComponentProps<'div'>, 'className'> {
  readonly className?: string
  readonly plateClassName?: string
  /** Finds the selected item. The hover plate never lies under it. */
  readonly selectedSelector?: string
  /** Draws a second plate, under the selected item. */
  readonly selectedPlateClassName?: string
}

const itemChanges = { subtree: true, childList: true, attributeFilter: ['data-active'] }

/** A soft ground that glides under whichever item the pointer is over. */
export function HoverPlateGroup({
  ref,
  render,
  className,
  plateClassName = 'bg-accent',
  selectedSelector,
  selectedPlateClassName,
  onPointerOver,
  onPointerLeave,
  children,
  ...rest
}: HoverPlateGroupProps) {
  // Kept in state and not in a plain ref, so that mounting the div renders again and the hooks
  // below receive the element. In the first render it is null.
  const [group, setGroup] = useState<HTMLDivElement | null>(null)
  const [hovered, setHovered] = useState<HTMLElement | null>(null)
  const changes = [useMutationCount(group, itemChanges)]
  const hoverGeometry = useTrackedElementGeometry(group, hovered, changes)
  const selectedGeometry = useTrackedElementGeometry(
    group,
    selectedPlateClassName === undefined ? null : selectedSelector,
    changes,
  )
  // A removed item can linger in state until the pointer moves; isConnected keeps it from counting
  // as selected.
  const hoversSelected = Boolean(
    selectedSelector && hovered?.isConnected && hovered.matches(selectedSelector),
  )

  /** Over a gap between two items the plate stays where it is. */
  const followPointer = (event: PointerEvent<HTMLDivElement>) => {
    const { currentTarget, target } = event
    const item = target instanceof Element ? target.closest<HTMLElement>(HOVER_PLATE_ITEM) : null
    // React lets events from a portal bubble up here although their target lies elsewhere in the
    // DOM, and closest may climb past the edge of the group. The contains check turns both away.
    if (item && currentTarget.contains(item)) setHovered(item)
    else if (isOverSelectedPopup(currentTarget, target, selectedSelector)) setHovered(null)
    onPointerOver?.(event)
  }
  const letGo = (event: PointerEvent<HTMLDivElement>) => {
    setHovered(null)
    onPointerLeave?.(event)
  }

  const content: ReactNode = (
    <>
      {selectedPlateClassName !== undefined && (
        <Plate kind="selected" geometry={selectedGeometry} className={selectedPlateClassName} shown />
      )}
      <Plate kind="hover" geometry={hoverGeometry} className={plateClassName} shown={!hoversSelected} />
      {children}
    </>
  )

  return useRender<Record<string, unknown>, HTMLDivElement>({
    defaultTagName: 'div',
    render,
    ref: ref ? [ref, setGroup] : setGroup,
    props: {
      'data-hover-plate-group': '',
      ...rest,
      onPointerOver: followPointer,
      onPointerLeave: letGo,
      className: mergeClassNames('relative isolate', className),
      children: content,
    },
  })
}

/** A popup counts as part of the group, so that nothing tells when the pointer has left for it or when it closes. */
function isOverSelectedPopup(group: Element, target: EventTarget, selectedSelector?: string): boolean {
  // A target inside the group that belongs to no item is a gap, not a popup; answering false
  // leaves the plate in place.
  if (!selectedSelector || !(target instanceof Element) || group.contains(target)) return false
  return group.querySelector(selectedSelector)?.ariaExpanded === 'true'
}

interface PlateProps {
  readonly kind: 'hover' | 'selected'
  readonly geometry: TrackedGeometry
  readonly className: string
  readonly shown: boolean
}

/**
 * A plate that is not ready or not shown stays mounted at opacity 0; otherwise undefined leaves
 * the opacity to the classes. The maximum width stops it at the right edge: with x at 120 in a
 * group 300 px wide, it gets 180 px at most.
 */
function Plate({ kind, geometry, className, shown }: PlateProps) {
  const { x, y, width, height, borderRadius, ready, phase, motion } = geometry
  return (
    <div
      aria-hidden="true"
      data-hover-plate={kind}
      data-phase={phase}
      data-motion={motion}
      className={className}
      style={{
        translate: `${x}px ${y}px`,
        width,
        height,
        maxWidth: `max(0px, 100% - ${x}px)`,
        borderRadius,
        opacity: ready && shown ? undefined : 0,
      }}
    />
  )
}
