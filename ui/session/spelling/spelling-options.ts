import type { LearningMode, SpellingErrorMode } from '@/shared/contracts/learning/enumerations'
import type { LetterHintMode } from '@/shared/contracts/learning/spelling-settings'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { ShownSpellingForm } from '@/ui/session/plans/use-session-preview-config'

/** What the learner has of a word while typing it: its faint letters, its sound or its meaning. */
export type TypedForm = 'tracing' | 'dictation' | 'meaning_recall'

/** What a wrong key does: it lands and can be taken back, it does not land, it lands for good. */
export type ErrorModeCode = 'free' | 'strictstop' | 'nobksp'

interface SpellingOption {
  readonly label: string
  readonly description: string
}

/** The forms by the names that settings and the start of a session give them, in the order of their menu. */
export const spellingForms: Readonly<
  Record<ShownSpellingForm, SpellingOption & { readonly form: TypedForm }>
> = {
  trace: { form: 'tracing', label: '描红', description: '照着浅色字形描写，适合初记' },
  dictation: { form: 'dictation', label: '听写', description: '听发音拼出单词' },
  definition: { form: 'meaning_recall', label: '释义默写', description: '看中文释义默写单词' },
}

export const spellingErrorModes: Readonly<
  Record<SpellingErrorMode, SpellingOption & { readonly code: ErrorModeCode }>
> = {
  free_correction: { code: 'free', label: '自由修正', description: '拼错照样上屏标红，可退格改正' },
  block_on_error: { code: 'strictstop', label: '错即卡住', description: '错的字母落不到词上，拼对才能继续' },
  no_backspace: { code: 'nobksp', label: '禁退格', description: '字母输入后不可删改' },
}

export const errorModeByCode: Readonly<Record<ErrorModeCode, SpellingErrorMode>> = {
  free: 'free_correction',
  strictstop: 'block_on_error',
  nobksp: 'no_backspace',
}

/** Whether the on-screen keyboard marks the next key. It is no hint in the record of an attempt. */
export const letterHintModes: Readonly<Record<LetterHintMode, SpellingOption>> = {
  off: { label: '关', description: '不在屏幕键盘上提示下一键' },
  outline: { label: '描边', description: '下一键描边高亮' },
  fill: { label: '填充', description: '下一键实心填充' },
}

/** The mode that the record of an attempt names for each kind of session. */
export const spellingRecordMode: Readonly<Record<SessionEntry, LearningMode>> = {
  'planned-study': 'planned',
  'planned-review': 'planned',
  rage: 'rage',
  speed: 'speed',
  fsrs: 'fsrs',
  vocabulary: 'vocabulary',
  recap: 'vocabulary',
}
