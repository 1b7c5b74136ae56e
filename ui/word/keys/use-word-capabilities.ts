import { type RefObject, useLayoutEffect, useRef } from 'react'
import { notifyLiveBindingSubscribers } from '@/ui/core/keys/live-shortcuts'
import { registerWordCapabilities, type WordCapabilities } from './word-capabilities'

/** Offers the word that the container shows to the word keys. The callbacks may change with every render. */
export function useWordCapabilities(
  container: Element | null | RefObject<Element | null>,
  { home, read, favorite, deepLearn }: Readonly<WordCapabilities>,
  enabled = true,
): void {
  const latest = useRef<WordCapabilities>({})
  useLayoutEffect(() => {
    Object.assign(latest.current, { home, read, favorite, deepLearn })
  })

  const offered = [read, favorite, deepLearn].map(Boolean).join('|')
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of what is offered is what there is to tell
  useLayoutEffect(() => {
    if (enabled) notifyLiveBindingSubscribers()
  }, [offered])

  useLayoutEffect(() => {
    const element = container && 'current' in container ? container.current : container
    if (enabled && element) return registerWordCapabilities(element, latest.current)
  }, [container, enabled])
}
