const ITEMS_A_CHUNK = 200

/**
 * A growing list of records, found by their id. It keeps the JSON of finished stretches, so that saving a long
 * history costs only what has changed. Records are replaced, never changed in place.
 */
export class Ledger<T extends { readonly id: string }> implements Iterable<T> {
  readonly #items: T[]
  readonly #places: Map<string, number>
  readonly #json: (Buffer | undefined)[] = []

  constructor(items: readonly T[] = []) {
    this.#items = [...items]
    this.#places = new Map(items.map((item, place) => [item.id, place]))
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
    this.#json[Math.floor(place / ITEMS_A_CHUNK)] = undefined
  }

  /** The JSON array in pieces. */
  *pieces(): Iterable<Buffer> {
    yield Buffer.from('[')
    for (let chunk = 0; chunk * ITEMS_A_CHUNK < this.#items.length; chunk += 1) {
      if (chunk > 0) yield Buffer.from(',')
      const start = chunk * ITEMS_A_CHUNK
      const json =
        this.#json[chunk] ??
        Buffer.from(JSON.stringify(this.#items.slice(start, start + ITEMS_A_CHUNK)).slice(1, -1))
      this.#json[chunk] = json
      yield json
    }
    yield Buffer.from(']')
  }
}
