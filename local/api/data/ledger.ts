const ITEMS_A_CHUNK = 20

/** A stretch of the list with its JSON, once that was asked for. */
interface Chunk {
  json?: Buffer
}

/**
 * A growing list of records, found by their id. It keeps the JSON of finished stretches, so that saving a long
 * history costs only what has changed. Records are replaced, never changed in place.
 */
export class Ledger<T extends { readonly id: string }> implements Iterable<T> {
  readonly #items: T[]
  readonly #places: Map<string, number>
  #chunks: Chunk[]

  constructor(items: readonly T[] = []) {
    this.#items = [...items]
    this.#places = new Map(items.map((item, place) => [item.id, place]))
    this.#chunks = Array.from({ length: Math.ceil(items.length / ITEMS_A_CHUNK) }, () => ({}))
  }

  get items(): readonly T[] {
    return this.#items
  }

  [Symbol.iterator](): Iterator<T> {
    return this.#items[Symbol.iterator]()
  }

  get(id: string): T | undefined {
    const place = this.#places.get(id)
    return place === undefined ? undefined : this.#items[place]
  }

  /** Adds a record, or replaces the one of the same id. */
  put(item: T): void {
    const place = this.#places.get(item.id) ?? this.#items.length
    this.#places.set(item.id, place)
    this.#items[place] = item
    this.#chunks[Math.floor(place / ITEMS_A_CHUNK)] = {}
  }

  /** A ledger that goes its own way from here. Both share the JSON of what they have in common. */
  copy(): Ledger<T> {
    const copy = new Ledger(this.#items)
    copy.#chunks = [...this.#chunks]
    return copy
  }

  /** The JSON array in pieces. */
  *pieces(): Iterable<Buffer> {
    yield Buffer.from('[')
    for (const [index, chunk] of this.#chunks.entries()) {
      if (index > 0) yield Buffer.from(',')
      const start = index * ITEMS_A_CHUNK
      chunk.json ??= Buffer.from(JSON.stringify(this.#items.slice(start, start + ITEMS_A_CHUNK)).slice(1, -1))
      yield chunk.json
    }
    yield Buffer.from(']')
  }
}
