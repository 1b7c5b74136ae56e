import type { PassMethod, Side } from '@/shared/contracts/learning/enumerations'

/** What a session screen is for. */
export const SESSION_ENTRIES = [
  'planned-study',
  'planned-review',
  'rage',
  'speed',
  'fsrs',
  'vocabulary',
  'recap',
] as const
export type SessionEntry = (typeof SESSION_ENTRIES)[number]

/** Practice beside the plan: in bulk, against time, or by the memory schedule. */
export type PracticeMode = 'rage' | 'speed' | 'fsrs'

interface SessionEntryKind {
  readonly sessionLabel: string
  /** Leaving a Day closes it; leaving practice settles it. */
  readonly exit: 'close' | 'stop-and-settle'
}

export const SESSION_ENTRY_KINDS: Readonly<Record<SessionEntry, SessionEntryKind>> = {
  'planned-study': { sessionLabel: '学习', exit: 'close' },
  'planned-review': { sessionLabel: '复习', exit: 'close' },
  rage: { sessionLabel: '练习', exit: 'stop-and-settle' },
  speed: { sessionLabel: '练习', exit: 'stop-and-settle' },
  fsrs: { sessionLabel: '练习', exit: 'stop-and-settle' },
  vocabulary: { sessionLabel: '生词本复习', exit: 'close' },
  recap: { sessionLabel: '复盘临时判断', exit: 'close' },
}

/** What the control is called that leaves the session. */
export function sessionExitLabel(entry: SessionEntry): string {
  const { exit, sessionLabel } = SESSION_ENTRY_KINDS[entry]
  return exit === 'close' ? `退出${sessionLabel}` : '停止并结算'
}

const DAY_PASS_METHODS: Readonly<Record<Side, readonly PassMethod[]>> = {
  study: ['judgment', 'spelling', 'browse'],
  review: ['judgment'],
}

export function dayModeAllowsPassMethod(side: Side, method: PassMethod): boolean {
  return DAY_PASS_METHODS[side].includes(method)
}
