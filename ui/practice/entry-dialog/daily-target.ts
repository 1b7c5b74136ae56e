import { formatCount } from '@/ui/core/phrases/numbers'
import { limitBounds } from '@/ui/session/queues/rage-config'

type TargetBounds = ReturnType<typeof limitBounds>

/** Rage practice is to be faster than the plan, and can't pass more words than there are. */
export function dailyTargetBounds(baseline: number | null, remainingCandidates: number | null): TargetBounds {
  const min = baseline ?? 1
  return limitBounds(min, remainingCandidates ?? min)
}

/** Without bounds they aren't known yet. */
export function dailyTargetNote(bounds?: TargetBounds): string {
  const range = bounds && `，可以填 ${formatCount(bounds.min)} 到 ${formatCount(bounds.max)}`
  return `每天要过的词数${range ?? ''}。`
}

/** Why the target goes no further. */
export function boundMessage(bound: keyof TargetBounds, { min, max }: TargetBounds): string {
  return bound === 'min'
    ? `不能低于每日基线 ${formatCount(min)} 词：基线是规划模式把整本词书摊到每天的平均量，狂暴要比规划快。`
    : `不能超过剩余候选 ${formatCount(max)} 词：剩下的词不够这么多。`
}
