/**
 * Copies a value recursively into plain JSON: scalars and arrays are handled in sanitizeJson,
 * other objects go to sanitizeFields, which calls back for each field. The first undefined ends
 * the whole copy, so a partial result never comes out.
 */
export type JsonValue =
  null | string | boolean | number | readonly JsonValue[] | { readonly [key: string]: JsonValue }

/** A copy in plain JSON, or nothing when any part of the value has no form in JSON. */
export function sanitizeJson(value: unknown): JsonValue | undefined {
  if (value === null || typeof value === 'string' || typeof value === 'boolean') return value
  if (typeof value === 'number') return Number.isFinite(value) ? value : undefined
  if (typeof value !== 'object') return undefined
  if (Array.isArray(value)) {
    const items: JsonValue[] = []
    for (const element of value) {
      const item = sanitizeJson(element)
      if (item === undefined) return undefined
      items.push(item)
    }
    return items
  }
  return sanitizeFields(value)
}

export function sanitizeFields(value: object): Record<string, JsonValue> | undefined {
  const fields: [string, JsonValue][] = []
  for (const [key, element] of Object.entries(value)) {
    const field = sanitizeJson(element)
    if (field === undefined) return undefined
    fields.push([key, field])
  }
  // Object.fromEntries defines own properties, so a key such as `__proto__` stays data, where a
  // plain assignment would set the prototype.
  return Object.fromEntries(fields)
}
