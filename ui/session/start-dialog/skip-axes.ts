import type { SessionEntry } from '@/ui/session/kinds/session-kinds'

/** What a kind of session lets the learner skip. */
export interface SkipAxes {
  readonly marks: boolean
  /** Each of the three ratings by itself. */
  readonly grades: boolean
  /** All judged words at once. */
  readonly judged: boolean
}

const BY_GRADE: SkipAxes = { marks: true, grades: true, judged: false }
const NOTHING: SkipAxes = { marks: false, grades: false, judged: false }

export const SKIP_AXES: Readonly<Record<SessionEntry, SkipAxes>> = {
  'planned-study': BY_GRADE,
  'planned-review': BY_GRADE,
  rage: BY_GRADE,
  speed: BY_GRADE,
  fsrs: { marks: true, grades: false, judged: true },
  vocabulary: NOTHING,
  recap: NOTHING,
}

export const hasSkipAxes = ({ marks, grades, judged }: SkipAxes) => marks || grades || judged
