import * as z from 'zod'

// The page's security policy forbids generated code, which the library would use to check objects faster.
// Every schema takes `z` from here, so that the setting stands before the first one is made.
z.config({ jitless: true })

export { z }

export const id = z.uuid()

/** ISO 8601 in UTC, ending in "Z". */
export const time = z.iso.datetime()

export const count = z.int().min(0)
export const ordinal = z.int().min(1)

/** A figure of an answer; one that is missing counts as 0. */
export const figure = z
  .number()
  .nullish()
  .transform((value) => value ?? 0)

/**
 * An object of an answer. A newer server may say more than this version knows: that is kept, but has no type, so
 * that a misspelt member still does not compile.
 */
export function answerObject<Shape extends z.core.$ZodLooseShape>(shape: Shape): z.ZodObject<Shape> {
  return z.looseObject(shape)
}

export type ReportIssue = (path: readonly (string | number)[], message: string) => void

/**
 * Adds the rules that hold between the fields of a body. They look at it only when every field is well formed
 * by itself, and all that are broken are reported.
 */
export function withRules<S extends z.ZodType>(
  schema: S,
  rules: (body: z.output<S>, report: ReportIssue) => void,
): S {
  return schema.check((payload) => {
    if (payload.issues.some((issue) => issue.code !== 'custom')) return
    rules(payload.value, (path, message) => {
      payload.issues.push({
        code: 'custom',
        path: [...path],
        message,
        input: payload.value,
        continue: true,
      })
    })
  })
}
