/** Something that happens once, or never. */
interface Moment {
  readonly reached: Promise<void>
  reach(): void
}

export function createMoment(): Moment {
  let reach = () => {}
  const reached = new Promise<void>((resolve) => {
    reach = resolve
  })
  return { reached, reach: () => reach() }
}
