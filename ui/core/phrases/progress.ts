import { formatCount, formatRatio, progressPercent } from './numbers'

/** What is counted: words, the tasks of a review Day, or words of the notebook. */
export type NounKind = 'word' | 'task' | 'vocabulary-word'

const NOUNS = {
  word: { bare: '词', counted: '个词' },
  task: { bare: '个', counted: '个' },
  'vocabulary-word': { bare: '个单词', counted: '个单词' },
} as const satisfies Record<NounKind, object>

export function countNoun(kind: NounKind, form: 'bare' | 'counted' = 'counted'): string {
  return NOUNS[kind][form]
}

/** "1,200 个词", or "1,200 词" where the number stands for itself. */
export function countText(count: number, kind: NounKind, form?: 'bare' | 'counted'): string {
  return `${formatCount(count)} ${countNoun(kind, form)}`
}

/** `position`: how far the learner has read; `passed`: how many words are done. */
export type ProgressKind = 'position' | 'passed'

/** The texts around the number of words done, for a place that draws that number by itself. */
export function progressParts(
  kind: ProgressKind,
  done: number,
  total: number,
): { readonly prefix: string; readonly suffix: string } {
  return {
    prefix: kind === 'position' ? '读到 ' : '',
    suffix: ` / ${formatCount(total)} · ${progressPercent(done, total)}%`,
  }
}

function progressLabel(kind: ProgressKind, done: number, total: number): string {
  const { prefix, suffix } = progressParts(kind, done, total)
  return prefix + formatCount(done) + suffix
}

export function passedProgressLabel(done: number, total: number): string {
  return progressLabel('passed', done, total)
}

export function positionProgressLabel(done: number, total: number): string {
  return progressLabel('position', done, total)
}

export function remainingLabel(count: number, kind: NounKind): string {
  return `还剩 ${countText(count, kind)}`
}

export function willPassLabel(count: number, kind: NounKind): string {
  return `这次会过 ${countText(count, kind)}`
}

export function skippedLabel(count: number): string {
  return `跳过 ${formatCount(count)} 个`
}

export type DayKind = 'study' | 'study-review-day' | 'review'

/** The number of a Day is its name, so it is never grouped. */
export function dayLabel({
  kind,
  dayNumber,
}: {
  readonly kind: DayKind
  readonly dayNumber: number
}): string {
  if (kind === 'review') return `复习 DAY ${dayNumber}`
  return `DAY ${dayNumber}${kind === 'study-review-day' ? '（复习日）' : ''}`
}

export function dayNounKind({ kind }: { readonly kind: DayKind }): NounKind {
  return kind === 'review' ? 'task' : 'word'
}

/** One way through a Day or through the words of any other study session. */
export type PassScope = 'attempt' | 'session'

export function passScopeLabel(scope: PassScope): string {
  return scope === 'attempt' ? '这一遍' : '这一场'
}

export function resumeShortLabel(done: number, total: number, note?: string): string {
  return `接着上次 ${formatRatio(done, total, 'compact')}${note ? ` · ${note}` : ''}`
}

export function resumeSummaryLabel(
  scope: PassScope,
  done: number,
  total: number,
  kind: NounKind,
  note?: string,
): string {
  const passed = `接着上次，${passScopeLabel(scope)}已过 ${countText(done, kind)}`
  return `${passed}，共 ${formatCount(total)} 个${note ? `，${note}` : ''}`
}

export function rageProgressLabel(done: number, target: number): string {
  return `今天狂暴已做 ${formatCount(done)} / 目标 ${formatCount(target)}`
}

export const ROOTS_HAVE_NO_WORDS_NOTICE = '词根词缀不参与判断复习；当前范围里没有单词。'
