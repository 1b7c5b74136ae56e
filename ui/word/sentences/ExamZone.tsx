// NOT BUILT
import type { SentencePanelProps } from './zone-props'

export function ExamZone(_props: SentencePanelProps) {
  return null
}
