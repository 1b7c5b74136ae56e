// NOT BUILT
export interface TargetWordMatch {
  readonly start: number
  /** Exclusive. */
  readonly end: number
  readonly surface: string
}

interface TargetWordForm {
  readonly surface?: string | null
}

/** Where a word stands in a text. */
export function findTargetWordMatches(
  _text: string,
  _word: string,
  _form: TargetWordForm = {},
): readonly TargetWordMatch[] {
  return []
}
