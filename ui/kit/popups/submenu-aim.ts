import { createContext, type PointerEvent, useMemo, useRef, useState } from 'react'
import { flushSync } from 'react-dom'

const SAMPLE_MS = 100

interface Point {
  readonly x: number
  readonly y: number
}

interface Sample extends Point {
  readonly time: number
}

type Box = Pick<DOMRect, 'left' | 'right' | 'top' | 'bottom'>

/** The pointer's way over the last tenth of a second. */
export function pointerAimTracker() {
  let samples: readonly Sample[] = []
  const keepRecent = (now: number) => {
    samples = samples.filter(({ time }) => now - time <= SAMPLE_MS)
  }
  return {
    add(sample: Sample) {
      keepRecent(sample.time)
      samples = [...samples, sample]
    },
    oldest(now: number): Sample | undefined {
      keepRecent(now)
      return samples[0]
    },
  }
}

/** Whether the way from one point to the other leads on into the panel, which stands to the left or right of it. */
export function isHeadingInto(panel: Box, from: Point, to: Point): boolean {
  const panelIsRight = panel.left >= to.x
  const edge = panelIsRight ? panel.left : panel.right
  const moved = to.x - from.x
  if (moved === 0 || moved > 0 !== panelIsRight) return false
  const arrivesAt = from.y + ((to.y - from.y) * (edge - from.x)) / moved
  return arrivesAt >= panel.top && arrivesAt <= panel.bottom
}

export interface SubmenuAim {
  /** A submenu of this menu is open. */
  readonly warm: boolean
  /** The pointer was on its way to that submenu when it came upon another trigger. */
  readonly aiming: boolean
  readonly registerPanel: (panel: Element) => () => void
  readonly trackPointer: (event: PointerEvent) => void
  readonly settleAim: (event: PointerEvent) => void
}

export const SubmenuAimContext = createContext<SubmenuAim | null>(null)

/** A menu's knowledge of where the pointer is going: across other items to the open submenu, or to one of them. */
export function useSubmenuAim(): SubmenuAim {
  const [warm, setWarm] = useState(false)
  const [aiming, setAiming] = useState(false)
  const panels = useRef<readonly Element[]>([])
  const tracker = useRef(pointerAimTracker())

  const operations = useMemo(() => {
    const changePanels = (next: readonly Element[]) => {
      panels.current = next
      setWarm(next.length > 0)
    }
    const isAiming = ({ pointerType, timeStamp, clientX, clientY }: PointerEvent) => {
      const panel = panels.current.at(-1)
      const from = tracker.current.oldest(timeStamp)
      if (!panel || !from || pointerType !== 'mouse') return false
      return isHeadingInto(panel.getBoundingClientRect(), from, { x: clientX, y: clientY })
    }
    return {
      registerPanel(panel: Element) {
        changePanels([...panels.current, panel])
        return () => changePanels(panels.current.filter((other) => other !== panel))
      },
      trackPointer({ pointerType, clientX: x, clientY: y, timeStamp: time }: PointerEvent) {
        if (pointerType === 'mouse') tracker.current.add({ x, y, time })
      },
      /** The trigger's own hover handling comes with the mouse event right after: by then the answer must stand. */
      settleAim(event: PointerEvent) {
        flushSync(() => setAiming(isAiming(event)))
      },
    }
  }, [])

  return useMemo(() => ({ warm, aiming, ...operations }), [warm, aiming, operations])
}
