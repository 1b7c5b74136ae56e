import { LateTip, type TippedElement } from '@/ui/kit/tooltips/LateTip'
import { unknownCountHint } from './vocabulary-entry'

interface UnknownCountTooltipProps {
  readonly count: number
  readonly children: TippedElement
}

/** Tells how often the learner didn't know a word. */
export function UnknownCountTooltip({ count, children }: UnknownCountTooltipProps) {
  const hint = unknownCountHint(count)
  return hint ? <LateTip text={hint}>{children}</LateTip> : children
}
