/** The raised look of a control. The shades of the classes below exist only on it. */
export const controlSurfaceClass = 'control-surface border-input bg-surface-raised shadow-xs'

/** For search fields and pickers. */
export const controlSurfaceInteractiveClass = `${controlSurfaceClass} rounded-lg hover:border-faint-foreground`

/** For one digit of a code; hovering any of them marks all. */
export const otpControlSurfaceClass = `${controlSurfaceClass} group-hover/input-otp:border-faint-foreground`

export const controlSurfaceHoverClass =
  'hover:bg-(--control-surface-hover) aria-expanded:bg-(--control-surface-hover)'

export const controlSurfacePressedClass = 'aria-pressed:bg-(--control-surface-pressed)'

/** In the dark, a control inside a control keeps only its edge: raised surfaces never stack. */
export const nestedControlSurfaceClass =
  'dark:in-[.control-surface]:border-input dark:in-[.control-surface]:bg-transparent'
