/** For tests: a page environment with storage in memory, whose operations can be made to fail. */
export class FakeWebStorage implements Storage {
  readonly items = new Map<string, string>()
  /** Thrown by the operations named here, by the name of the storage method. */
  readonly failing = new Set<'getItem' | 'setItem' | 'removeItem' | 'clear'>()

  get length(): number {
    return this.items.size
  }
  key(index: number): string | null {
    return [...this.items.keys()][index] ?? null
  }
  getItem(key: string): string | null {
    this.failOn('getItem')
    return this.items.get(key) ?? null
  }
  setItem(key: string, value: string): void {
    this.failOn('setItem')
    this.items.set(key, value)
  }
  removeItem(key: string): void {
    this.failOn('removeItem')
    this.items.delete(key)
  }
  clear(): void {
    this.failOn('clear')
    this.items.clear()
  }

  private failOn(operation: 'getItem' | 'setItem' | 'removeItem' | 'clear'): void {
    if (this.failing.has(operation))
      throw new DOMException('The quota has been exceeded.', 'QuotaExceededError')
  }
}

/** Puts a window with storage of its own in place; give it to `vi.stubGlobal('window', …)`. */
export function fakeStorageWindow() {
  return Object.assign(new EventTarget(), {
    localStorage: new FakeWebStorage(),
    sessionStorage: new FakeWebStorage(),
  })
}
