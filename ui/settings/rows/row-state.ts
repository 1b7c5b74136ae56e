/** What a row shows and what becomes of a change, wherever the setting is kept. */
export interface RowState<Value> {
  readonly value: Value
  readonly onChange: (next: Value) => void
  /** Its badge shows. Rows without a badge leave it out. */
  readonly saved?: boolean
  /** What is stored isn't known yet. */
  readonly disabled?: boolean
  /** The last change is on its way. */
  readonly saving?: boolean
  /** Reads again what could not be read. */
  readonly onRetryRead?: (() => void) | undefined
}
