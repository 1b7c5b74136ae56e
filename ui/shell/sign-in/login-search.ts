export interface LoginSearch {
  /** Where the learner wanted to go. */
  readonly redirect?: string
}

export function validateLoginSearch({ redirect }: Record<string, unknown>): LoginSearch {
  return typeof redirect === 'string' && redirect !== '' ? { redirect } : {}
}
