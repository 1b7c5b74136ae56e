/*
 * Class strings for small form controls: a shared base with the focus, invalid and disabled looks,
 * and the checkbox built on it.
 */
import { disabledClass, focusRingClass, invalidRingClass } from '@/ui/kit/theme/control-states'

/** The box or circle that a checkbox and a radio share. */
export const smallControlClass = [
  'relative inline-flex size-icon-sm shrink-0 border border-muted-foreground bg-surface-raised transition-colors dark:bg-input/30',
  focusRingClass,
  invalidRingClass,
  disabledClass,
  'group-has-disabled/field:opacity-50',
  'data-checked:border-foreground aria-invalid:data-checked:border-foreground',
].join(' ')

/**
 * The base darkens the border for `data-checked` alone, so the indeterminate state repeats it
 * here.
 */
export const checkboxClass = `${smallControlClass} rounded-xs data-checked:text-surface-raised data-indeterminate:border-foreground data-indeterminate:text-surface-raised`
