/** The vertical rhythm of every sign-in form. */
export const authFormSpacing = 'flex flex-col gap-6'

/** For what is said of a field: one line of it fits between that field and the next, so that nothing moves. */
export const betweenFieldsClass = '-mb-5 flex min-h-5 flex-col pt-0.5'

/** Around a failure above the fields; its text begins where theirs does. */
export const failureFrameClass =
  'rounded-lg border border-destructive/30 bg-destructive/10 px-control-inset-lg py-2'

export const authLinkClass =
  'rounded-xs text-control text-(--readable-link) underline-offset-4 outline-none hover:underline focus-visible:ring-3 focus-visible:ring-(--focus-ring)'
