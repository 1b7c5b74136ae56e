/*
 * Tells why the account is locked and how long it stays so, such as "2 分 5 秒" for 125 seconds.
 */
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { failureFrameClass } from '@/ui/shell/sign-in/form-looks'
import { formatLockoutTime } from './lockout'

interface LockoutNoticeProps {
  /** Seconds left. */
  readonly lockoutTime: number
  readonly message: string | null
}

/** Screen readers don't hear the countdown: the reason is read out once. */
export function LockoutNotice({ lockoutTime, message }: LockoutNoticeProps) {
  // Draws nothing once the countdown is over, so neither the alert nor the timer is left behind
  // with zero seconds.
  if (lockoutTime <= 0) return null
  const reason = message ?? '账号已锁定'
  return (
    <>
      <span role="alert" className="sr-only">
        {reason}
      </span>
      <InlineFeedback
        role="timer"
        message={`${reason}，${formatLockoutTime(lockoutTime)}后可以再试。`}
        className={`${failureFrameClass} text-(--readable-destructive) tabular-nums`}
      />
    </>
  )
}
