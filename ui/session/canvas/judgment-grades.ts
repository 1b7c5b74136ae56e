/*
 * Defines which grades a word can be given, in the order of their buttons, and finds them again by
 * key or by judgment.
 */
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'

/** One button of the judgment row. */
export interface JudgmentGrade {
  readonly key: '1' | '2' | '3'
  readonly value: Judgment
  readonly label: string
}

export type JudgmentGradeSet = 'three' | 'two'

/** A page's own words for the three grades. */
export type JudgmentLabels = Partial<Readonly<Record<Judgment, string>>>

/**
 * Labels reach only the set of three: with 'two' a label such as 读懂了 is ignored and the button
 * says 会.
 */
export function judgmentGrades(set: JudgmentGradeSet, labels: JudgmentLabels = {}): readonly JudgmentGrade[] {
  if (set === 'two') {
    return [
      { key: '1', value: 'recognized', label: '会' },
      { key: '2', value: 'unknown', label: '不会' },
    ]
  }
  return (['recognized', 'fuzzy', 'unknown'] as const).map((value, index) => ({
    key: (['1', '2', '3'] as const)[index] ?? '1',
    value,
    label: labels[value] ?? judgmentTones[value].label,
  }))
}

/**
 * A key means something only within its set: '2' is fuzzy among three and unknown among two, where
 * '3' finds nothing.
 */
export function findGradeByKey(grades: readonly JudgmentGrade[], key: string): JudgmentGrade | undefined {
  return grades.find((grade) => grade.key === key)
}

/**
 * A judgment outside the set, such as fuzzy among two, falls back to its general label.
 */
export function gradeLabel(value: Judgment, grades: readonly JudgmentGrade[]): string {
  return grades.find((grade) => grade.value === value)?.label ?? judgmentTones[value].label
}
