import { type ReactNode, useLayoutEffect, useState } from 'react'
import { type Announcer, createAnnouncer } from '@/ui/core/listeners/announcer'
import { usePrefersReducedMotion } from './reduced-motion'

const WARM_MS = 400

interface OverlayGroup {
  present: number
  lastLeftAt: number
  readonly changes: Announcer<{ readonly overlay: symbol; readonly opened: boolean }>
}

const groups = new Map<string, OverlayGroup>()

function overlayGroup(name: string): OverlayGroup {
  const group = groups.get(name) ?? {
    present: 0,
    lastLeftAt: Number.NEGATIVE_INFINITY,
    changes: createAnnouncer(),
  }
  groups.set(name, group)
  return group
}

/** Whether an overlay of the group is showing, or was a moment ago. */
export function isOverlayGroupWarm(name: string): boolean {
  const { present, lastLeftAt } = overlayGroup(name)
  return present > 0 || performance.now() - lastLeftAt < WARM_MS
}

/** `enter` opens without animation, since the eye is there already; `swap` makes way for a newer overlay at once. */
export type WarmState = 'enter' | 'swap' | undefined

export interface WarmOpenGroupProps {
  readonly group?: string
  /** Draws the overlay, with the state as its `data-warm` and `warmOpenClasses` among its classes. */
  readonly children: (warm: WarmState) => ReactNode
}

export function WarmOpenGroup({ group: name = 'overlay', children }: WarmOpenGroupProps): ReactNode {
  const reducedMotion = usePrefersReducedMotion()
  const [startedWarm] = useState(() => isOverlayGroupWarm(name))
  const [swapped, setSwapped] = useState(false)

  useLayoutEffect(() => {
    const group = overlayGroup(name)
    const self = Symbol(name)
    const newer = new Set<symbol>()

    group.changes.announce({ overlay: self, opened: true })
    const stopListening = group.changes.subscribe(({ overlay, opened }) => {
      if (opened) newer.add(overlay)
      else newer.delete(overlay)
      setSwapped(newer.size > 0)
    })
    group.present += 1
    return () => {
      stopListening()
      group.changes.announce({ overlay: self, opened: false })
      group.present -= 1
      group.lastLeftAt = performance.now()
    }
  }, [name])

  if (reducedMotion) return children(undefined)
  return children(swapped ? 'swap' : startedWarm ? 'enter' : undefined)
}

export const warmOpenClasses = [
  'data-[warm=enter]:data-open:animate-none data-[warm=enter]:data-open:transition-none',
  'data-[warm=swap]:[animation-duration:0s] data-[warm=swap]:[transition-duration:0s]',
  'data-[warm=swap]:data-closed:invisible',
].join(' ')
