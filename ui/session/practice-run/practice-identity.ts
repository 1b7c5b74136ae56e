import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'

/** The address says which side is practised; smart review knows only one. */
export function practiceSideOf(mode: PracticeMode, searchText: string): Side {
  return mode === 'fsrs' || new URLSearchParams(searchText).get('side') === 'review' ? 'review' : 'study'
}

/** Names the study session to the server, its record and its judgments. */
export const practiceSessionId = (mode: PracticeMode, side: Side) => `${mode}:${side}:${randomUuid()}`

const TITLES: Readonly<Record<PracticeMode, Readonly<Record<Side, string>>>> = {
  rage: { study: '狂暴学习', review: '狂暴复习' },
  speed: { study: '竞速学习', review: '竞速复习' },
  fsrs: { study: '智能复习', review: '智能复习' },
}

export const practiceTitle = (mode: PracticeMode, side: Side) => TITLES[mode][side]
