/*
 * Shows a hint while nothing is ticked, and otherwise a full-width button that starts judging the
 * ticked words.
 */
import { formatCount } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'

interface RecapJudgeFooterProps {
  /**
   * At 0 the button isn't rendered at all, so onJudge can't be called from here with nothing
   * ticked. Screen readers get the plain formatted count, as the animated one is hidden from them.
   */
  readonly tickedCount: number
  readonly onJudge: () => void
}

export function RecapJudgeFooter({ tickedCount, onJudge }: RecapJudgeFooterProps) {
  return (
    <div className="shrink-0 border-t border-edge-surface p-2">
      {tickedCount === 0 ? (
        <p className="flex min-h-control-md items-center justify-center text-caption text-muted-foreground">
          勾选单词后可开始判断
        </p>
      ) : (
        <Button className="w-full" onClick={onJudge}>
          <span className="sr-only">去判断 {formatCount(tickedCount)} 个词</span>
          <span aria-hidden="true">
            去判断 <AnimatedNumber value={tickedCount} animateOnMount={false} /> 个词
          </span>
        </Button>
      )}
    </div>
  )
}
