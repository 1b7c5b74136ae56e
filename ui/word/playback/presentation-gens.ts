export interface VisibleSlot {
  /** A popover of the page, or the one opened from within it. */
  readonly slot: 'primary' | 'secondary'
  /** Names what it shows. */
  readonly entryKey: string
  /** `restored`: the learner went back to it and has heard it before. */
  readonly reason: 'opened' | 'restored'
}

/** One showing of one entry in a popover; showing the entry again makes another. */
export interface PresentationGen extends VisibleSlot {
  /** Later showings have larger ids. */
  readonly id: number
  readonly provider: string
  /** The showing from which this one was opened. */
  readonly parent: number | null
}

type Gens = readonly PresentationGen[]

export function hasGen(gens: Gens, id: number): boolean {
  return gens.some((gen) => gen.id === id)
}

export function gensOf(gens: Gens, provider: string): Gens {
  return gens.filter((gen) => gen.provider === provider)
}

/** The newest showing from which none was opened: there the learner is looking. */
export function foregroundOf(gens: Gens): number | null {
  const leaves = gens.filter(({ id }) => !gens.some(({ parent }) => parent === id))
  return leaves.length > 0 ? Math.max(...leaves.map(({ id }) => id)) : null
}

export function withoutOrphans(gens: Gens): Gens {
  const rooted = gens.filter(({ parent }) => parent === null || hasGen(gens, parent))
  return rooted.length === gens.length ? gens : withoutOrphans(rooted)
}

const isSameEntry = (a: VisibleSlot, b: VisibleSlot) => a.slot === b.slot && a.entryKey === b.entryKey

/** The showings after a provider has come to show `visible`; those that it showed already stay. */
export function withVisibleSlots(
  gens: Gens,
  {
    provider,
    visible,
    parent,
    nextId,
  }: {
    readonly provider: string
    readonly visible: readonly VisibleSlot[]
    readonly parent: number | null
    readonly nextId: () => number
  },
): Gens {
  const shownBefore = gensOf(gens, provider)
  let primary: number | null = null
  const shown: PresentationGen[] = []
  for (const { slot, entryKey, reason } of visible) {
    const kept = shownBefore.find(
      (gen) => isSameEntry(gen, { slot, entryKey, reason }) && gen.reason === reason,
    )
    const gen: PresentationGen = kept ?? {
      slot,
      entryKey,
      reason,
      id: nextId(),
      provider,
      parent: slot === 'primary' ? parent : primary,
    }
    if (slot === 'primary') primary = gen.id
    shown.push(gen)
  }
  const remaining = [...gens.filter((gen) => gen.provider !== provider), ...shown]
  const gone = shownBefore.filter((gen) => !shown.includes(gen))
  /** What was opened from an entry belongs to it also when the entry is shown anew. */
  const reparented = remaining.map((gen) => {
    const lost = gone.find(({ id }) => id === gen.parent)
    const successor = lost && shown.find((candidate) => isSameEntry(candidate, lost))
    return successor ? { ...gen, parent: successor.id } : gen
  })
  return withoutOrphans(reparented)
}
