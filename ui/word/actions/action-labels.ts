/** Which buttons of the bar show their text, from the roomiest form to the tightest. */
export const actionLabelLevels = [
  { leading: true, trailing: true },
  { leading: false, trailing: true },
  { leading: false, trailing: false },
] as const

export type ActionLabelLevel = 0 | 1 | 2

export interface MeasuredRow {
  /** What all buttons together would like to have. */
  readonly naturalWidth: number
  readonly width: number
  /** The names of the buttons: with other names they need another width. */
  readonly buttonsKey: string
}

export interface LabelFitting {
  readonly level: ActionLabelLevel
  /** The row in which the next roomier form did not fit. Its names are those that the tighter form shows. */
  readonly tooNarrow: { readonly width: number; readonly buttonsKey: string | null } | null
}

export const fullyLabelled: LabelFitting = { level: 0, tooNarrow: null }

const TOLERANCE_PX = 0.5

/**
 * Takes labels away one step at a time, and tries all of them again once the row is wider or its buttons are
 * others than when they did not fit.
 */
export function fitLabels(fitting: LabelFitting, row: MeasuredRow): LabelFitting {
  const { level, tooNarrow } = fitting
  if (row.naturalWidth > row.width + TOLERANCE_PX) {
    if (level === 2) return fitting
    return { level: level === 0 ? 1 : 2, tooNarrow: { width: row.width, buttonsKey: null } }
  }
  if (level === 0) return fitting
  if (tooNarrow && row.width <= tooNarrow.width + TOLERANCE_PX) {
    if (tooNarrow.buttonsKey === row.buttonsKey) return fitting
    // A button may be called otherwise without its text; that alone gives it no more room.
    if (tooNarrow.buttonsKey === null) {
      return { level, tooNarrow: { ...tooNarrow, buttonsKey: row.buttonsKey } }
    }
  }
  return fullyLabelled
}

/** Forgets what did not fit, so that the next measuring starts from all labels. */
export function forgetFit({ level }: LabelFitting): LabelFitting {
  return { level, tooNarrow: null }
}
