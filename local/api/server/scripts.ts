/*
 * Lets tests order answers in advance and works them into the server's replies. `Scripts.take`
 * picks the script for a request, `carriesOut` tells whether the real call should run as well, and
 * `scriptedOutcome` combines the script with the usual answer, if there is one. The remaining
 * skips and uses are counted in the list, so the script itself stays as it was ordered.
 */
import { randomUUID } from 'node:crypto'
import { z } from '@/shared/contracts/content/schema'
import { refusalFor } from '../data/refusal'
import type { Envelope, Outcome } from './exchange'

/**
 * Unknown keys are refused, so a misspelt field fails at once. `times: 0` means without end.
 */
export const Script = z.strictObject({
  path: z.string().startsWith('/'),
  method: z.string().optional(),
  email: z.string().optional(),
  skip: z.int().min(0).default(0),
  times: z.int().min(0).default(1),
  delay_ms: z.number().min(0).default(0),
  apply: z.boolean().optional(),
  cut: z.enum(['before', 'after', 'body']).optional(),
  status: z.int().min(100).max(599).optional(),
  code: z.string().optional(),
  message: z.string().optional(),
  detail: z.unknown().optional(),
  headers: z.record(z.string(), z.string()).optional(),
  body: z.string().optional(),
  set: z.record(z.string(), z.unknown()).optional(),
  omit: z.array(z.string()).optional(),
  fail_items: z.int().min(0).default(0),
})
export type Script = z.infer<typeof Script>

/** Whether a full path fits a pattern: `*` is one segment, a closing `**` any rest. */
export function fitsPath(pattern: string, path: string): boolean {
  const wanted = pattern.split('/')
  const given = path.split('/')
  for (const [index, segment] of wanted.entries()) {
    if (segment === '**') return true
    if (index >= given.length || (segment !== '*' && segment !== given[index])) return false
  }
  // Refuses a path that goes on after the pattern has ended.
  return wanted.length === given.length
}

export interface ActiveScript extends Script {
  readonly id: string
  /** Settles when the delay is over, or at once when the script is dropped. */
  readonly delay: () => Promise<void>
}

interface Listed {
  readonly active: ActiveScript
  skipsLeft: number
  timesLeft: number
  readonly wakeUps: Set<() => void>
}

/** Answers that tests have ordered in place of the usual ones. */
export class Scripts {
  #listed: Listed[] = []

  add(script: Script): string {
    const id = randomUUID()
    const wakeUps = new Set<() => void>()
    const delay = () =>
      new Promise<void>((resolve) => {
        // Serves both the timer and `drop`. Clearing the timer and leaving the set keep a call
        // that was released early from being woken again.
        const wakeUp = () => {
          clearTimeout(timer)
          wakeUps.delete(wakeUp)
          resolve()
        }
        const timer = setTimeout(wakeUp, script.delay_ms)
        wakeUps.add(wakeUp)
      })
    // Infinity stays infinite when 1 is taken off, so `take` needs no special case; `left` turns
    // it back into 0.
    const timesLeft = script.times === 0 ? Number.POSITIVE_INFINITY : script.times
    this.#listed.push({ active: { ...script, id, delay }, skipsLeft: script.skip, timesLeft, wakeUps })
    return id
  }

  /** The oldest script that fits; it counts the request, also when it lets it pass. */
  take(method: string, path: string, email: string | null): ActiveScript | undefined {
    // Used-up scripts stay in the list and are passed over here. `method` has to arrive in
    // capitals, since only the script's own is converted.
    const fitting = this.#listed.find(
      ({ active, timesLeft }) =>
        timesLeft > 0 &&
        fitsPath(active.path, path) &&
        (active.method === undefined || active.method.toUpperCase() === method) &&
        (active.email === undefined || active.email === email),
    )
    if (!fitting) return undefined
    // With `skip: 2` and `times: 1`, two requests pass, the third gets the script and the fourth
    // passes again. A request let through this way is not offered to later scripts.
    if (fitting.skipsLeft > 0) {
      fitting.skipsLeft -= 1
      return undefined
    }
    fitting.timesLeft -= 1
    return fitting.active
  }

  get left(): readonly Script[] {
    return this.#listed
      .filter(({ timesLeft }) => timesLeft > 0)
      .map(({ active, skipsLeft, timesLeft }) => ({
        ...active,
        skip: skipsLeft,
        times: Number.isFinite(timesLeft) ? timesLeft : 0,
      }))
  }

  /** Drops one script, or all, and lets the calls go on that it holds up. */
  drop(id?: string): boolean {
    // Includes used-up scripts, whose last call may still be waiting.
    const dropped = this.#listed.filter(({ active }) => id === undefined || active.id === id)
    this.#listed = this.#listed.filter((listed) => !dropped.includes(listed))
    // Loops over a copy, because each wake-up removes itself from the set.
    for (const { wakeUps } of dropped) for (const wakeUp of [...wakeUps]) wakeUp()
    return dropped.length > 0
  }
}

export function carriesOut(script: Script): boolean {
  const replaces = script.status !== undefined || script.body !== undefined || script.cut === 'before'
  // An explicit `apply` decides. Otherwise a status, a body or a cut before the call keeps it from
  // running, while the cuts 'after' and 'body' let it run.
  return script.apply ?? !replaces
}

function change(root: unknown, path: string, value: unknown): void {
  const keys = path.split('.')
  const last = keys.pop()
  let target = root
  for (const key of keys) {
    // A path through a missing or null step changes nothing; no steps are created.
    if (typeof target !== 'object' || target === null) return
    target = Reflect.get(target, key)
  }
  if (typeof target !== 'object' || target === null || last === undefined) return
  if (value === undefined) Reflect.deleteProperty(target, last)
  else Reflect.set(target, last, value)
}

function withChangedData(usual: Envelope, script: Script): Envelope {
  if (!script.set && !script.omit) return usual
  // `change` writes in place, so it works on a copy and the usual answer stays intact. `omit` runs
  // after `set` and wins when both name a path.
  const data: unknown = structuredClone(usual.data)
  for (const [path, value] of Object.entries(script.set ?? {})) change(data, path, value)
  for (const path of script.omit ?? []) change(data, path, undefined)
  return { ...usual, data }
}

/** What a script makes of the usual answer, which is missing when the call was not carried out. */
export function scriptedOutcome(script: Script, usual: Outcome | undefined): Outcome {
  const { status = 200, detail } = script
  const isTooMany = status === 429
  if (script.body !== undefined) {
    return {
      kind: 'bytes',
      status,
      headers: { 'Content-Type': 'text/html', ...(isTooMany && { 'Retry-After': '1' }) },
      body: Buffer.from(script.body),
    }
  }
  // A set status hides the usual answer even if `apply` had the call carried out, so a change can
  // be made and still be reported as failed.
  if (script.status !== undefined || !usual) {
    const usualRefusal = refusalFor(status, script.code)
    return {
      kind: 'envelope',
      status,
      code: script.code ?? usualRefusal.code,
      message: script.message ?? usualRefusal.message,
      data: null,
      ...(detail !== undefined && { detail }),
      ...(isTooMany && { retryAfter: 1 }),
    }
  }
  // Only a successful envelope is altered; refusals and raw bytes pass as they are.
  return usual.kind === 'envelope' && usual.status === 200 ? withChangedData(usual, script) : usual
}
