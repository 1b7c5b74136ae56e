export type R5Seconds = 3 | 5 | 7

interface R5TimeLimit {
  readonly ready: boolean
  readonly loading: boolean
  readonly r5Seconds: R5Seconds
  readonly setR5Seconds: (seconds: number) => void
}

/** How long a word of the fifth round may take. */
export function useR5TimeLimit(): R5TimeLimit {
  return { ready: true, loading: false, r5Seconds: 5, setR5Seconds() {} }
}
