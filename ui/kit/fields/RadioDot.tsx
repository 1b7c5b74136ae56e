/** The dot of a chosen radio, half as wide as its circle. */
export function RadioDot() {
  return <span className="absolute inset-0 m-auto size-icon-sm scale-50 rounded-full bg-surface-raised" />
}
