import { useCallback, useEffect, useState } from 'react'
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { KbdLegend } from '@/ui/kit/shortcuts/KbdLegend'

interface Nudge {
  readonly swapKey: string
  readonly count: number
  readonly isEmphasized: boolean
}

/** Paging on stops at the last word: it shows how to finish in place of doing so. */
export function useFinishNudge(swapKey: string, isLastWord: boolean) {
  const [last, setLast] = useState<Nudge | null>(null)
  const nudge = last?.swapKey === swapKey && isLastWord ? last : null
  if (last !== nudge) setLast(nudge)

  const count = nudge?.count
  useEffect(() => {
    if (count === undefined) return
    const calmDown = () => setLast((latest) => latest && { ...latest, isEmphasized: false })
    const timer = setTimeout(calmDown, motionDurationMs('emphasis'))
    return () => clearTimeout(timer)
  }, [count])

  return {
    isHinted: nudge !== null,
    isEmphasized: nudge?.isEmphasized ?? false,
    nudge: useCallback(
      () => setLast((latest) => ({ swapKey, count: (latest?.count ?? 0) + 1, isEmphasized: true })),
      [swapKey],
    ),
  }
}

interface FinishHintProps {
  readonly isHinted: boolean
  readonly isLastWord: boolean
}

/** Speaks in the space that every word has below its controls, so that nothing moves on the last one. */
export function FinishHint({ isHinted, isLastWord }: FinishHintProps) {
  return (
    <div
      role="status"
      className={
        isLastWord
          ? '-mt-6 flex h-6 items-center justify-center gap-2 text-control-sm text-muted-foreground'
          : 'sr-only'
      }
    >
      {isHinted && (
        <>
          已是最后一个词
          <KbdLegend items={[shortcutHint('session.finish')]} />
        </>
      )}
    </div>
  )
}
