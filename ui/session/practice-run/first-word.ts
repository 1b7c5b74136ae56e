/** The moment in which the first word of a session comes into sight. */
export interface FirstWord {
  /** As the server takes times. */
  readonly shownAt: Promise<string>
  /** True the first time. */
  readonly show: (time?: string) => boolean
}

export function createFirstWord(): FirstWord {
  let isShown = false
  let tell: (time: string) => void = () => {}
  const shownAt = new Promise<string>((resolve) => {
    tell = resolve
  })
  return {
    shownAt,
    show(time = new Date().toISOString()) {
      if (isShown) return false
      isShown = true
      tell(time)
      return true
    },
  }
}
