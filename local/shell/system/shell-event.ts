/**
 * Adds a way to object to the very object given, so that an emitter can read `defaultPrevented`
 * once its listeners have run.
 */
export type ShellEvent<Facts extends object = object> = {
  preventDefault(): void
  readonly defaultPrevented: boolean
} & Facts

/** The first argument of every event's listeners. */
export function shellEvent<Facts extends object>(facts: Facts): ShellEvent<Facts> {
  let defaultPrevented = false
  return Object.defineProperties(facts, {
    preventDefault: {
      value: () => {
        defaultPrevented = true
      },
    },
    defaultPrevented: { get: () => defaultPrevented },
  }) as ShellEvent<Facts>
}
