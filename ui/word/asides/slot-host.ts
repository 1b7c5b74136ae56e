import { useCallback, useState } from 'react'
import type { Occupy } from './aside-context'

/** Whether any content uses a part of its panel right now. */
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
