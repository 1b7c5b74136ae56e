import type { z } from '@/shared/contracts/content/schema'

/** With every member named: one that may be missing is written as undefined, which JSON leaves out. */
type Complete<Value> = Value extends readonly (infer Item)[]
  ? readonly Complete<Item>[]
  : Value extends object
    ? { readonly [Key in keyof Required<Value>]: Complete<Value[Key]> }
    : Value

/**
 * What the server has to answer for a client that reads it by this form. No member can be forgotten or misspelt, not
 * even one that the client could do without.
 */
export type Served<Form extends z.ZodType> = Complete<z.input<Form>>
