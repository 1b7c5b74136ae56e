import { useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { motivationLine, softTargetText } from './motivation'
import type { OutcomeView } from './outcome-view'
import type { SettlementSnapshot } from './settlement-state'

/** What the learner is told under the title, if there is anything to say. */
export function motivationContent(
  { softTargetNotice, completion }: Pick<SettlementSnapshot, 'softTargetNotice' | 'completion'>,
  { motivationRate }: Pick<OutcomeView, 'motivationRate'>,
) {
  if (softTargetNotice) return <span role="status">{softTargetText(softTargetNotice)}</span>
  if (completion.kind !== 'day' || motivationRate === null) return null
  return <MotivationLine side={completion.side} rate={motivationRate} />
}

interface MotivationLineProps {
  readonly side: Side
  readonly rate: number
}

/** Drawn once: the line that a learner is reading doesn't change. */
function MotivationLine({ side, rate }: MotivationLineProps) {
  const [line] = useState(() => motivationLine(side, rate))
  return <span>{line}</span>
}
