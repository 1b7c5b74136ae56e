import type { JudgmentGrade } from '@/ui/session/canvas/judgment-grades'
import {
  judgmentOfRating,
  type SpellingRating,
  type SpellingWordState,
} from '@/ui/session/spelling/spelling-word'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'

interface StageFlags {
  /** An input method is on, which swallows the letters. */
  readonly isImeNoticed: boolean
  /** The learner wanted to go on before rating the word. */
  readonly wantsOn: boolean
  readonly isPending: boolean
  readonly isBlocked: boolean
  /** The word had a rating before it was typed this time; skipping it leaves that as it is. */
  readonly isRatedBefore: boolean
  readonly isRejudging: boolean
}

export interface StageStatus {
  readonly text: string
  readonly isWarning: boolean
  /** The screen shows it already in another way. */
  readonly isForReadersOnly: boolean
  /** Mostly over before anybody could read it. */
  readonly isBrief: boolean
}

function judgingText({ settleReason }: SpellingWordState, wantsOn: boolean, keys: string): string {
  if (wantsOn) return `先按 ${keys} 记录这个词的判断`
  return settleReason === 'error_limit'
    ? `已错满 4 次，这个词的拼写到此为止。请按 ${keys} 记录判断`
    : `已完成拼写，先按 ${keys} 记录这个词的判断`
}

const labelOf = (rating: SpellingRating) => judgmentTones[judgmentOfRating[rating]].label

function revealedText({ gaveUp, revisedFrom, rating }: SpellingWordState, flags: StageFlags): string {
  if (flags.isPending) return '提交中…'
  if (flags.isBlocked) return '还没能进入下一个，请再按一次回车重试'
  if (flags.isRejudging && rating !== null) return `重新判断，目前为${labelOf(rating)}`
  if (gaveUp)
    return flags.isRatedBefore ? '已跳过，保留之前的判断，已展开详情' : '已跳过，记为模糊，已展开详情'
  if (rating === null) return '已记录判断，已展开详情'
  return revisedFrom === null ? `已记为${labelOf(rating)}，已展开详情` : `已改为${labelOf(rating)}`
}

function statusText(state: SpellingWordState, flags: StageFlags, grades: readonly JudgmentGrade[]): string {
  if (flags.isImeNoticed) return '当前是中文输入法，请切换到英文输入法后再拼'
  if (state.phase === 'revealed') return revealedText(state, flags)
  if (state.phase === 'judging') {
    return judgingText(state, flags.wantsOn, grades.map(({ key }) => key).join('/'))
  }
  return state.reject ? '这一位不对，拼对才能继续' : ''
}

/** What the learner is told below the word. */
export function stageStatus(
  state: SpellingWordState,
  flags: StageFlags,
  grades: readonly JudgmentGrade[],
): StageStatus {
  return {
    text: statusText(state, flags, grades),
    isWarning: flags.isImeNoticed || flags.isBlocked,
    isBrief: flags.isPending,
    isForReadersOnly:
      state.phase === 'revealed' && !flags.isPending && !flags.isBlocked && !flags.isImeNoticed,
  }
}
