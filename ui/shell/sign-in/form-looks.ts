/** The vertical rhythm of every sign-in form. */
export const authFormSpacing = 'flex flex-col gap-6'

/** Around a failure above the fields; its text begins where theirs does. */
export const failureFrameClass =
  'rounded-lg border border-destructive/30 bg-destructive/10 px-control-inset-lg py-2'

export const authLinkClass =
  'rounded-xs text-control text-(--readable-link) underline-offset-4 outline-none hover:underline focus-visible:ring-3 focus-visible:ring-(--focus-ring)'

/** Leads to another sign-in screen. Its colour alone would hardly tell it from the words beside it. */
export const otherScreenLinkClass = `${authLinkClass} underline`
