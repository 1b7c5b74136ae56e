import type { UseQueryResult } from '@tanstack/react-query'

/** A preference that a screen shows and changes. */
export interface Preference<Value> {
  readonly value: Value
  readonly ready: boolean
  readonly loading: boolean
  readonly error: Error | null
  readonly retry: () => void
  /** False when it could not be changed; `onFailure` then hears why. */
  readonly setValue: (value: Value, onFailure?: (error: unknown) => void) => Promise<boolean>
}

interface ServerPreference<Value> {
  readonly enabled: boolean
  readonly read: Pick<UseQueryResult, 'data' | 'isPending' | 'error' | 'refetch'>
  readonly value: Value
  /** Another value is on its way, so that `value` may soon be out of date. */
  readonly isSaving?: boolean
  readonly save: (value: Value) => Promise<unknown>
}

/** A preference that the server keeps. Once read it can be used, even when reading it anew fails. */
export function serverPreference<Value>({
  enabled,
  read,
  value,
  isSaving = false,
  save,
}: ServerPreference<Value>): Preference<Value> {
  const ready = enabled && read.data !== undefined
  return {
    value,
    ready,
    loading: enabled && read.isPending,
    error: enabled && !ready ? read.error : null,
    retry() {
      if (enabled) void read.refetch()
    },
    async setValue(next, onFailure) {
      if (!ready || (next === value && !isSaving)) return ready
      try {
        await save(next)
        return true
      } catch (error) {
        onFailure?.(error)
        // Where only the answer was lost, the server has the change.
        void read.refetch()
        return false
      }
    },
  }
}
