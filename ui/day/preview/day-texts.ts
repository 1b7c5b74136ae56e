import type { Side } from '@/shared/contracts/learning/enumerations'
import { type PreviewedDayKind, repeatsWords } from './day-kind'

/** For the days that repeat words: what judgments in the list are good for there. */
export const listJudgmentNote = [
  '在词表里做的判断会保存，用来安排之后的智能复习。',
  '为了保证复习效果，这个 Day 要把词逐个过一遍。',
  '词表里的判断代替不了这一遍，所以不改变进度。',
] as const

const EXPLAINERS: Readonly<Record<Side, string>> = {
  study: '规划学习按计划过这个 Day 的一份：三天新词接一天复习日，内容是排好的。',
  review:
    '规划复习按五步复习法过这个 Day 的一份：五轮逐步减少提示，一轮比一轮更靠自己回忆。内容与轮次是排好的，同一个词在不同轮次各算一个。这个 Day 完成后，可以用纯背再看一遍，不记录，也不改变进度。',
}

/** How a Day is passed, for the start dialog. */
export function dayExplainer(mode: Side, kind: PreviewedDayKind): readonly string[] {
  const note = repeatsWords(kind) ? listJudgmentNote : []
  return [EXPLAINERS[mode], ...note.map((line, index) => `${index + 1}. ${line}`)]
}
