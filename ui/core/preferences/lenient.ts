import { z } from '@/shared/contracts/content/schema'

/**
 * A stored record that can always be read: each member needs a fallback of its own, and what is no record at all
 * reads as an empty one. Members that are not named are dropped.
 */
export function lenientRecord<Shape extends z.ZodRawShape>(shape: Shape) {
  const schema = z.object(shape)
  return schema.catch(() => schema.parse({}))
}

export function flag(fallback: boolean) {
  return z.boolean().catch(fallback)
}

export function oneOf<const Values extends readonly (string | number)[]>(
  values: Values,
  fallback: Values[number],
) {
  return z.literal([...values]).catch(fallback)
}

export function isOneOf<const Values extends readonly unknown[]>(
  values: Values,
  value: unknown,
): value is Values[number] {
  return values.includes(value)
}
