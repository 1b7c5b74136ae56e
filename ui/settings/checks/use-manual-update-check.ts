type CheckOutcome = 'not-available' | 'available' | 'disabled' | 'error'

export interface ManualUpdateCheck {
  readonly canCheck: boolean
  /** Fails when the check did, so that its button says so. */
  readonly check: () => Promise<void>
  readonly outcome: CheckOutcome | undefined
  readonly latestVersion: string
  readonly message: string
}

/** NOT BUILT */
export function useManualUpdateCheck(): ManualUpdateCheck {
  return { canCheck: false, check: async () => {}, outcome: undefined, latestVersion: '', message: '' }
}
