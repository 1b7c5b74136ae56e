/*
 * Shows how far the learner has come, the time spent and a count for each judgment, and asks
 * whether to leave. The parent owns `open`; the dialog itself keeps only `isLeaving`, which lasts
 * from the confirming press until `onConfirm` settles. In that time both buttons are disabled and
 * requests to close are ignored. A finished `onConfirm` doesn't close the dialog from here, so
 * that is left to the parent.
 */
import { type RefObject, useRef, useState } from 'react'
import { JUDGMENTS, type Judgment, type Side } from '@/shared/contracts/learning/enumerations'
import { formatSessionAndTodayDuration } from '@/ui/core/phrases/durations'
import { formatCount, progressPercent } from '@/ui/core/phrases/numbers'
import { passedProgressLabel, positionProgressLabel } from '@/ui/core/phrases/progress'
import { Button } from '@/ui/kit/buttons/Button'
import {
  AlertDialog,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { Progress } from '@/ui/kit/feedback/Progress'
import { useTickingValue } from '@/ui/session/clock/use-ticking-value'
import type { SessionProgress } from '@/ui/session/wrapup/session-progress'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import { sideActionLabel } from './session-words'

interface SessionExitConfirmDialogProps {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  readonly onConfirm: () => Promise<unknown>
  readonly currentProgress: {
    readonly progress: SessionProgress
    readonly recognizedCount: number
    readonly fuzzyCount: number
    readonly notRecognizedCount: number
    readonly getTimeSpentSeconds: () => number
    readonly getTodayTotalSeconds: () => number
  }
  readonly mode?: Side
  readonly finalFocusRef?: RefObject<HTMLElement | null> | undefined
}

/**
 * A position counts where the learner stands, the other kind what has been passed. Text and bar
 * both use this number, so they can't drift apart.
 */
const doneOf = (progress: SessionProgress) => (progress.kind === 'position' ? progress.at : progress.passed)

/**
 * Only the passed form names the action; a position is given as its bare label.
 */
function progressText(progress: SessionProgress, action: string): string {
  const done = doneOf(progress)
  if (progress.kind === 'position') return positionProgressLabel(done, progress.total)
  return `已${action} ${passedProgressLabel(done, progress.total)}`
}

/** Asks before a Day is left in the middle. */
export function SessionExitConfirmDialog({
  open,
  onOpenChange,
  onConfirm,
  currentProgress,
  mode = 'study',
  finalFocusRef,
}: SessionExitConfirmDialogProps) {
  const { progress, getTimeSpentSeconds, getTodayTotalSeconds } = currentProgress
  // The staying button gets the first focus, so an Enter right after opening keeps the learner in
  // the session.
  const stayRef = useRef<HTMLButtonElement>(null)
  const [isLeaving, setIsLeaving] = useState(false)
  const action = sideActionLabel(mode)
  // Both durations are formatted in one function and so change in the same tick. The ticking is
  // tied to `open`.
  const times = useTickingValue(
    () => formatSessionAndTodayDuration(getTimeSpentSeconds(), getTodayTotalSeconds()),
    open,
  )
  // The Record makes the type check demand a count for each judgment, because the list below walks
  // through JUDGMENTS and looks every one up here. The unknown count arrives under the name
  // `notRecognizedCount`.
  const counts: Readonly<Record<Judgment, number>> = {
    recognized: currentProgress.recognizedCount,
    fuzzy: currentProgress.fuzzyCount,
    unknown: currentProgress.notRecognizedCount,
  }

  // A rejected `onConfirm` is logged and goes no further, so the click handler doesn't reject and
  // the dialog stays usable for another try.
  async function leave() {
    // Set before the await, so the buttons are already disabled while the leaving is under way.
    setIsLeaving(true)
    try {
      await onConfirm()
    } catch (error) {
      console.error('退出失败:', error)
    }
    // Reached after success and failure alike. Without it a dialog that stays mounted would open
    // with dead buttons the next time.
    setIsLeaving(false)
  }

  return (
    <AlertDialog open={open} onOpenChange={(next) => !isLeaving && onOpenChange(next)}>
      <AlertDialogContent initialFocus={stayRef} finalFocus={finalFocusRef}>
        <AlertDialogHeader>
          <AlertDialogTitle>确认退出{action}？</AlertDialogTitle>
          <AlertDialogDescription>进度已自动保存，下次从当前位置继续。</AlertDialogDescription>
        </AlertDialogHeader>
        <div className="flex flex-col gap-3 text-body">
          <div className="flex flex-wrap items-baseline justify-between gap-x-4 gap-y-1 tabular-nums">
            <span>{progressText(progress, action)}</span>
            <span className="text-muted-foreground">{times}</span>
          </div>
          <Progress
            aria-label={`当前${action}进度`}
            value={progressPercent(doneOf(progress), progress.total)}
          />
          <ul className="flex flex-wrap gap-x-5 gap-y-1 tabular-nums">
            {JUDGMENTS.map((judgment) => {
              const { icon: Icon, label, iconClass } = judgmentTones[judgment]
              return (
                <li key={judgment} className="flex items-center gap-1.5">
                  <Icon className={`size-icon-sm ${iconClass}`} />
                  {label} {formatCount(counts[judgment])} 个
                </li>
              )
            })}
          </ul>
        </div>
        <AlertDialogFooter
          cancel={{ label: `继续${action}`, primary: true, disabled: isLeaving, ref: stayRef }}
        >
          <Button variant="outline" disabled={isLeaving} focusableWhenDisabled onClick={leave}>
            {isLeaving ? '正在退出…' : '确认退出'}
          </Button>
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  )
}
