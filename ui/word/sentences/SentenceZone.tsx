// NOT BUILT
import type { SentencePanelProps } from './zone-props'

interface SentenceZoneProps extends SentencePanelProps {
  readonly form?: 'tabs' | 'long-only'
}

export function SentenceZone(_props: SentenceZoneProps) {
  return null
}
