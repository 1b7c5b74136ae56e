/** A preference that a screen shows and changes. */
export interface Preference<Value> {
  readonly value: Value
  readonly ready: boolean
  readonly loading: boolean
  readonly error: Error | null
  readonly retry: () => void
  /** False when it could not be changed. */
  readonly setValue: (value: Value) => Promise<boolean>
}
