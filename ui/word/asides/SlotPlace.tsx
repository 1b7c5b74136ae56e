import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { Occupy } from './aside-context'

export function useOccupancy(): readonly [isOccupied: boolean, occupy: Occupy] {
  const [count, setCount] = useState(0)
  const occupy = useCallback(() => {
    setCount((before) => before + 1)
    return () => setCount((before) => before - 1)
  }, [])
  return [count > 0, occupy]
}

/**
 * An element for rows that content draws elsewhere in its panel. It exists from the first render on, so that such a
 * row is drawn once and finds its width at once. While one content fades into the next, only the newer row shows.
 */
export function useSlotHost(className: string): HTMLElement {
  const [host] = useState(() => {
    const element = document.createElement('div')
    element.className = `${className} [&>:not(:last-child)]:hidden`
    return element
  })
  return host
}

interface SlotPlaceProps {
  readonly host: HTMLElement
  readonly hidden: boolean
  readonly className?: string
}

/** Where the host stands. It must come before the content in the tree, or the rows measure themselves too early. */
export function SlotPlace({ host, hidden, className }: SlotPlaceProps) {
  const placeRef = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    placeRef.current?.append(host)
    return () => host.remove()
  }, [host])
  return (
    <div ref={placeRef} hidden={hidden} className={mergeClassNames(!hidden && 'min-w-0 flex-1', className)} />
  )
}
