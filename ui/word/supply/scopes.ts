export interface Scopes<Demand> {
  /** Puts the whole list of a scope in place of its last one. False when that changes nothing. */
  declare(scope: string, demands: ReadonlyMap<string, Demand>): boolean
  isDeclared(key: string): boolean
  /** What all scopes want; of two demands for one key `preferred` says whether the later replaces the earlier. */
  merged(preferred: (later: Demand, earlier: Demand) => boolean): ReadonlyMap<string, Demand>
  clear(): void
}

/** What the parts of a screen want, each under its own name. `forget` hears of every key that nobody wants any more. */
export function createScopes<Demand>(
  isSame: (one: Demand, other: Demand) => boolean,
  forget: (key: string) => void,
): Scopes<Demand> {
  const scopes = new Map<string, ReadonlyMap<string, Demand>>()

  const isDeclared = (key: string) => [...scopes.values()].some((demands) => demands.has(key))

  function isUnchanged(before: ReadonlyMap<string, Demand>, now: ReadonlyMap<string, Demand>): boolean {
    return (
      before.size === now.size &&
      [...now].every(([key, demand]) => {
        const earlier = before.get(key)
        return earlier !== undefined && isSame(earlier, demand)
      })
    )
  }

  return {
    declare(scope, demands) {
      const before = scopes.get(scope) ?? new Map()
      if (isUnchanged(before, demands)) return false
      // Taken out first, so that the scope that spoke last stands last.
      scopes.delete(scope)
      if (demands.size > 0) scopes.set(scope, demands)
      for (const key of before.keys()) {
        if (!isDeclared(key)) forget(key)
      }
      return true
    },
    isDeclared,
    merged(preferred) {
      const all = new Map<string, Demand>()
      for (const [key, demand] of [...scopes.values()].flatMap((demands) => [...demands])) {
        const earlier = all.get(key)
        if (earlier === undefined || preferred(demand, earlier)) all.set(key, demand)
      }
      return all
    },
    clear: () => scopes.clear(),
  }
}
