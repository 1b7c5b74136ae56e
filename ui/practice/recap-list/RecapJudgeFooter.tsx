import { formatCount } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'

interface RecapJudgeFooterProps {
  readonly tickedCount: number
  readonly onJudge: () => void
}

export function RecapJudgeFooter({ tickedCount, onJudge }: RecapJudgeFooterProps) {
  return (
    <div className="box-content flex min-h-control-md shrink-0 items-center justify-center border-t border-edge-surface p-2 text-caption text-muted-foreground">
      {tickedCount === 0 ? (
        '勾选单词后可开始判断'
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
