interface LoginSearch {
  /** Where the learner wanted to go. */
  readonly redirect?: string | undefined
}

export function validateLoginSearch({ redirect }: Record<string, unknown>): LoginSearch {
  return { redirect: typeof redirect === 'string' && redirect !== '' ? redirect : undefined }
}
