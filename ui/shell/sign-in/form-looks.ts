/** The vertical rhythm of every sign-in form. */
export const authFormSpacing = 'flex flex-col gap-5'

export const authLinkClass =
  'rounded-xs text-control text-(--readable-link) underline-offset-4 outline-none hover:underline focus-visible:ring-3 focus-visible:ring-ring/50'
