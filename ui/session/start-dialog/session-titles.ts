import type { SessionEntry } from '@/ui/session/kinds/session-kinds'

/** What a session starts from by itself; recap borrows the notebook's start. */
export type StartMode = Exclude<SessionEntry, 'recap'>

export const SESSION_TITLES: Readonly<Record<StartMode, string>> = {
  'planned-study': '规划学习',
  'planned-review': '规划复习',
  fsrs: '智能复习',
  rage: '狂暴模式',
  speed: '竞速模式',
  vocabulary: '生词本复习',
}
