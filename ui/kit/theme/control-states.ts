/** How every control shows that the keyboard is on it, that it holds a mistake, or that it is switched off. */
export const focusRingClass =
  'outline-none focus-visible:border-ring focus-visible:ring-3 focus-visible:ring-(--focus-ring)'

/** While the control has the focus, the ring shows that; the border still marks the mistake. */
export const invalidRingClass = [
  'aria-invalid:border-destructive aria-invalid:not-focus-visible:ring-3 aria-invalid:not-focus-visible:ring-destructive/20',
  'dark:aria-invalid:border-destructive/50 dark:aria-invalid:not-focus-visible:ring-destructive/40',
].join(' ')

export const disabledClass =
  'disabled:cursor-not-allowed disabled:opacity-50 data-disabled:cursor-not-allowed data-disabled:opacity-50'
