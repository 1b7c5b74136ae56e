/*
 * Builds a two-way call channel out of synchronous DOM events on the window. Each side listens on
 * `ownEvent` and sends on `otherEvent`, so the two must pass the same names swapped. A call goes
 * out as a `call` note, and its `outcome` note arrives before the dispatch returns, which is why
 * plain return values work. Promises are finished later by `settle`, and `release` drops a
 * function whose wrapper has been collected.
 */
import type { PageWindow } from './page-globals'

declare const window: PageWindow

export type Callable = (...args: unknown[]) => unknown

/**
 * Lets the page's own context and the bridge script's isolated one call each other, though they share only
 * the document. Each side offers one function and gets the other's. Everything is copied on its way:
 * prototypes are lost, of an error only the message stays, and a function is a new one at each crossing.
 *
 * Its text is also run in the page as it stands, so it may use nothing from outside itself.
 */
export function openContextDoor(ownEvent: string, otherEvent: string, offered: Callable): Callable {
  type Copy = readonly [kind: string, content?: unknown]

  // Both sides know this id without any note, so the first call can be made at once; later ids
  // start at 1.
  const OFFERED = 0
  const own = new Map<number, Callable>([[OFFERED, offered]])
  // Held weakly, since a strong reference to the wrapper would keep it from being collected and
  // `release` from being sent.
  const foreign = new WeakMap<Callable, number>()
  const promises = new Map<number, { resolve: Callable; reject: Callable }>()
  const unused = new FinalizationRegistry<number>((id) => send('release', id))
  let lastId = OFFERED
  // One slot is enough even for nested calls: each caller reads and clears it right after its own
  // dispatch.
  let outcome: Copy | null = null

  // The page may replace its own functions later.
  const { CustomEvent, dispatchEvent } = window
  const send = (...note: unknown[]): void => {
    dispatchEvent.call(window, new CustomEvent(otherEvent, { detail: note }))
  }

  function messageOf(failure: unknown): string {
    const message = typeof failure === 'object' && failure !== null && 'message' in failure && failure.message
    return typeof message === 'string' ? message : String(failure)
  }

  function copyOut(value: unknown): Copy {
    if (typeof value === 'function') {
      // A function that came from the other side goes back under its old id, so that side gets its
      // original and not a wrapper around a wrapper.
      const id = foreign.get(value as Callable)
      if (id !== undefined) return ['returned', id]
      lastId += 1
      own.set(lastId, value as Callable)
      return ['function', lastId]
    }
    if (typeof value === 'symbol') throw new Error('An object could not be cloned.')
    if (typeof value !== 'object' || value === null) return ['value', value]
    if (value instanceof Promise) {
      lastId += 1
      const id = lastId
      // These callbacks run in a later microtask, so the other side has already stored the promise
      // under this id when `settle` arrives.
      value.then(
        (result) => settle(id, true, result),
        (cause) => settle(id, false, cause),
      )
      return ['promise', id]
    }
    if (value instanceof Error) return ['error', messageOf(value)]
    if (Array.isArray(value)) return ['array', value.map(copyOut)]
    // Dates, maps and the like go into the event as they are; taken apart by entries, a Date would
    // become an empty object.
    if (Object.prototype.toString.call(value) !== '[object Object]') return ['value', value]
    return ['object', Object.entries(value).map(([key, inner]) => [key, copyOut(inner)])]
  }

  function settle(id: number, isKept: boolean, value: unknown): void {
    try {
      send('settle', id, isKept, copyOut(value))
    } catch (failure) {
      // A result that cannot be copied, such as a symbol, rejects the promise instead of leaving
      // it pending for ever.
      send('settle', id, false, ['error', messageOf(failure)])
    }
  }

  function copyIn([kind, content]: Copy): unknown {
    switch (kind) {
      case 'function':
        return foreignFunction(content as number)
      case 'returned':
        return own.get(content as number)
      case 'promise':
        return new Promise((resolve, reject) => promises.set(content as number, { resolve, reject } as never))
      case 'error':
        return new Error(content as string)
      case 'array':
        return (content as Copy[]).map(copyIn)
      case 'object':
        return Object.fromEntries((content as [string, Copy][]).map(([key, inner]) => [key, copyIn(inner)]))
      default:
        return content
    }
  }

  function foreignFunction(id: number): Callable {
    const call: Callable = (...args) => {
      send('call', id, args.map(copyOut))
      const [kind, content] = outcome ?? ['thrown', 'The other context does not answer']
      outcome = null
      if (kind === 'thrown') throw new Error(content as string)
      return copyIn(content as Copy)
    }
    foreign.set(call, id)
    // The offered function is exempt: its id must stay valid for as long as the door is used.
    if (id !== OFFERED) unused.register(call, id)
    return call
  }

  function hear([kind, ...facts]: readonly unknown[]): void {
    if (kind === 'call') {
      const [id, args] = facts as [number, Copy[]]
      try {
        send('outcome', ['kept', copyOut(own.get(id)?.(...args.map(copyIn)))])
      } catch (failure) {
        send('outcome', ['thrown', messageOf(failure)])
      }
    } else if (kind === 'outcome') {
      outcome = facts[0] as Copy
    } else if (kind === 'settle') {
      const [id, isKept, value] = facts as [number, boolean, Copy]
      const promise = promises.get(id)
      promises.delete(id)
      if (isKept) promise?.resolve(copyIn(value))
      else promise?.reject(copyIn(value))
    } else if (kind === 'release') {
      own.delete(facts[0] as number)
    }
  }

  window.addEventListener(ownEvent, ({ detail }) => hear(detail as readonly unknown[]))
  return foreignFunction(OFFERED)
}
