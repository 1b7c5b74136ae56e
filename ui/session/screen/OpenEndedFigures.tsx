import { formatCount } from '@/ui/core/phrases/numbers'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'
import { useTickingValue } from '@/ui/session/clock/use-ticking-value'

/** Minutes and seconds as a stop watch shows them. */
export function stopwatchText(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds))
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`
}

interface OpenEndedFiguresProps {
  readonly getTimeSpentSeconds: () => number
  readonly completed: number
  readonly doneLabel: string
  readonly isRunning: boolean
}

/** How long a session without an end has lasted, and how many words it has seen. */
export function OpenEndedFigures({
  getTimeSpentSeconds,
  completed,
  doneLabel,
  isRunning,
}: OpenEndedFiguresProps) {
  const time = stopwatchText(useTickingValue(getTimeSpentSeconds, isRunning))
  const count = Math.max(0, completed)
  return (
    <span className="mx-2 flex items-center gap-3 text-control text-muted-foreground tabular-nums">
      <span role="timer" aria-label={`学习时长 ${time}`}>
        {time}
      </span>
      <span role="img" aria-label={`本场${doneLabel} ${formatCount(count)} 个`}>
        {doneLabel} <AnimatedNumber value={count} animateOnMount={false} />
      </span>
    </span>
  )
}
