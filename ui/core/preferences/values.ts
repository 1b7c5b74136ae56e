import { isRecord } from '@/shared/contracts/values/record'

/** A part of a record, at any depth; lists count as one value. */
export type DeepPartial<T> = T extends readonly unknown[]
  ? T
  : T extends object
    ? { readonly [Key in keyof T]?: DeepPartial<T[Key]> }
    : T

/** The base with the patch laid over it: records are merged level by level, every other value replaces. */
export function deepMerge<Base extends object>(base: Base, patch: DeepPartial<Base>): Base
export function deepMerge(base: object, patch: object): object
export function deepMerge(base: object, patch: object): object {
  const current = new Map<string, unknown>(Object.entries(base))
  for (const [key, value] of Object.entries(patch)) {
    const old = current.get(key)
    current.set(key, isRecord(old) && isRecord(value) ? deepMerge(old, value) : value)
  }
  return Object.fromEntries(current)
}

/** Any value as text that can be compared or shown in a log line. */
export function serializeValue(value: unknown): string {
  if (value === null || value === undefined) return ''
  if (typeof value === 'string') return value
  try {
    return JSON.stringify(value) ?? String(value)
  } catch {
    return String(value)
  }
}
