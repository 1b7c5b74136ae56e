/** A number between 0 and 1 that only the text decides. */
export function hashOf(text: string): number {
  let hash = 0x811c9dc5
  for (let index = 0; index < text.length; index += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 0x01000193)
  }
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b)
  hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35)
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32
}

/** An order that looks random and is the same for the same seed. */
export function shuffledBy<T>(seed: string, items: readonly T[], nameOf: (item: T) => string): readonly T[] {
  return items
    .map((item) => ({ item, weight: hashOf(`${seed}/${nameOf(item)}`) }))
    .toSorted((a, b) => a.weight - b.weight)
    .map(({ item }) => item)
}
