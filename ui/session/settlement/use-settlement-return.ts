import { useNavigate } from '@tanstack/react-router'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import { RETURN_TARGET_BY_MODE, type ReturnTarget } from './return-target'

interface SettlementReturn {
  readonly entry: SessionEntry
  /** The screen that the session was started on takes the learner back by itself. */
  readonly host?: (() => void) | undefined
}

/** The way back from the end of a session. */
export function useSettlementReturn(from: SessionEntry | SettlementReturn): {
  readonly to: ReturnTarget
  readonly run: () => void
} {
  const { entry, host }: SettlementReturn = typeof from === 'string' ? { entry: from } : from
  const navigate = useNavigate()
  const to = RETURN_TARGET_BY_MODE[entry]
  return {
    to,
    run() {
      if (host) host()
      else if (to === 'vocabulary') void navigate({ to: '/vocabulary' })
    },
  }
}
