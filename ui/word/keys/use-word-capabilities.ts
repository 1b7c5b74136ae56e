// NOT BUILT
import type { RefObject } from 'react'
import type { WordCapabilities } from './word-capabilities'

export function useWordCapabilities(
  _container: Element | null | RefObject<Element | null>,
  _capabilities: Readonly<WordCapabilities>,
  _enabled = true,
): void {}
