/*
 * Gathers the labels and notes of the skip section, so that the checkboxes, summaries and reasons
 * name a choice with the same words. The one function decides whether the note about resuming
 * applies to a kind of session.
 */
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'

export const SKIP_LABELS = {
  marked: '打过标记',
  judged: '判断过',
  known: '认识',
  fuzzy: '模糊',
  unknown: '不认识',
} as const

export const SKIP_SECTION_LABEL = '跳过这些词'
export const NO_SKIP_LABEL = '都不跳过'
export const SKIP_ADJUST_HINT = '换一个方案，或在「跳过这些词」里改成不跳过。'
export const SKIP_KEEPS_WORDS_NOTE = '跳过的词不会删掉，取消勾选就会重新出现。'
export const SKIP_JUDGED_NOTE = '判断过：判过认识、模糊或不认识的词不出现。'
export const SKIP_MARKED_NOTE = '打过标记：有分析或巧记标记的词，判没判过都不出现。'
export const RESUME_ADJUST_NOTE = '接着上次时，开始后新的判断或标记，会先问你要不要跟着调整。'

/** Null for the sessions whose words were picked by hand: nothing is adjusted there. */
export function resumeAdjustNote(mode: SessionEntry): string | null {
  return mode === 'vocabulary' || mode === 'recap' ? null : RESUME_ADJUST_NOTE
}
