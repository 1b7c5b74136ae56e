/*
 * Builds the icon, title and optional hint that stand in place of a session's words. The functions
 * for a planned Day work the count or the Day label into the text, while the other kinds of
 * session look up a fixed copy in a table. Nothing here keeps state: the caller picks the function
 * that fits the situation and passes the side, mode or count.
 */
import type { ComponentType } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { countText, dayLabel, dayNounKind, type NounKind, passScopeLabel } from '@/ui/core/phrases/progress'
import type { IconProps } from '@/ui/kit/icons/icon'
import { CalendarCheckIcon, CalendarIcon, CardsIcon, HistoryIcon, SlidersIcon } from '@/ui/kit/icons/icons'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import { emptyReasonMessage } from './availability'

/** What stands in place of the words when a session has none. */
export interface SceneCopy {
  readonly icon: ComponentType<IconProps>
  readonly title: string
  readonly description?: string
  /**
   * Filled in by attemptEndedCopy, whose return type makes it required; the other copies here
   * leave it out.
   */
  readonly restartLabel?: string
}

/** What the words of a session are called where they are counted. */
export function wordNounKind(mode: SessionEntry): NounKind {
  if (mode === 'planned-review') return 'task'
  return mode === 'vocabulary' ? 'vocabulary-word' : 'word'
}

export function dayAllSkippedTitle(count: number): string {
  return `这一天的 ${formatCount(count)} 个词都被本次方案跳过了`
}

export function dayAllSkippedCopy(count: number): SceneCopy {
  return {
    icon: SlidersIcon,
    title: `${dayAllSkippedTitle(count)}，已记为完成`,
    description: '回到预览，可以在「跳过这些词」里改成不跳过。',
  }
}

/** The attempt was ended elsewhere while words were left. */
export function attemptEndedCopy(
  side: Side,
  dayNumber: number,
  remaining: number,
): SceneCopy & { readonly restartLabel: string } {
  const day = dayLabel({ kind: side, dayNumber })
  // The noun depends on the side: 12 left reads "12 个词" for study but "12 个" for review, and the
  // title then adds 没学 or 没复习 behind it.
  const words = countText(remaining, dayNounKind({ kind: side }))
  return {
    icon: HistoryIcon,
    title: `${passScopeLabel('attempt')}已结束，${day} 还有 ${words}${side === 'study' ? '没学' : '没复习'}`,
    description: '进度已保存，重开时按「跳过这些词」现在的勾选取词。',
    restartLabel: `按现状重开 ${day}`,
  }
}

export function dayNoWordsCopy(side: Side): SceneCopy {
  return {
    icon: CalendarIcon,
    title: emptyReasonMessage(side === 'study' ? '这天没有安排词' : '复习 Day 没有安排词'),
    description: '换一天，或回到词书计划查看安排。',
  }
}

type EntryBesidePlan = Exclude<SessionEntry, 'planned-study' | 'planned-review'>

const nothingToPractise = {
  icon: CardsIcon,
  title: '这次没有可练的词',
  description: '回到词书计划换一个模式。',
}

/**
 * The Record type wants an entry for each mode in EntryBesidePlan, so a mode added to SessionEntry
 * doesn't compile until it has a copy here or is excluded above.
 */
const PRACTICE_EMPTY_COPIES: Readonly<Record<EntryBesidePlan, SceneCopy>> = {
  fsrs: { icon: CalendarCheckIcon, title: emptyReasonMessage('今天没有到期的词') },
  rage: nothingToPractise,
  speed: nothingToPractise,
  vocabulary: {
    icon: CardsIcon,
    title: '这次选的词已经不在生词本里',
    description: '回到生词本重新选择。',
  },
  recap: {
    icon: CardsIcon,
    title: '这一批没有可拼写的词',
    description: '回到复盘重新选一批词。',
  },
}

export const practiceEmptyCopy = (mode: EntryBesidePlan) => PRACTICE_EMPTY_COPIES[mode]
