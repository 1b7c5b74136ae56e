/*
 * Holds the wording of the review settings as constants and small lookups, without any state. The
 * tables of strengths and judgments are typed by the contract's own types, so one without a text
 * fails to compile, and the strength options are built from the contract's list rather than
 * written out again.
 */
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { MEMORY_STRENGTHS, type MemoryStrength } from '@/shared/contracts/learning/review-settings'

const STRENGTH_TEXTS: Readonly<
  Record<MemoryStrength, { readonly label: string; readonly consequence: string }>
> = {
  relaxed: { label: '轻松', consequence: '间隔更长，同一词见面次数更少' },
  standard: { label: '标准', consequence: '间隔和现在一样' },
  firm: { label: '牢固', consequence: '隔得更近，同一词会多见面几次' },
}

/**
 * Follows the order of `MEMORY_STRENGTHS`; each option has the strength as its `value`, beside the
 * label and consequence.
 */
export const MEMORY_STRENGTH_OPTIONS = MEMORY_STRENGTHS.map((value) => ({ value, ...STRENGTH_TEXTS[value] }))

export const memoryStrengthLabel = (strength: MemoryStrength) => STRENGTH_TEXTS[strength].label

/** What becomes of words that another mode has judged today, by whether they are skipped. */
export const OTHER_MODES_OPTIONS = [
  { value: 'true', label: '这一组里跳过', description: '今天判过的词不再出现，这一组更短。' },
  { value: 'false', label: '照常再判一次', description: '照常出现，再判一次。' },
] as const

/**
 * Relies on the order above: true picks entry 0, whose value is 'true', and false picks entry 1.
 * Swapping the entries would swap the labels.
 */
export const otherModesLabel = (skips: boolean) => OTHER_MODES_OPTIONS[skips ? 0 : 1].label

export const JUDGMENT_MEANINGS: Readonly<Record<Judgment, string>> = {
  recognized: '一看就想起意思',
  fuzzy: '想起来了，但费了点劲',
  unknown: '完全没想起来',
}

export const MEMORY_STRENGTH_EFFECT_TITLE = '什么时候生效'
/** One paragraph each. */
export const MEMORY_STRENGTH_EFFECT_NOTES = [
  '改了之后，已经排好的复习日子不会变；每个词从它下一次复习开始，按新的强度安排。这样不会让今天突然多出几百个要复习的词。',
  '同一个词一天里只有第一次判断算数。今天已经判过的词，要到下次复习才换成新强度。',
] as const

export const FIRST_JUDGMENT_COUNTS_NOTE =
  '同一个词一天里只有第一次判断会影响它下次什么时候出现，当天再判不会让它排得更远或更近。所以第一次就照实判断。'

export const DAILY_DUE_ESTIMATE_LABEL = '预计每天到期约'
export const DUE_ESTIMATE_NOTE =
  '数字按这本书现在的复习进度估算：接下来 30 天平均每天大约有多少个到期，假设每次都答对，实际会多一些。'
export const DAILY_REVIEW_OVERFLOW_NOTE = '超出每日复习量的部分会顺延到后面几天。'

export const DAILY_REVIEW_LIMIT_TITLE = '每日复习量'
export const NEW_WORDS_LIMIT_TITLE = '每天加入复习的新词'
export const NEW_WORDS_LIMIT_NOTE =
  '新词指没判断过的词：按这个数量逐日加入智能复习；在列表上自己判的词不占这个数'
