import { useLayoutEffect, useRef } from 'react'

interface SlotPlaceProps {
  readonly host: HTMLElement
  readonly isOccupied: boolean
}

/**
 * Where the host stands. It comes before the content in the tree, and is as wide without a row as with one: so a new
 * row finds its width before anything is painted.
 */
export function SlotPlace({ host, isOccupied }: SlotPlaceProps) {
  const placeRef = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    placeRef.current?.append(host)
    return () => host.remove()
  }, [host])
  return <div ref={placeRef} className={isOccupied ? 'min-w-0 flex-1' : 'invisible absolute inset-x-0'} />
}
