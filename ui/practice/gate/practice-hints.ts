import type { PracticeMode } from '@/ui/session/kinds/session-kinds'

/** How to judge in each mode, said on the card. */
export const PRACTICE_REVIEW_HINTS: Readonly<Record<PracticeMode, string>> = {
  speed: '整场计时中，凭第一反应判断，不在一个词上停留太久。',
  rage: '连续冲刺中，凭第一反应判断，不用纠结。',
  fsrs: '按此刻的真实感觉判断，下次什么时候再见到这个词由它决定。',
}
